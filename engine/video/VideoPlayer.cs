namespace Zyrel.Engine;

/// <summary>Plays a clip on the raw image beside it, with the sound of an audio source if there is one.</summary>
public sealed class VideoPlayer : Component
{
    private VideoClip? clip;
    private Texture? screen;
    private float time;
    private int shown = -1;
    private bool isReading;

    public VideoClip? Clip
    {
        get => clip;
        set
        {
            if (Hold(ref clip, value)) Rewind();
        }
    }

    /// <summary>Starts by itself.</summary>
    public bool Autoplay;
    public bool IsPlaying { get; private set; }

    /// <summary>Raised when the clip has come to its end, not when somebody stops it.</summary>
    public Event Ended = new();

    /// <summary>Plays, or goes on after a pause.</summary>
    [Callable]
    public void Play()
    {
        if (IsPlaying) return;
        IsPlaying = true;
        if (time > 0) Get<AudioSource>()?.Resume();
        else Get<AudioSource>()?.Play();
    }

    [Callable]
    public void Pause()
    {
        IsPlaying = false;
        Get<AudioSource>()?.Pause();
    }

    /// <summary>Ends it, to begin anew the next time.</summary>
    [Callable]
    public void Stop()
    {
        Get<AudioSource>()?.Stop();
        Rewind();
    }

    protected override void OnStart()
    {
        if (Autoplay) Play();
    }

    protected override void OnUpdate()
    {
        // A clip that is still being loaded has not begun.
        if (!IsPlaying || clip is not { IsReady: true } playing) return;
        if (time >= playing.Seconds)
        {
            Stop();
            Ended.Invoke();
            return;
        }
        Show(playing, (int)(time * playing.Rate));
        time += Clock.Delta;
    }

    protected override void OnDestroy() => screen?.Dispose();

    private void Rewind()
    {
        (IsPlaying, time, shown) = (false, 0, -1);
    }

    /// <summary>Unpacks a picture beside the game. When that takes too long, some are left out.</summary>
    private void Show(VideoClip playing, int index)
    {
        if (index == shown || isReading) return;
        (shown, isReading) = (index, true);
        Background.Run(() => playing.Read(index), still =>
        {
            isReading = false;
            if (still is not null && !IsGone) Show(still);
        });
    }

    private void Show(VideoClip.Still still)
    {
        if (screen is null || screen.Width != still.Width || screen.Height != still.Height)
        {
            screen?.Dispose();
            screen = new(still.Width, still.Height, still.Pixels) { CanChange = true };
            Get<RawImage>()?.Picture = screen;
        }
        else screen.Write(0, 0, still.Width, still.Height, still.Pixels);
    }
}
