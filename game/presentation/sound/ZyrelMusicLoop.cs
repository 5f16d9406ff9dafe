using System.Collections;

namespace Zyrel;

/// <summary>Plays one piece of music for ever: its beginning once, then turn after turn, each over the last notes of the one before.</summary>
public sealed class ZyrelMusicLoop : Component
{
    /// <summary>The low-pass over all music, in hertz.</summary>
    public const string lowpassParam = "bgm_cutoff";
    private const float Muffled = 2000;

    /// <summary>What it plays. Set in a scene, it begins by itself.</summary>
    public ZyrelBGMEvent? music;

    private readonly RoutineStub playing = new();
    private readonly RoutineStub fading = new();
    private readonly RoutineStub lowpassFader = new();
    private AudioSource[] sources = [];

    // Where the piece was at some time of the sound clock; all else is counted from there, so no error ever adds up.
    private MusicParts parts;
    private int start;
    private double begin;

    /// <summary>How loud it is, or is about to be.</summary>
    private float loudness;

    [Runtime] public bool isPlaying { get; private set; }

    /// <summary>On its way out, unless somebody calls it back.</summary>
    [Runtime] public bool IsLeaving { get; private set; }

    public bool Mute
    {
        set
        {
            foreach (var source in sources) source.Mute = value;
        }
    }

    /// <param name="syncSample">Where to begin; <see cref="GetPlayingTimeSamples"/> of another piece keeps in step with it.</param>
    public void PlayMusicLoop(ZyrelBGMEvent piece, float fadeInTime, int syncSample = 0)
    {
        music = piece;
        StartPlayMusicLoopRoutine(syncSample);
        if (isPlaying && fadeInTime > 0) FadeIn(fadeInTime);
    }

    public void FadeIn(float time) => Fade(0, 1, time);

    /// <summary>From whatever volume there is now. A piece on its way out stays, if this is how it is called back.</summary>
    public void FadeTo(float volume, float time) => Fade(sources[0].Volume, volume, time);

    public void FadeOut(float time, bool autoStop = true)
    {
        if (autoStop && time <= 0) Stop();
        else Fade(sources[0].Volume, 0, time, autoStop ? Stop : null);
        IsLeaving = autoStop && isPlaying;
    }

    public void Stop()
    {
        fading.Stop(this);
        playing.Stop(this);
        isPlaying = IsLeaving = false;
        foreach (var source in sources) source.Clip = null;
        ResetLowpass();
    }

    /// <summary>Dulls all music, as if it came from the next room, or lets it in again.</summary>
    public void FadeLowpass(bool lowpass, float time)
    {
        if (Sound.Get(lowpassParam) is not { } from) return;
        var to = lowpass ? Muffled : MixerGroup.Open;
        lowpassFader.Start(ZyrelTweenHelper.Tween(time, ZyrelAnimationCurves.Linear, part => Sound.Set(lowpassParam, float.Lerp(from, to, part))), this);
    }

    public void ResetLowpass()
    {
        lowpassFader.Stop(this);
        Sound.Set(lowpassParam, MixerGroup.Open);
    }

    /// <summary>The sample at which the piece will be when something that is started now is heard.</summary>
    public int GetPlayingTimeSamples() => isPlaying && parts.Length > 0 ? parts.After(start, Sound.Time - begin) : 0;

    protected override void OnCreate()
    {
        var group = ZyrelSoundManager.Settings.mixerGroupMusic;
        if (group != "") Sound.NameCutoff(lowpassParam, group);
        sources = [Object.Add<AudioSource>(source => source.Group = group), Object.Add<AudioSource>(source => source.Group = group)];
        if (music is not null) StartPlayMusicLoopRoutine(0);
    }

    protected override void OnEnable() => Sound.DeviceChanged += OnAudioConfigChanged;

    protected override void OnDisable() => Sound.DeviceChanged -= OnAudioConfigChanged;

    private void OnAudioConfigChanged()
    {
        Log.Info("ZyrelMusicLoop: OnAudioConfigChanged: True");
        // What was on its way out would come back for good, and what is silent may give way to another tune.
        if (IsLeaving) Stop();
        else if (isPlaying) StartPlayMusicLoopRoutine(0, loudness);
    }

    private void StartPlayMusicLoopRoutine(int sample, float volume = 1)
    {
        Stop();
        if (music is not { audioClip: { } clip, BPM: > 0 }) return;
        (isPlaying, parts, loudness) = (true, default, volume);
        foreach (var source in sources) (source.Clip, source.Volume) = (clip, volume);
        playing.Start(Play(music, clip, sample), this);
    }

    /// <summary>The two sources take turns.</summary>
    private IEnumerator Play(ZyrelBGMEvent piece, SoundClip clip, int sample)
    {
        var asked = Sound.Time;
        if (Clock.FixedStep is not null) clip.Finish();
        while (!clip.IsReady) yield return null;
        var cut = MusicParts.Of(piece, clip);
        if (cut.Turn <= 0)
        {
            Stop();
            yield break;
        }

        // The piece to keep in step with has gone on while this one was loading, and may be longer.
        (parts, begin) = (cut, Sound.Time);
        start = sample > 0 ? parts.After(sample, begin - asked) : 0;
        var isIntro = start < parts.Intro;
        var body = begin + (double)((isIntro ? parts.Intro : parts.End) - start) / parts.Rate;
        sources[0].Position = start;
        sources[0].PlayAt(begin, isIntro ? body : double.PositiveInfinity);
        for (var turn = 0; ; turn++)
        {
            var next = sources[(turn + 1) % 2];
            while (next.IsPlaying) yield return null;
            next.Position = parts.Intro;
            next.PlayAt(body + (double)turn * parts.Turn / parts.Rate);
            // With too many sounds at once there may be no room for this turn.
            if (!next.IsPlaying) yield return null;
        }
    }

    private void Fade(float from, float to, float time, ZyrelVoidDelegate? onEnd = null)
    {
        (IsLeaving, loudness) = (false, to);
        fading.Start(ZyrelTweenHelper.Tween(time, ZyrelAnimationCurves.EaseInOut, SetVolume, onEnd), this);

        void SetVolume(float part)
        {
            foreach (var source in sources) source.Volume = float.Lerp(from, to, part);
        }
    }
}
