namespace Zyrel;

/// <summary>Shows where the cards in hand would lie.</summary>
public sealed class MindmapLanding : Component
{
    private readonly List<Rectangle> marks = [];
    private ZyrelMindmapPieceCluster? shown;
    private ZyrelMindmapXY shownShift;

    public Template markTemplate;

    public void Show(ZyrelMindmapPieceCluster hand, ZyrelMindmapXY shift)
    {
        if (shown == hand && shownShift == shift) return;
        (shown, shownShift) = (hand, shift);
        while (marks.Count < hand.pieces.Count) marks.Add(markTemplate.Make(Object).Rect!);
        for (var i = 0; i < marks.Count; i++)
        {
            marks[i].Object.Active = i < hand.pieces.Count;
            if (i < hand.pieces.Count) marks[i].Anchored = ZyrelMindmapPieceCluster.GetXYPosition(hand.pieces[i].Cell + shift);
        }
    }

    public void Hide()
    {
        shown = null;
        foreach (var mark in marks) mark.Object.Active = false;
    }

    public bool IsInRow(int y) => shown?.pieces.Find(y - shownShift.y, static (piece, y) => piece.Cell.y == y) is not null;
}
