namespace Zyrel;

public sealed partial class UIGuideLayer
{
    /// <summary>Kept free between the info box and the edges of the screen.</summary>
    private const float Margin = 32;

    public Template infoBoxTemplate;
    public Template indicatorTemplate;

    private DialogueNarrationBubble? infoBoxInstance;
    private SceneObject? indicatorInstance;
    private bool isStale;

    /// <summary>Another language changes what was copied as well. The screen below is told in the same moment: its copy has to wait until it is ready.</summary>
    private void MarkStale() => isStale = currentGroup is not null;

    /// <summary>What is lifted may move, and the window may change its size.</summary>
    protected override void OnLateUpdate()
    {
        if (CurrentStep is not { } step) return;
        if (isStale)
        {
            isStale = false;
            if (refHighlightTarget is { } target) SetHighlightTarget(target);
            SayAgain();
        }
        clonedHighlightButton.Alive()?.Enabled = IsWaitingForButton;
        // The mark that a click goes on would be a lie.
        if (IsWaitingForButton) infoBoxInstance?.StopIndicator();
        PlaceBoxes(step);
    }

    private void ShowInfoBox(UIGuideStep step)
    {
        if (step.infoBoxText == "")
        {
            HideInfoBox();
            return;
        }
        infoBoxInstance ??= infoBoxTemplate.Make<DialogueNarrationBubble>(Object);
        infoBoxInstance.Object.Active = true;
        infoBoxInstance.Object.MoveToFront();
        infoBoxInstance.Initialize();
        infoBoxInstance.AnimatePopup(isPopup: true);
        infoBoxInstance.SetSpeechText(step.infoBoxText);
        PlaceBoxes(step);
    }

    /// <summary>Names the buttons of the device that the player has taken up now.</summary>
    private void SayAgain()
    {
        if (CurrentStep is not { infoBoxText: not "" } step || infoBoxInstance is null) return;
        var isTyping = IsTyping;
        infoBoxInstance.SetSpeechText(step.infoBoxText);
        if (!isTyping) infoBoxInstance.FinishBubble(isEnd: false);
    }

    private void ShowIndicator(UIGuideStep step)
    {
        if (!step.showIndicator)
        {
            indicatorInstance?.Active = false;
            return;
        }
        indicatorInstance ??= indicatorTemplate.Make(HighlightParent);
        indicatorInstance.Active = true;
        indicatorInstance.MoveToFront();
        PlaceBoxes(step);
    }

    private void HideBoxes()
    {
        HideInfoBox();
        indicatorInstance?.Active = false;
    }

    private void HideInfoBox()
    {
        if (infoBoxInstance is not { Object.Active: true } box || box.IsClosing) return;
        box.AnimatePopup(isPopup: false, () =>
        {
            box.ResetBubble();
            box.Object.Active = false;
        });
    }

    private void PlaceBoxes(UIGuideStep step)
    {
        var isZoomed = ZyrelUI.IsZoomed;
        if (infoBoxInstance is { IsClosing: false } box)
        {
            var anchor = step.GetInfoBoxAnchor(isZoomed);
            box.SetAnchor(anchor.X, anchor.Y);
            var place = FindPlace(box.Object.Rect!, anchor, step.GetInfoBoxPosition(isZoomed), step.IsInfoBoxAnchorRelative(isZoomed));
            place = KeepOnScreen(box.Object.Rect!, anchor, place);
            box.SetAnchoredPosition(place.X, place.Y);
        }
        if (indicatorInstance?.Rect is { } arrow)
        {
            arrow.AnchorMin = arrow.AnchorMax = step.GetIndicatorAnchor(isZoomed);
            arrow.Anchored = FindPlace(arrow, arrow.AnchorMin, step.GetIndicatorPosition(isZoomed), step.IsIndicatorAnchorRelative(isZoomed));
            arrow.Angle = step.GetIndicatorZRotationAngle(isZoomed);
        }
    }

    /// <summary>On a smaller sheet, what counts from the middle has to come nearer.</summary>
    private Vector2 FindPlace(Rectangle box, Vector2 anchor, Vector2 position, bool isRelative)
    {
        if (ZyrelUI.IsParentCanvasZoomed(box.Object))
        {
            var nearer = ZyrelUI.GetZoomedResolutionFactor();
            position *= new Vector2(anchor.X == 0.5f ? nearer : 1, anchor.Y == 0.5f ? nearer : 1);
        }
        if (!isRelative || refHighlightTarget.Alive()?.Rect is not { } target) return position;
        var sheet = HighlightParent.Rect!;
        return position + sheet.FromScreen(target.ToScreen(target.Area.Center)) - sheet.Area.Center;
    }

    /// <summary>Texts are longer in some languages than in others.</summary>
    private static Vector2 KeepOnScreen(Rectangle box, Vector2 anchor, Vector2 place)
    {
        var room = box.Object.Parent!.Rect!.Area.Size;
        var (least, most) = (box.Area.Size * box.Pivot + new Vector2(Margin), room - box.Area.Size * (Vector2.One - box.Pivot) - new Vector2(Margin));
        return Vector2.Max(Vector2.Min(room * anchor + place, most), least) - room * anchor;
    }
}
