namespace Zyrel;

/// <summary>What is heard when something happens.</summary>
[Config("sounds")]
public sealed partial class ZyrelSoundConfig
{
    public bool muteBGM;
    public Template? audioSource2DTemplate;
    public Template? audioSource3DTemplate;
    public string mixerGroupMusic = "";
    public string mixerGroupAmbient = "";
    public string mixerGroupSFX = "";
    public string mixerGroupSFXHighlight = "";
    public string mixerGroupAmbientOut = "";
    public string mixerGroupAmbientIn = "";
    public float randomVolumeMin = 0.8f;
    public float randomVolumeMax = 1;
    public float randomPitchMin = 0.95f;
    public float randomPitchMax = 1.05f;
    public string defaultSnapshotName = "";
    public List<ZyrelMixerSnapshot> snapshots = [];
    public List<ZyrelSoundEvent> soundEvents = [];
    public List<ZyrelBGMEvent> bgmEvents = [];

    public ZyrelSoundEvent? GetSoundEvent(string? name)
    {
        // Every letter of a talk asks.
        foreach (var row in soundEvents)
            if (row.name == name && row.name != "") return row;
        return null;
    }

    public ZyrelBGMEvent? GetBGMEvent(string? name) => bgmEvents.Find(row => row.name == name);

    /// <summary>The name of a group in the mixer; "" for sounds that obey none.</summary>
    public string GetMixerGroup(ZyrelSoundMixerGroup group) => group switch
    {
        ZyrelSoundMixerGroup.SoundEffect => mixerGroupSFX,
        ZyrelSoundMixerGroup.SoundEffectHighlight => mixerGroupSFXHighlight,
        ZyrelSoundMixerGroup.Ambient => mixerGroupAmbient,
        ZyrelSoundMixerGroup.Music => mixerGroupMusic,
        ZyrelSoundMixerGroup.AmbientOut => mixerGroupAmbientOut,
        ZyrelSoundMixerGroup.AmbientIn => mixerGroupAmbientIn,
        _ => "",
    };

    public ZyrelMixerSnapshot? GetMixerSnapshot(string? name) =>
        snapshots.Find(row => row.name == (string.IsNullOrEmpty(name) ? defaultSnapshotName : name));
}

/// <summary>A sound that the game asks for by name.</summary>
public sealed class ZyrelSoundEvent
{
    [Id] public string name = "";

    /// <summary>A note for authors.</summary>
    public string audioClipNames = "";

    /// <summary>One of these is played each time.</summary>
    public SoundClip[] audioClips = [];
    public bool isLoop;
    public ZyrelSoundSpaceMode space;
    public ZyrelSoundMixerGroup mixerGroup;
    public float volume = 1;
    public ZyrelSoundRandomizeMode randomizeMode;
    public bool randomizeStartPoint;

    public bool isRandomVolume => (randomizeMode & ZyrelSoundRandomizeMode.Volume) != 0;
    public bool isRandomPitch => (randomizeMode & ZyrelSoundRandomizeMode.Pitch) != 0;
}

/// <summary>A piece of music: an intro, a body that repeats, and a tail that rings over the next turn.</summary>
public sealed class ZyrelBGMEvent
{
    [Id] public string name = "";
    public SoundClip? audioClip;
    public int BPM = 120;
    public int introBeats = 8;
    public int outroBeats;
}

public sealed class ZyrelMixerSnapshot
{
    [Id] public string name = "";
    public MixerSnapshot? snapshot;
}

public enum ZyrelSoundSpaceMode { Default, InSpaceTrigger, InSpaceFollow, Virtual2D, VirtualFollow }
public enum ZyrelSoundMixerGroup { SoundEffect, SoundEffectHighlight, Ambient, Music, Direct, AmbientOut, AmbientIn }

[Flags]
public enum ZyrelSoundRandomizeMode { None, Volume, Pitch, VolumeAndPitch }
