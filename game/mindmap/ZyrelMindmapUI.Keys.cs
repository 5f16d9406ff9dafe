namespace Zyrel;

/// <summary>The same with keys and pads: a cursor goes from cell to cell, along the line or with cards in hand.</summary>
public sealed partial class ZyrelMindmapUI
{
    private ZyrelMindmapXY controllerCursorXY;
    private bool isControllerMode;

    // Each is switched on while it has the keys. The mat always is, below the others.
    public Layer matLayer;
    public Layer shelfLayer;
    public Layer handLayer;
    public Image gridCursor;

    [Callable]
    public void LeaveLine()
    {
        SetFocusShelf(false);
        // A card is heard when it is looked at.
        if (matLayer.Navi.IsNothingSelected) ZyrelSoundManager.TriggerSound("event_focus");
    }

    /// <summary>Puts back what is held.</summary>
    [Callable]
    public void LetGo() => DragDrop(isCancelled: true);

    protected override void OnUpdate()
    {
        matLayer.IsBackLocked = shelfLayer.IsBackLocked = handLayer.IsBackLocked = ZyrelInput.holdL;
        if (!ZyrelUI.IsController || !canvasGroup.Interactable) return;
        if (!isControllerMode)
        {
            // Whoever takes up the keys first sees where they are. What has a key of its own can be had at once.
            isControllerMode = true;
            SelectUnderCursor();
            if (ZyrelInput.confirm || ZyrelUINaviHandler.Instance.GetNaviInput() != Vector2.Zero) return;
        }
        if (handLayer.Takes(ZyrelInput.confirm)) DragDrop(isCancelled: false);
        else if (shelfLayer.Takes(ZyrelInput.switchX)) LeaveLine();
        else if (shelfLayer.Takes(ZyrelInput.confirm)) PickFromShelf();
        else if (matLayer.Takes(ZyrelInput.confirm)) DragFromGrid();
        else if (matLayer.Takes(ZyrelInput.mindmapHelp)) OnClickHelp();
        else if (matLayer.Takes(ZyrelInput.switchX)) GoToLine();
        if (handLayer.Leads || matLayer.Leads) Navigate();
    }

    private void RefreshInputMethod()
    {
        // Whoever presses "back" with a card in the other hand wants that back, and not the board gone.
        if (shelf.IsHolding || grid.IsHolding) ZyrelInput.MarkConsumed();
        LetGo();
        isControllerMode = false;
        closeButton.Object.Active = !ZyrelUI.IsController;
        RefreshCursor();
        if (ZyrelUI.IsController && matLayer.Leads) GoOnFromLit();
    }

    /// <summary>The first key is for the card that the mouse has lit.</summary>
    private void GoOnFromLit()
    {
        if (grid.GetPiece(lastHoverId) is { IsLookedAt: true } laid)
        {
            (isControllerMode, controllerCursorXY) = (true, laid.Cell);
            SelectUnderCursor();
        }
        // On the line, a key with work of its own would be lost.
        else if (shelf.GetPiece(lastHoverId) is { IsLookedAt: true } hung && (ZyrelInput.confirm || ZyrelUI.GetTriggerDirectionInput() != Vector2.Zero))
        {
            isControllerMode = true;
            SetFocusShelf(true, hung);
            if (ZyrelInput.confirm) PickFromShelf();
        }
    }

    private void Navigate()
    {
        var direction = ZyrelUINaviHandler.Instance.GetNaviInput();
        if (direction == Vector2.Zero) return;
        CursorNavigate(direction);
        if (!handLayer.Leads) SelectUnderCursor();
        else Carry();
    }

    /// <summary>At the edge the board moves instead of the cursor.</summary>
    private void CursorNavigate(Vector2 direction)
    {
        var (straight, aside) = (GetNavigatedXY(direction, turn: 1), GetNavigatedXY(direction, turn: -1));
        if (grid.IsXYInDropSafeArea(straight)) controllerCursorXY = straight;
        else if (grid.IsXYInDropSafeArea(aside)) controllerCursorXY = aside;
        else if (!grid.TryPan(controllerCursorXY - straight)) grid.TryPan(controllerCursorXY - aside);
    }

