namespace Zyrel;

public enum ZyrelSoundActorVirtualSourceType { Default, Text }

/// <summary>Somebody, or something, with sounds of its own: they follow it, and stop when it does.</summary>
public sealed class ZyrelSoundActor : Component
{
    private const float FadeOutTime = 0.2f;

    /// <summary>How high the voice is while it talks.</summary>
    public float dialoguePitch = 1;

    /// <summary>Does not begin what is still to be heard.</summary>
    public bool forceMonoTrigger;

    /// <summary>Sends all its sounds to one group.</summary>
    public bool overrideMixerGroup;
    public ZyrelSoundMixerGroup mixerGroup;

    private readonly List<ASInfo> sources = [];
    private readonly Dictionary<ZyrelSoundMixerGroup, AudioSource> shared = [];
    private readonly Dictionary<string, string> remaps = [];
    private AudioSource? talking;

    private sealed class ASInfo
    {
        public string key = "";
        public AudioSource src;
        public bool inWorld;
        public Routine? fading;

        public bool markFadingOut => fading is { IsRunning: true };
        public bool IsPlaying => src is { IsGone: false, IsPlaying: true };
    }

    public static ZyrelSoundActor? GetSoundActor(SceneObject? thing) => thing?.GetBelow<ZyrelSoundActor>(withInactive: true);

    [Callable]
    public void TriggerSound(string eventName)
    {
        if (!forceMonoTrigger || GetPlayingAudioSource(eventName, inWorld: true) is null)
            ZyrelSoundManager.TriggerSound(eventName, Transform, this);
    }

    [Callable]
    public void TriggerSound2D(string eventName)
    {
        if (!forceMonoTrigger || GetPlayingAudioSource(eventName, inWorld: false) is null)
            ZyrelSoundManager.TriggerSound2D(eventName, Transform, this);
    }

    [Callable]
    public void StopSoundEvent(string name)
    {
        // Whoever began it may not know that another sound takes its place.
        var other = remaps.GetValueOrDefault(name);
        foreach (var info in sources)
            if (info.key == name || info.key == other) FadeOut(info);
    }

    public void DelayedStopSoundEvent(string name, float delay) =>
        Start(ZyrelTweenHelper.WaitBeforeRoutine(delay, () => StopSoundEvent(name)));

    public void StopAllLoopableAudioSources(bool useFade)
    {
        foreach (var info in sources)
        {
            if (!info.IsPlaying || !info.src.Loop) continue;
            if (useFade) FadeOut(info);
            else info.src.Stop();
        }
    }

    /// <summary>Lets one sound take the place of another, for this actor only; null gives it back.</summary>
    public void SetEventRemap(string from, string? to)
    {
        if (to is null) remaps.Remove(from);
        else remaps[from] = to;
    }

    public void ClearEventRemaps() => remaps.Clear();

    public string? GetRemappedEvent(string? name)
    {
        if (name is null || !remaps.TryGetValue(name, out var other)) return name;
        Log.Info($"ZyrelSoundActor Remap SoundEvent: {name}->{other}", this);
        return other;
    }

    public ZyrelSoundMixerGroup? GetOptionalOverrideMixerGroup() => overrideMixerGroup ? mixerGroup : null;

    internal AudioSource? GetPlayingAudioSource(string name, bool inWorld) =>
        sources.Find(info => info.key == name && info.inWorld == inWorld && info is { IsPlaying: true, markFadingOut: false })?.src;

    internal AudioSource GetIdleAudioSource(string name, bool inWorld)
    {
        var idle = sources.Find(info => info.inWorld == inWorld && !info.src.IsGone && !info.IsPlaying);
        if (idle is null) sources.Add(idle = new() { src = ZyrelSoundManager.MakeSource(Object, inWorld), inWorld = inWorld });
        // A fade that outlived its sound would take the next one with it.
        Stop(idle.fading);
        idle.key = name;
        return idle.src;
    }

    /// <summary>For sounds that may overlap. The voice has a source of its own, since it changes the pitch.</summary>
    internal AudioSource GetVirtualAudioSource(ZyrelSoundMixerGroup group, ZyrelSoundActorVirtualSourceType type)
    {
        if (type == ZyrelSoundActorVirtualSourceType.Text) return talking ??= Make(inWorld: false);
        return shared.TryGetValue(group, out var known) ? known : shared[group] = Make(inWorld: true);

        AudioSource Make(bool inWorld)
        {
            var source = ZyrelSoundManager.MakeSource(Object, inWorld);
            source.Group = ZyrelSoundManager.Settings.GetMixerGroup(group);
            return source;
        }
    }

    private void FadeOut(ASInfo info)
    {
        if (!info.IsPlaying || info.markFadingOut) return;
        var volume = info.src.Volume;
        info.fading = Start(ZyrelTweenHelper.Tween(FadeOutTime, ZyrelAnimationCurves.Linear, part => info.src.Volume = volume * (1 - part), info.src.Stop));
    }
}
