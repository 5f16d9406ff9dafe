namespace Zyrel;

/// <summary>Plays the sounds that the game asks for by name.</summary>
public static partial class ZyrelSoundManager
{
    /// <summary>So many seconds after the opening of a scene sounds are still coming up, or things that settle would rattle.</summary>
    private const float QuietStart = 1.5f;

    private static readonly HashSet<SoundClip> kept = [];

    /// <summary>A name that nobody knows plays nothing.</summary>
    /// <param name="sourceTransform">Where the sound comes from, for those that come from a place.</param>
    /// <param name="soundActor">Whose sound it is.</param>
    public static void TriggerSound(
        string? eventName, Transform? sourceTransform = null, ZyrelSoundActor? soundActor = null,
        float finalPitchShift = 1, float finalVolumeShift = 1,
        ZyrelSoundActorVirtualSourceType actorVirtualSourceType = ZyrelSoundActorVirtualSourceType.Default) =>
        Trigger(eventName, sourceTransform, soundActor, finalPitchShift, finalVolumeShift, actorVirtualSourceType, inWorld: true);

    /// <summary>The same for sounds that are heard equally well from everywhere.</summary>
    public static void TriggerSound2D(
        string? eventName, Transform? sourceTransform = null, ZyrelSoundActor? soundActor = null,
        float finalPitchShift = 1, float finalVolumeShift = 1,
        ZyrelSoundActorVirtualSourceType actorVirtualSourceType = ZyrelSoundActorVirtualSourceType.Default) =>
        Trigger(eventName, sourceTransform, soundActor, finalPitchShift, finalVolumeShift, actorVirtualSourceType, inWorld: false);

    public static void StopSound(ZyrelSoundActor? actor, string eventName)
    {
        if (actor.Alive() is { } living) living.StopSoundEvent(eventName);
        else Log.Error($"StopSound {eventName}: ZyrelSoundActor not found.");
    }

    /// <summary>Loads the clips of an event before it is needed, or lets them go.</summary>
    public static void HandleAudioPreloadByEvent(string name, bool load)
    {
        foreach (var clip in Settings.GetSoundEvent(name)?.audioClips ?? [])
        {
            if (load) LoadAudio(clip);
            else UnloadAudio(clip);
        }
    }

    private static void LoadAudio(SoundClip clip)
    {
        if (kept.Add(clip)) clip.Take();
    }

    private static void UnloadAudio(SoundClip clip)
    {
        if (kept.Remove(clip)) clip.Release();
    }

    private static void Trigger(
        string? name, Transform? place, ZyrelSoundActor? actor, float pitchShift, float volumeShift,
        ZyrelSoundActorVirtualSourceType virtualType, bool inWorld)
    {
        actor = actor.Alive();
        if (Settings.GetSoundEvent(actor?.GetRemappedEvent(name) ?? name) is not { audioClips.Length: > 0 } sound) return;
        var clip = sound.audioClips[Chance.Below(sound.audioClips.Length)];
        if (!sound.isLoop) LoadAudio(clip);

        var volume = sound.isRandomVolume ? Chance.Between(Settings.randomVolumeMin, Settings.randomVolumeMax) : 1;
        var pitch = sound.isRandomPitch ? Chance.Between(Settings.randomPitchMin, Settings.randomPitchMax) : 1;
        var loops = sound.isLoop && sound.space is ZyrelSoundSpaceMode.Default or ZyrelSoundSpaceMode.InSpaceFollow;
        if (!loops && Clock.SceneTime < QuietStart) volume *= ZyrelAnimationCurves.Presets.ExpoEaseIn.At((float)Clock.SceneTime / QuietStart);

        var group = actor?.GetOptionalOverrideMixerGroup() ?? sound.mixerGroup;
        if (sound.space is ZyrelSoundSpaceMode.Virtual2D or ZyrelSoundSpaceMode.VirtualFollow)
        {
            FindSharedSource(sound, group, actor, virtualType, pitchShift)?.PlayOnce(clip, volume);
            return;
        }
        if (FindSource(sound, place, actor, inWorld) is not { } source) return;
        source.Clip = clip;
        source.Group = Settings.GetMixerGroup(group);
        source.Loop = loops;
        source.Volume = volume * sound.volume * volumeShift;
        source.Pitch = pitch * pitchShift;
        if (sound.randomizeStartPoint && clip.Finish() && clip.Length > 1) source.Position = 1 + Chance.Below(clip.Length - 1);
        source.Play();
    }

    /// <summary>For sounds that may overlap.</summary>
    private static AudioSource? FindSharedSource(
        ZyrelSoundEvent sound, ZyrelSoundMixerGroup group, ZyrelSoundActor? actor, ZyrelSoundActorVirtualSourceType virtualType, float pitchShift)
    {
        if (sound.space == ZyrelSoundSpaceMode.VirtualFollow) return actor?.GetVirtualAudioSource(group, ZyrelSoundActorVirtualSourceType.Default);
        if (actor is null || virtualType != ZyrelSoundActorVirtualSourceType.Text) return GetVirtual2DAudioSource(group);
        var voice = actor.GetVirtualAudioSource(group, virtualType);
        voice.Pitch = pitchShift;
        return voice;
    }

    private static AudioSource? FindSource(ZyrelSoundEvent sound, Transform? place, ZyrelSoundActor? actor, bool inWorld)
    {
        switch (sound.space)
        {
            case ZyrelSoundSpaceMode.InSpaceTrigger:
                if (sound.isLoop) Log.Warning($"{sound.name}: InSpaceTrigger sound is not loopable.");
                var source = GetIdleAudioSource(inWorld);
                source.Transform.Position = place?.Position ?? default;
                return source;
            case ZyrelSoundSpaceMode.InSpaceFollow:
                return sound.isLoop && actor?.GetPlayingAudioSource(sound.name, inWorld) is not null ? null : actor?.GetIdleAudioSource(sound.name, inWorld);
            default:
                return GetIdleAudioSource(inWorld: false);
        }
    }
}
