namespace Zyrel;

/// <summary>Knows whether the player's character is on the way to something to use it.</summary>
public sealed class FrameworkEventHandler_Hotspot
{
    public bool IsPreHotspotInteract { get; private set; }

    public void MarkPreHotspotInteract() => IsPreHotspotInteract = true;
    public void MarkEndPreHotspotInteract() => IsPreHotspotInteract = false;

    public void Register()
    {
        MarkEndPreHotspotInteract();
        Hotspot.ApproachBegins += MarkPreHotspotInteract;
        Hotspot.ApproachEnds += MarkEndPreHotspotInteract;
    }

    public void Unregister()
    {
        Hotspot.ApproachBegins -= MarkPreHotspotInteract;
        Hotspot.ApproachEnds -= MarkEndPreHotspotInteract;
    }
}
