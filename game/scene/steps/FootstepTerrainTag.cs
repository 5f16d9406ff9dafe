namespace Zyrel;

/// <summary>Says what kind of ground the collider beside it is.</summary>
public sealed class FootstepTerrainTag : Component
{
    /// <summary>Chooses how steps sound.</summary>
    public string terrainTag = "";

    /// <summary>Chooses what they leave behind.</summary>
    public string footprintTag = "";
}
