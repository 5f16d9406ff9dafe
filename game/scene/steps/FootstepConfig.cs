namespace Zyrel;

/// <summary>What steps sound like and leave behind, by the ground under them.</summary>
[Config("footsteps")]
public sealed partial class FootstepConfig
{
    /// <summary>Layers on which footprints land.</summary>
    public string[] defaultLayerMask = [Layers.Default];

    /// <summary>Layers searched first for the kind of ground.</summary>
    public string[] customLayerMask = [];
    public string customLayerName = "";
    public float raycastMaxDistance = 1;
    public int defaultFootprintInfoIndex;
    public List<FootprintInfo> footprintInfos = [];
    public int defaultFootstepInfoIndex;
    public List<FootstepInfo> footstepInfos = [];

    public int CustomLayerID => Layers.Bit(customLayerName);

    /// <summary>The print that is left on a kind of ground; the usual one where the ground says nothing, or something that nobody knows.</summary>
    public FootprintInfo? GetFootprintInfo(string footprintTag)
    {
        foreach (var print in footprintInfos)
            if (footprintTag != "" && print.footprintTag == footprintTag) return print;
        return footprintInfos.ElementAtOrDefault(defaultFootprintInfoIndex);
    }

    public void TriggerFootstepSound(FootstepSoundType footstepType, Transform footstepTransform, string terrainTag, ZyrelSoundActor? soundActor)
    {
        var ground = terrainTag == ""
            ? footstepInfos.ElementAtOrDefault(defaultFootstepInfoIndex)
            : footstepInfos.Find(ground => ground.terrainTag == terrainTag);
        ZyrelSoundManager.TriggerSound(ground?.GetSoundEventByFootstepType(footstepType), footstepTransform, soundActor);
    }
}

public sealed class FootprintInfo
{
    [Id] public string footprintTag = "";
    public Template? footprintTemplate;
    public float fadeOutDuration = 2;
    public float leftRightOffset = 0.1f;
}

public sealed class FootstepInfo
{
    [Id] public string terrainTag = "";
    public string stepSoundEvent = "";
    public string jumpSoundEvent = "";
    public string landSoundEvent = "";

    public string GetSoundEventByFootstepType(FootstepSoundType type) => type switch
    {
        FootstepSoundType.Default => stepSoundEvent,
        FootstepSoundType.Jump => jumpSoundEvent,
        FootstepSoundType.Land => landSoundEvent,
        _ => "",
    };
}

public enum FootstepSoundType { Default, Jump, Land }
