namespace Zyrel;

/// <summary>What becomes of cards that lie on one another.</summary>
public sealed partial class ZyrelMindMap_Save
{
    /// <summary>The cells where any of these cards lies together with another one.</summary>
    public List<MindmapOverlap> Overlaps(IReadOnlyCollection<int> cards) => Overlaps().FindAll(overlap => overlap.cards.Exists(cards.Contains));

    public List<MindmapOverlap> Overlaps()
    {
        var cells = new ZyrelMindmapXYDict();
        foreach (var piece in Pieces) cells.Set(piece.id, piece.mapXy);
        return cells.GetXyOverlaps().ConvertAll(cell => new MindmapOverlap(cell, cells.GetIDList(cell), Judge(cells.GetIDList(cell), out var thought), thought));
    }

    /// <summary>Makes a thought of every cell whose cards belong together, and returns them all. What lay there is used up; what hung on it hangs together now.</summary>
    public List<int> Think(IEnumerable<MindmapOverlap> overlaps)
    {
        List<int> thoughts = [];
        foreach (var (cell, cards, answer, thought) in overlaps)
        {
            if (answer != DropResponseType.Infer) continue;
            var used = cards.ConvertAll(card => Get(card, autoCreate: false)!);
            foreach (var card in used) card.isKeyInferred = true;
            Add(thought, Join(used.ConvertAll(static card => card.clusterId)), cell, thoughts);
        }
        return thoughts;
    }

    /// <summary>Keys and locks that all name one thought make it. One of each that do not are an answer to the wrong question.</summary>
    private DropResponseType Judge(List<int> cards, out int thought)
    {
        thought = 0;
        var met = cards.ConvertAll(card => RefMap!.FindNode(card)!);
        if (!met.TrueForAll(static node => node.IsKeyOrLock)) return DropResponseType.Overlap;
        var named = met.Select(static node => node.link.GetDirectionOutlink(0)).Distinct().ToList();
        if (named is [> 0 and var only] && RefMap!.FindNode(only) is not null)
        {
            thought = only;
            return DropResponseType.Infer;
        }
        if (met is not [var one, var other]) return DropResponseType.Overlap;
        return RefMap!.IsExchange(one, other) ? DropResponseType.Mismatch : one.IsLock ? DropResponseType.Questions : DropResponseType.Answers;
    }

    /// <summary>The oldest of these groups takes in the others.</summary>
    private int Join(List<int> clusters)
    {
        var all = clusters.Min();
        foreach (var node in nodes)
            if (clusters.Contains(node.clusterId)) node.clusterId = all;
        foreach (var link in links)
            if (clusters.Contains(link.clusterId)) link.clusterId = all;
        return all;
    }
}

/// <summary>Several cards on one cell, what to say to that, and the thought that they make.</summary>
public readonly record struct MindmapOverlap(ZyrelMindmapXY cell, List<int> cards, DropResponseType answer, int thought);

/// <summary>What the board answers when something is laid on something else.</summary>
public enum DropResponseType { None, Infer, Overlap, Mismatch, Questions, Answers }
