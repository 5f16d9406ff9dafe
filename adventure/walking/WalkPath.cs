namespace Zyrel.Adventure;

/// <summary>A way drawn by hand, for walks that have to look a certain way.</summary>
public sealed class WalkPath : Component
{
    /// <summary>Its corners from first to last, seen from this object.</summary>
    public List<Vector3> Points = [];
    public bool Runs;

    /// <summary>Leads up and down; otherwise walkers keep their height.</summary>
    public bool AffectsHeight;
}
