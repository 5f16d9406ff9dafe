namespace Zyrel;

/// <summary>A row of pieces. With keys a picked one walks past its neighbours, and back again if the player thinks better of it.</summary>
public abstract class MinigameUI_Reorder : MinigameUI
{
    /// <summary>How the pieces lay before one began to walk.</summary>
    private IReadOnlyList<MinigameUIElement>? undoElemOrderList;

    /// <summary>Where the next place lies.</summary>
    protected abstract Vector2 Forward { get; }

    protected override string TipsHolding => "Confirm:$<Btip-Place>/Move:$<Btip-Move>";

    public override bool StepBack()
    {
        UndoElemOrder();
        return base.StepBack();
    }

    /// <summary>While one walks, there is nothing else to choose.</summary>
    protected override void SetSelectedElement(MinigameUIElement? element)
    {
        navi.SetCandidates(element is null ? elements : null);
        if (element is null) undoElemOrderList = null;
        else navi.Select(null);
        base.SetSelectedElement(element);
    }

    protected override void OnUpdate()
    {
        if (!ZyrelUI.IsController || selectedElement is not { } walker || !layer.Leads) return;
        // Also one that the mouse has picked, if the first key was for something else.
        undoElemOrderList ??= board.Order;
        if (layer.Takes(ZyrelInput.confirm)) OnClickElement(walker);
        else Walk(walker, MathF.Sign(Vector2.Dot(ZyrelUINaviHandler.Instance.GetNaviInput(), Forward)));
    }

    private void UndoElemOrder()
    {
        if (undoElemOrderList is { } before && before != board.Order) Arrange(before);
    }

    private void Walk(MinigameUIElement walker, int step)
    {
        var place = board.PlaceOf(walker) + step;
        if (step == 0 || place < 0 || place >= board.Order.Count) return;
        ZyrelSoundManager.TriggerSound("typewriter_click");
        Swap(walker, board.Order[place]);
    }
}