    /// <summary>Up and down lie two cells each. In turn, they make a straight way.</summary>
    /// <param name="turn">-1 for the other one of the two.</param>
    private ZyrelMindmapXY GetNavigatedXY(Vector2 direction, int turn)
    {
        if (direction.X == 0) direction.X = 0.3f * direction.Y * turn * ((controllerCursorXY.y + refSave.centerXy.y) % 2 == 0 ? -1 : 1);
        var angle = (MathF.Atan2(direction.X, direction.Y) * 180 / MathF.PI + 360) % 360;
        return controllerCursorXY.Adjacent((int)(angle / 60) + 1);
    }

    private void GoToLine()
    {
        if (shelf.EnumeratePieces().Any()) SetFocusShelf(true);
    }

    /// <param name="lit">The card to begin with; the first one when left out.</param>
    private void SetFocusShelf(bool isFocus, ZyrelMindmapPiece? lit = null)
    {
        shelfLayer.Navi.SetCandidates(isFocus ? shelf.EnumeratePieces() : null);
        shelfLayer.Object.Active = isFocus;
        if (!isFocus) SelectUnderCursor();
        else
        {
            RefreshCursor();
            shelfLayer.Navi.Select(lit ?? shelfLayer.Navi.GetFirstAvailableSelectable());
        }
    }

    private void PickFromShelf()
    {
        if (shelfLayer.Navi.LocalSelected is not ZyrelMindmapPiece { IsFlipped: false } piece) return;
        shelf.Take(piece, piece.rectTransform.ToScreen());
        controllerCursorXY = default;
        HoldInHand();
    }

    /// <summary>Where nothing lies, there is more to take on the line. Nobody carries a conclusion about: whoever reads one may follow it.</summary>
    private void DragFromGrid()
    {
        if (grid.GetTopPieceByXY(controllerCursorXY) is not { } piece)
        {
            GoToLine();
            return;
        }
        if (piece.refNode.IsQED)
        {
            if (lastHoverId == piece.ID) OnQEDJump(piece.ID);
            return;
        }
        grid.Take(piece, grid.GetXYScreenPosition(controllerCursorXY));
        HoldInHand();
    }

    private void HoldInHand()
    {
        handLayer.Object.Active = true;
        Carry();
    }

    private void Carry()
    {
        RefreshCursor();
        var place = grid.GetXYScreenPosition(controllerCursorXY);
        shelf.Carry(place);
        grid.Carry(place);
    }

    private void DragDrop(bool isCancelled)
    {
        var isInHand = handLayer.Object.Active;
        shelf.LetGo(isCancelled);
        grid.LetGo(isCancelled);
        handLayer.Object.Active = false;
        if (isInHand || shelfLayer.Object.Active) SetFocusShelf(false);
    }

    private void RefreshCursor()
    {
        gridCursor.Enabled = ZyrelUI.IsController && !(shelfLayer.Object.Active && !handLayer.Object.Active);
        gridCursor.Rect.Anchored = ZyrelMindmapPieceCluster.GetXYPosition(controllerCursorXY);
    }

    private void SelectUnderCursor()
    {
        RefreshCursor();
        var piece = grid.GetTopPieceByXY(controllerCursorXY);
        // The mouse may just have put back what keys held. Its board has no cursor.
        matLayer.Navi.Select(ZyrelUI.IsController ? piece : null);
        var press = piece is null || piece.refNode.IsQED && refMap.isChaosMode ? "" : piece.refNode.IsQED ? "Confirm:$<Btip-Navigate>/" : "Confirm:$<Btip-PickEvent>/";
        matLayer.Navi.SetInputTips(press + (shelf.EnumeratePieces().Any() ? "Switch:$<Btip-EventCandidates>/" : "") + "BookNavigator:$<Btip-Help>/Move:$<Btip-MoveCursor>");
    }

    /// <summary>What lies on its face can be looked at, not taken.</summary>
    private void ExplainLine() =>
        shelfLayer.Navi.SetInputTips(shelfLayer.Navi.LocalSelected is ZyrelMindmapPiece { IsFlipped: false } ? "Confirm:$<Btip-PickEvent>/Move:$<Btip-Select>" : "Move:$<Btip-Select>");
}
