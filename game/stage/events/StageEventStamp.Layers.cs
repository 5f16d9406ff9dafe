namespace Zyrel;

/// <summary>What lies under and over a stamp: further stamps of the same event, and parts that belong beneath or above all its neighbours.</summary>
public sealed partial class StageEventStamp
{
    private readonly List<Rectangle> overriddenBackboards = [];
    private CanvasGroup? belowStamp;
    private CanvasGroup? aboveStamp;

    /// <summary>Holds the cards that lie behind this one.</summary>
    public Rectangle coveredBoardsRoot;

    /// <summary>From one card of a pile to the next.</summary>
    public Vector2 overriddenOffset;

    /// <summary>Makes a pile of cards.</summary>
    /// <param name="count">Cards beside the one that can be read.</param>
    /// <param name="frontBoardIndex">The place of that one in the pile; -1 for the top.</param>
    public void SetOverriddenBackboardCount(int count, int frontBoardIndex)
    {
        count = Math.Max(count, 0);
        while (overriddenBackboards.Count < count) AddBackboard();
        while (overriddenBackboards.Count > count)
        {
            overriddenBackboards[^1].Object.Destroy();
            overriddenBackboards.RemoveAt(overriddenBackboards.Count - 1);
        }
        var front = frontBoardIndex < 0 || frontBoardIndex > count ? count : frontBoardIndex;
        offsetRoot.Anchored = overriddenOffset * front;
        coveredBoardsRoot.Anchored = -overriddenOffset * front;
        for (var i = 0; i < count; i++)
        {
            var board = overriddenBackboards[i];
            board.Object.SiblingIndex = i;
            board.Anchored = overriddenOffset * (i < front ? i : i + 1);
        }
    }

    /// <summary>Hands the rays to a layer beneath all cards and the mark for more to one above them. From then on they follow the card.</summary>
    public void SetSplitParent(Rectangle? parentBelow, Rectangle? parentAbove)
    {
        if (parentBelow is not null)
        {
            belowStamp = MakePart("_below_", parentBelow);
            foreach (var glow in EnumerateGlows()) glow.Object.SetParent(belowStamp.Object);
        }
        if (parentAbove is null) return;
        aboveStamp = MakePart("_above_", parentAbove);
        markCheck.Object.SetParent(aboveStamp.Object, keepWorld: true);
    }

    public void SetAnchoredPosition(Vector2 position)
    {
        rectTransform.Anchored = position;
        belowStamp?.Object.Rect!.Anchored = position;
        aboveStamp?.Object.Rect!.Anchored = position;
    }

    public void SetAlpha(float alpha)
    {
        canvasGroup.Alpha = alpha;
        belowStamp?.Alpha = alpha;
        aboveStamp?.Alpha = alpha;
    }

    public void SetScale(float scale)
    {
        var flat = new Vector3(scale);
        rectTransform.LocalScale = flat;
        belowStamp?.Object.Rect!.LocalScale = flat;
        aboveStamp?.Object.Rect!.LocalScale = flat;
    }

    /// <summary>Lies beside both cards, half way from one to the other.</summary>
    public SceneObject MakeThreadTo(StageEventStamp next, Template thread)
    {
        var link = thread.Make(Object.Parent);
        link.Name = $"{ID}-{next.ID}";
        var (start, end) = (GetAnchoredPosition(), next.GetAnchoredPosition());
        link.Rect!.Anchored = (start + end) / 2;
        link.Rect.Angle = float.RadiansToDegrees(MathF.Atan2(end.Y - start.Y, end.X - start.X));
        return link;
    }

    private void AddBackboard()
    {
        var board = board_Event_Stack.Object.Copy(coveredBoardsRoot.Object);
        board.Active = true;
        overriddenBackboards.Add(board.Rect!);
    }

    private CanvasGroup MakePart(string prefix, Rectangle parent)
    {
        var part = new SceneObject(prefix + Object.Name, parent.Object);
        part.Rect!.Anchored = rectTransform.Anchored;
        return part.Add<CanvasGroup>(static group => group.Interactable = group.BlocksPointer = false);
    }
}
