using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Zyrel.Engine;

/// <summary>The one stream to the player's loudspeakers or headphones.</summary>
internal static unsafe class Speaker
{
    private static Mixer mixer = null!;
    private static Action changed = null!;
    private static SDL_AudioStream* stream;
    private static string? device;
    private static bool isWanted;

    /// <summary>False as long as there is nothing to play on.</summary>
    public static bool IsOpen => stream is not null;

    public static void Open(Mixer source, Action whenChanged)
    {
        if (isWanted) return;
        (isWanted, mixer, changed) = (true, source, whenChanged);
        SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
        // The devices that are there already are no news.
        SDL_PumpEvents();
        SDL_AddEventWatch(&Watch, 0);
        if (TryOpen()) device = DeviceName;
        else Log.Info($"There is no sound card here, so the game plays without sound until there is one ({SDL_GetError()}).");
    }

    public static void Close()
    {
        if (!isWanted) return;
        isWanted = false;
        SDL_RemoveEventWatch(&Watch, 0);
        if (IsOpen) SDL_DestroyAudioStream(stream);
        stream = null;
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
    }

    private static string? DeviceName => SDL_GetAudioDeviceName(SDL_GetAudioStreamDevice(stream));

    private static bool TryOpen()
    {
        var format = new SDL_AudioSpec { format = SDL_AUDIO_F32, channels = 2, freq = Mixer.Rate };
        stream = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &format, &Fill, 0);
        if (IsOpen) SDL_ResumeAudioStreamDevice(stream);
        return IsOpen;
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Fill(nint data, SDL_AudioStream* target, int missing, int total)
    {
        while (missing > 0)
        {
            var block = MemoryMarshal.AsBytes(mixer.Next());
            fixed (byte* start = block) SDL_PutAudioStreamData(target, (nint)start, block.Length);
            missing -= block.Length;
        }
    }

    /// <summary>The stream moves to another device by itself; those who keep time by it may want to know.</summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static SDLBool Watch(nint data, SDL_Event* happening)
    {
        if (happening->Type is SDL_EventType.SDL_EVENT_AUDIO_DEVICE_ADDED or SDL_EventType.SDL_EVENT_AUDIO_DEVICE_REMOVED
            or SDL_EventType.SDL_EVENT_AUDIO_DEVICE_FORMAT_CHANGED) Background.Post(Compare);
        return true;
    }

    private static void Compare()
    {
        if (!isWanted || !IsOpen && !TryOpen() || DeviceName == device) return;
        device = DeviceName;
        changed();
    }
}
