namespace Zyrel.Engine;

/// <summary>Plays sounds, either just so or from its place in the world.</summary>
public sealed class AudioSource : Component
{
    private const float HighestPitch = 8;

    private SoundClip? clip;
    private Voice? voice;
    private int start;

    public float Volume = 1;

    /// <summary>2 is an octave higher and twice as fast.</summary>
    public float Pitch = 1;
    public bool Loop;
    public bool Mute;

    /// <summary>The mixer group by name; "" obeys nothing but the volume of everything.</summary>
    public string Group = "";

    /// <summary>Plays by itself whenever the object appears.</summary>
    public bool Autoplay;

    /// <summary>Heard from where it is: at full volume up to <see cref="Near"/>, softer and softer until <see cref="Far"/>.</summary>
    public bool InWorld;
    public float Near = 8;
    public float Far = 24;

    /// <summary>What <see cref="Play"/> plays. A change ends what sounds.</summary>
    public SoundClip? Clip
    {
        get => clip;
        set
        {
            if (Hold(ref clip, value)) EndClip();
        }
    }

    /// <summary>True from the call that starts something, even at a later time, until it has ended.</summary>
    [Runtime]
    public bool IsPlaying
    {
        get
        {
            foreach (var each in Sound.Voices)
                if (each.Source == this && each is { IsSounding: true, IsHeld: false }) return true;
            return false;
        }
    }

    /// <summary>The sample of the clip that comes next. While nothing plays, it says where to begin.</summary>
    [Runtime]
    public int Position
    {
        get => voice is { IsSounding: true } ? (int)voice.Position : start;
        set
        {
            var (isPlaying, isHeld) = (voice is { IsSounding: true }, voice is { IsHeld: true });
            EndClip();
            start = Math.Max(0, value);
            if (!isPlaying) return;
            Begin(Voice.AtOnce, Voice.Never);
            if (voice is not null) voice.IsHeld = isHeld;
        }
    }

    /// <summary>Plays the clip, or goes on with it after a pause.</summary>
    [Callable]
    public void Play()
    {
        if (voice is { IsSounding: true, IsHeld: true }) Resume();
        else Begin(Voice.AtOnce, Voice.Never);
    }

    /// <summary>Plays the clip between two times on the <see cref="Sound.Time">sound clock</see>, exact to the sample.</summary>
    public void PlayAt(double begin, double end = double.PositiveInfinity) =>
        Begin(Sound.SampleAt(begin), double.IsFinite(end) ? Sound.SampleAt(end) : Voice.Never);

    /// <summary>Plays something once, over whatever else sounds here.</summary>
    public void PlayOnce(SoundClip sound, float volume = 1)
    {
        if (IsActive) Sound.Plan(this, sound, volume);
    }

    [Callable]
    public void Stop()
    {
        foreach (var each in Sound.Voices)
            if (each.Source == this) Sound.End(each);
        voice = null;
        start = 0;
    }

    [Callable]
    public void Pause() => SetHeld(true);

    [Callable]
    public void Resume() => SetHeld(false);

    protected override void OnEnable()
    {
        if (Autoplay) Play();
    }

    protected override void OnDisable() => Stop();

    /// <summary>Tells a voice how this source sounds at present.</summary>
    internal void Shape(Voice each)
    {
        var (left, right) = InWorld ? Ear.Hear(Transform.Position, Near, Far) : (1, 1);
        var volume = Mute ? 0 : Volume * each.Volume;
        each.Left = Mixer.Level(volume * left);
        each.Right = Mixer.Level(volume * right);
        each.Pace = (Pitch > 0 ? Math.Min(Pitch, HighestPitch) : 0) * each.Recording.Rate / Mixer.Rate;
        each.Loops = Loop && each == voice;
        each.Group = Sound.Group(Group);
    }

    internal void Forget(Voice each)
    {
        if (voice == each) voice = null;
    }

    private void Begin(long begin, long end)
    {
        var position = start;
        EndClip();
        if (clip is null || !IsActive) return;
        voice = Sound.Plan(this, clip, 1);
        voice?.Plan(begin, end, position);
    }

    private void EndClip()
    {
        if (voice is not null) Sound.End(voice);
        voice = null;
        start = 0;
    }

    private void SetHeld(bool isHeld)
    {
        foreach (var each in Sound.Voices)
            if (each.Source == this) each.IsHeld = isHeld;
    }
}
