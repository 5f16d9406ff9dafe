namespace Zyrel;

public sealed partial class StageUI
{
    /// <summary>Says whether there is room in the past for something near by.</summary>
    public void SetEffectAreaIndicator(HotspotRewriteTargetInfo? hinted) => IsInEffectArea = hinted is not null;

    [Runtime] public bool IsInEffectArea { get; private set; }
}
