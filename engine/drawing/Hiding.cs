namespace Zyrel.Engine;

/// <summary>Knows which parts of the screen will be painted over, so that nobody paints what nobody will see.</summary>
internal sealed class Hiding
{
    /// <summary>Pixels. Smaller areas hide too little to be worth cutting up what lies behind them.</summary>
    private const float Smallest = 4096;

    private readonly List<(int Turn, Area Area)> covers = [];

    public void Clear() => covers.Clear();

    /// <summary>Whatever is painted before this turn cannot be seen here.</summary>
    public void Add(int turn, Area area)
    {
        // Edges at different distances are rounded differently, so a pixel all around stays free.
        var sure = new Area(area.Min + Vector2.One, area.Size - new Vector2(2));
        if (IsLarge(sure)) covers.Add((turn, sure));
    }

    /// <summary>Lists what will be seen of an area that is painted at this turn. What may not be cut is seen whole, or not at all.</summary>
    public void Find(int turn, Area area, bool mayCut, List<Area> seen)
    {
        seen.Clear();
        seen.Add(area);
        foreach (var cover in covers)
            for (var i = cover.Turn > turn ? seen.Count - 1 : -1; i >= 0; i--)
            {
                var hidden = cover.Area.Intersect(seen[i]);
                if (hidden.Size == seen[i].Size || mayCut && IsLarge(hidden)) Area.CutOut(seen, i, hidden);
            }
    }

    private static bool IsLarge(Area area) => !area.IsEmpty && area.Size.X * area.Size.Y >= Smallest;
}
