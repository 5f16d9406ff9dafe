namespace Zyrel.Engine;

/// <summary>Everything the player hears.</summary>
public static class Sound
{
    /// <summary>The clock runs this far ahead, so that what is planned within a frame never lies in the past.</summary>
    private const double Lead = Clock.LongestFrame;

    private static readonly Mixer mixer = new();
    private static readonly Dictionary<string, MixerGroup> groups = [];
    private static readonly Dictionary<string, MixerGroup> cutoffs = [];
    private static MixerSnapshot snapshot = new();
    private static double due;

    /// <summary>Raised on the main thread when the player has changed headphones or loudspeakers.</summary>
    public static event Action? DeviceChanged;

    /// <summary>Hears every block that the frame loop mixes, left and right in turn.</summary>
    internal static Action<ReadOnlySpan<float>>? Listener { get; set; }

    /// <summary>Volume of everything together.</summary>
    public static float Volume
    {
        get => mixer.Volume;
        set => mixer.Volume = value;
    }

    /// <summary>Seconds on the clock for exact starts and ends. It may read the same for several frames.</summary>
    public static double Time => (double)mixer.Mixed / Mixer.Rate + Lead;

    /// <summary>The group with this name; it is there as soon as somebody names it.</summary>
    public static MixerGroup Group(string name)
    {
        if (groups.TryGetValue(name, out var known)) return known;
        var group = groups[name] = new MixerGroup(name);
        group.Follow(snapshot, 0);
        mixer.Add(group);
        return group;
    }

    /// <summary>Moves all groups to the volumes of a snapshot.</summary>
    public static void Apply(MixerSnapshot next, float seconds)
    {
        snapshot = next;
        foreach (var group in mixer.Groups) group.Follow(next, seconds);
    }

    /// <summary>Gives the low-pass of a group a name of its own, such as "bgm_cutoff".</summary>
    public static void NameCutoff(string parameter, string group) => cutoffs[parameter] = Group(group);

    /// <summary>The value of a named parameter, or null when there is none of that name.</summary>
    public static float? Get(string parameter) => cutoffs.GetValueOrDefault(parameter)?.Cutoff;

    public static void Set(string parameter, float value)
    {
        if (cutoffs.TryGetValue(parameter, out var group)) group.Cutoff = value;
    }

    /// <summary>Sends the sound to the loudspeakers. Before this, the frame loop mixes it for nobody.</summary>
    /// <remarks>With a fixed clock it goes on like that: the sound follows the frames.</remarks>
    public static void Open()
    {
        if (Clock.FixedStep is null) Speaker.Open(mixer, TellDeviceChanged);
    }

    public static void Close() => Speaker.Close();

    internal static void TellDeviceChanged() => DeviceChanged?.Invoke();

    /// <summary>Hands what this frame has started and changed to the mixer.</summary>
    internal static void Step()
    {
        foreach (var group in mixer.Groups) group.Step(Clock.Delta);
        foreach (var voice in mixer.Voices)
        {
            if (voice.State == VoiceState.Over) Free(voice);
            if (voice.State == VoiceState.Free) continue;
            if (voice.State == VoiceState.Waiting) Begin(voice);
            else voice.Source!.Shape(voice);
        }
        if (!Speaker.IsOpen) MixHere(Clock.RealDelta);
    }

    /// <summary>Plans a voice. It begins at the end of the frame, or later if it has to load or was told to wait.</summary>
    internal static Voice? Plan(AudioSource source, SoundClip clip, float volume)
    {
        var voice = Array.Find(mixer.Voices, static voice => voice.State == VoiceState.Free);
        if (voice is null)
        {
            Log.Warning($"{source}: too many sounds at once for \"{clip}\"", source);
            return null;
        }
        clip.Take();
        (voice.Source, voice.Clip, voice.Volume) = (source, clip, volume);
        voice.Plan(Voice.AtOnce, Voice.Never, 0);
        voice.State = VoiceState.Waiting;
        return voice;
    }

    internal static long SampleAt(double time) => (long)Math.Round(time * Mixer.Rate);

    internal static void End(Voice voice)
    {
        if (voice.State == VoiceState.Waiting) Free(voice);
        else voice.IsEnding = true;
    }

    internal static Span<Voice> Voices => mixer.Voices;

    private static void Begin(Voice voice)
    {
        if (Clock.FixedStep is not null) voice.Clip!.Finish();
        if (!voice.Clip!.IsReady) return;
        voice.Recording = voice.Clip.Recording;
        voice.Source!.Shape(voice);
        voice.State = VoiceState.Playing;
    }

    private static void Free(Voice voice)
    {
        voice.Source?.Forget(voice);
        voice.Clip?.Release();
        (voice.Source, voice.Clip, voice.Recording) = (null, null, Recording.Nothing);
        voice.State = VoiceState.Free;
    }

    private static void MixHere(double seconds)
    {
        for (due += seconds * Mixer.Rate; due > 0; due -= Mixer.Block)
        {
            var block = mixer.Next();
            Listener?.Invoke(block);
        }
    }
}
