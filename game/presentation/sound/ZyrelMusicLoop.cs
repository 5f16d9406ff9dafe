using System.Collections;

namespace Zyrel;

/// <summary>Plays one piece of music for ever: its beginning once, then turn after turn, each over the last notes of the one before.</summary>
public sealed class ZyrelMusicLoop : Component
{
    private readonly RoutineStub playing = new();
    private readonly RoutineStub fading = new();
    private AudioSource[] sources = [];

    [Runtime] public bool isPlaying { get; private set; }

    /// <summary>What it plays and is to go on playing; null also while it fades out.</summary>
    [Runtime] public SoundClip? Piece { get; private set; }

    public bool Mute
    {
        set
        {
            foreach (var source in sources) source.Mute = value;
        }
    }

    public void PlayMusicLoop(ZyrelBGMEvent music, float fadeInTime)
    {
        Stop();
        if (music.audioClip is not { } clip) return;
        (isPlaying, Piece) = (true, clip);
        foreach (var source in sources) source.Clip = clip;
        playing.Start(Play(music, clip), this);
        Fade(0, 1, fadeInTime);
    }

    public void FadeTo(float volume, float time) => Fade(sources[0].Volume, volume, time);

    public void FadeOut(float time)
    {
        Piece = null;
        Fade(sources[0].Volume, 0, time, Stop);
    }

    public void Stop()
    {
        (isPlaying, Piece) = (false, null);
        fading.Stop(this);
        playing.Stop(this);
        foreach (var source in sources) source.Clip = null;
    }

    protected override void OnCreate()
    {
        var group = ZyrelSoundManager.Settings.mixerGroupMusic;
        sources = [Object.Add<AudioSource>(source => source.Group = group), Object.Add<AudioSource>(source => source.Group = group)];
    }

    /// <summary>The sources take turns. All times are counted from one beginning, so no error ever adds up.</summary>
    private IEnumerator Play(ZyrelBGMEvent music, SoundClip clip)
    {
        while (!clip.IsReady) yield return null;
        var beat = 60.0 / music.BPM * clip.Rate;
        var intro = (int)(beat * music.introBeats);
        var turn = clip.Length - (int)(beat * music.outroBeats) - intro;
        if (turn <= 0) yield break;

        var begin = Sound.Time;
        sources[0].PlayAt(begin, begin + (double)intro / clip.Rate);
        for (var i = 0; ; i++)
        {
            var next = sources[(i + 1) % 2];
            while (next.IsPlaying) yield return null;
            next.Position = intro;
            next.PlayAt(begin + (intro + (double)i * turn) / clip.Rate);
        }
    }

    private void Fade(float from, float to, float time, ZyrelVoidDelegate? onEnd = null) =>
        fading.Start(ZyrelTweenHelper.Tween(time, ZyrelAnimationCurves.EaseInOut, part =>
        {
            foreach (var source in sources) source.Volume = float.Lerp(from, to, part);
        }, onEnd), this);
}
