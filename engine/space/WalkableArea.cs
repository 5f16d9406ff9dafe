namespace Zyrel.Engine;

/// <summary>A piece of floor that people may walk on. Pieces that touch make one floor, so a door's sill can join two rooms.</summary>
public sealed class WalkableArea : Component
{
    /// <summary>Corners as x and z, in either direction.</summary>
    public List<Vector2> Outline = [];
    public List<List<Vector2>> Holes = [];

    /// <summary>Takes over outlines that were changed while the game runs.</summary>
    public void Redraw() => WalkMap.MarkFloorsStale();

    protected override void OnEnable()
    {
        Transform.Moved += WalkMap.MarkFloorsStale;
        WalkMap.Add(this);
    }

    protected override void OnDisable()
    {
        Transform.Moved -= WalkMap.MarkFloorsStale;
        WalkMap.Remove(this);
    }
}
