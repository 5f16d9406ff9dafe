namespace Zyrel;

/// <summary>Knows whether the player's character is on the way to something to use it.</summary>
public sealed class FrameworkEventHandler_Hotspot
{
    public bool IsPreHotspotInteract { get; private set; }

    public void MarkPreHotspotInteract() => IsPreHotspotInteract = true;
    public void MarkEndPreHotspotInteract() => IsPreHotspotInteract = false;

    public void Register(FrameworkEventHandler bridge)
    {
        bridge.WhileEnabled(MarkEndPreHotspotInteract, MarkEndPreHotspotInteract);
        bridge.WhileEnabled(() => Hotspot.ApproachBegins += MarkPreHotspotInteract, () => Hotspot.ApproachBegins -= MarkPreHotspotInteract);
        bridge.WhileEnabled(() => Hotspot.ApproachEnds += MarkEndPreHotspotInteract, () => Hotspot.ApproachEnds -= MarkEndPreHotspotInteract);
    }
}
