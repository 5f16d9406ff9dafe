namespace Zyrel;

/// <summary>What lies on which cell of the board.</summary>
public sealed class ZyrelMindmapXYDict
{
    private readonly OrderedDictionary<ZyrelMindmapXY, List<int>> cells = [];
    private readonly List<ZyrelMindmapXY> overlaps = [];

    /// <summary>Puts something on a cell, and nowhere else.</summary>
    public void Set(int id, ZyrelMindmapXY xy)
    {
        RemoveIDFromLists(id, xy);
        var list = GetIDList(xy);
        if (!list.Contains(id)) list.Add(id);
    }

    public void RemoveIDFromLists(int id, ZyrelMindmapXY exceptKey)
    {
        foreach (var (cell, list) in cells)
            if (cell != exceptKey) list.Remove(id);
    }

    public List<int> GetIDList(ZyrelMindmapXY xy)
    {
        if (!cells.TryGetValue(xy, out var list)) cells.Add(xy, list = []);
        return list;
    }

    public void Clear() => cells.Clear();

    /// <summary>Cells with more than one thing on them. The list is used again by the next call.</summary>
    public List<ZyrelMindmapXY> GetXyOverlaps()
    {
        overlaps.Clear();
        foreach (var (cell, list) in cells)
            if (list.Count > 1) overlaps.Add(cell);
        return overlaps;
    }
}
