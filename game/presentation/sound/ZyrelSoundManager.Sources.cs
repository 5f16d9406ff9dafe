using System.Diagnostics.CodeAnalysis;

namespace Zyrel;

public static partial class ZyrelSoundManager
{
    public const string InstantiatedAudioSourceParentName = "ZyrelRuntimeAudioSources";

    private static readonly List<AudioSource> flat = [];
    private static readonly List<AudioSource> placed = [];
    private static readonly Dictionary<ZyrelSoundMixerGroup, AudioSource> shared = [];
    private static SceneObject? parent;

    /// <summary>Tests hear sounds of their own.</summary>
    [AllowNull]
    internal static ZyrelSoundConfig Settings { get => field ?? ZData.Config.soundConfig; set; }

    /// <summary>All these sources outlive the scenes.</summary>
    private static SceneObject Parent => parent.Alive() ?? (parent = Scenes.Lasting.Make(InstantiatedAudioSourceParentName));

    internal static AudioSource MakeSource(SceneObject parent, bool inWorld)
    {
        var template = inWorld ? Settings.audioSource3DTemplate : Settings.audioSource2DTemplate;
        return template?.Make<AudioSource>(parent) ?? new SceneObject("AudioSource", parent).Add<AudioSource>(source => source.InWorld = inWorld);
    }

    private static AudioSource GetIdleAudioSource(bool inWorld)
    {
        var pool = inWorld ? placed : flat;
        pool.RemoveAll(static source => source.IsGone);
        foreach (var source in pool)
            if (!source.IsPlaying) return source;
        pool.Add(MakeSource(Parent, inWorld));
        return pool[^1];
    }

    private static AudioSource GetVirtual2DAudioSource(ZyrelSoundMixerGroup group)
    {
        if (shared.GetValueOrDefault(group).Alive() is { } known) return known;
        var source = shared[group] = MakeSource(Parent, inWorld: false);
        source.Group = Settings.GetMixerGroup(group);
        return source;
    }
}
