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

    public static bool IsOpen => stream is not null;

    public static void Open(Mixer source, Action whenChanged)
    {
        if (IsOpen) return;
        (mixer, changed) = (source, whenChanged);
        if (!TryOpen())
        {
            // A missing sound card shows only here. The game goes on and plays to nobody.
            Log.Info($"There is no sound card here, so the game plays without sound ({SDL_GetError()}).");
            SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
            SDL_SetHint(SDL_HINT_AUDIO_DRIVER, "dummy"u8);
            if (!TryOpen()) return;
        }
        device = DeviceName;
        SDL_AddEventWatch(&Watch, 0);
        SDL_ResumeAudioStreamDevice(stream);
    }

    public static void Close()
    {
        if (!IsOpen) return;
        SDL_RemoveEventWatch(&Watch, 0);
        SDL_DestroyAudioStream(stream);
        stream = null;
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
    }

    private static string? DeviceName => SDL_GetAudioDeviceName(SDL_GetAudioStreamDevice(stream));

    private static bool TryOpen()
    {
        var format = new SDL_AudioSpec { format = SDL_AUDIO_F32, channels = 2, freq = Mixer.Rate };
        if (SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO))
            stream = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &format, &Fill, 0);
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
        if (!IsOpen || DeviceName == device) return;
        device = DeviceName;
        changed();
    }
}
