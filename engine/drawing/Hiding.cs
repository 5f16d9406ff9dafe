namespace Zyrel.Engine;

/// <summary>Knows which parts of the screen will be painted over, so that nobody paints what nobody will see.</summary>
internal sealed class Hiding
{
    /// <summary>Pixels. Smaller areas hide too little to be worth cutting up what lies behind them.</summary>
    private const float Smallest = 4096;

    private readonly List<(int Turn, Area Area)> covers = [];

    public void Clear() => covers.Clear();

    /// <summary>Whatever is painted before this turn cannot be seen here. Turns must be told in their order.</summary>
    public void Add(int turn, Area area)
    {
        // Edges at different distances are rounded differently, so a pixel all around stays free.
        var sure = new Area(area.Min + Vector2.One, area.Size - new Vector2(2));
        if (IsLarge(sure)) covers.Add((turn, sure));
    }

    /// <summary>Adds to a list what will be seen of an area that is painted at this turn. What may not be cut is seen whole, or not at all.</summary>
    public void Find(int turn, Area area, bool mayCut, List<Area> seen)
    {
        var next = 0;
        while (next < covers.Count && covers[next].Turn <= turn) next++;
        FindFrom(next, area, mayCut, seen);
    }

    private void FindFrom(int next, Area area, bool mayCut, List<Area> seen)
    {
        for (; next < covers.Count; next++)
        {
            var hidden = covers[next].Area.Intersect(area);
            if (hidden.Size == area.Size) return;
            if (!mayCut || !IsLarge(hidden)) continue;
            var (low, high) = (hidden.Min, hidden.Max);
            Look(area.Min, new(area.Max.X, low.Y));
            Look(new(area.Min.X, high.Y), area.Max);
            Look(new(area.Min.X, low.Y), new(low.X, high.Y));
            Look(new(high.X, low.Y), new(area.Max.X, high.Y));
            return;
        }
        seen.Add(area);

        void Look(Vector2 min, Vector2 max)
        {
            var rest = new Area(min, max - min);
            if (!rest.IsEmpty) FindFrom(next + 1, rest, mayCut, seen);
        }
    }

    private static bool IsLarge(Area area) => !area.IsEmpty && area.Size.X * area.Size.Y >= Smallest;
}
