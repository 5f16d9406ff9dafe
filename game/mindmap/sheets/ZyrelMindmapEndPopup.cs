using System.Collections;

namespace Zyrel;

/// <summary>Celebrates a conclusion, then shows the way that led to it.</summary>
public sealed partial class ZyrelMindmapEndPopup : PopupBox
{
    private const float PieceDistance = 184;
    private const float Border = 50;
    private const float RoomForWay = 1840;

    private readonly List<ZyrelMindmapPiece> pieces = [];
    private readonly List<Image> links = [];
    private bool continueMaskHit;
    private ZyrelMindmapPiece? tapped;

    /// <summary>The conclusion itself, large.</summary>
    public ZyrelMindmapPiece conclusion;
    public Text infoText;

    /// <summary>Where the way is laid out, card by card.</summary>
    public Rectangle container;
    public Template nodeTemplate;
    public Template chainTemplate;

    /// <summary>Says what the card under the pointer tells.</summary>
    public TooltipBox infoBubble;
    public ZyrelUINaviGroup navi;
    public Image goOnMark;

    public override void Initialize()
    {
        base.Initialize();
        infoBubble.Initialize();
        infoBubble.SetActive(false);
        container.Object.Active = false;
    }

    /// <summary>The conclusion comes first, then what led to it. A conclusion may have been reached on several ways.</summary>
    public void SetInfo(ZyrelMindMap map, int qedId)
    {
        Fill(conclusion, map, qedId);
        infoText.Words = conclusion.refNode.info;
        foreach (var id in map.qedChains.EnumerateIdsFromChainEndWith(qedId, inReverse: true).DefaultIfEmpty(qedId))
        {
            if (map.GetNode(id) is null) continue;
            if (pieces.Count > 0) links.Add(chainTemplate.Make<Image>(container.Object));
            var piece = nodeTemplate.Make<ZyrelMindmapPiece>(container.Object);
            Fill(piece, map, id);
            piece.SetHoverDelegate(OnHover);
            // These are only read. A click on one goes on like any other, but a finger can only read it by a tap: the next one there goes on.
            piece.onClick = () =>
            {
                continueMaskHit |= !ZyrelUI.IsTouch || tapped == piece;
                tapped = piece;
            };
            piece.Get<CursorOver>()?.Enabled = false;
            pieces.Add(piece);
        }
        for (var i = 0; i < pieces.Count; i++) pieces[i].rectTransform.Anchored = new(PlaceOf(i), 0);
        for (var i = 0; i < links.Count; i++) links[i].Rect.Anchored = new(PlaceOf(i + 0.5f), 0);
        // A long way is drawn smaller.
        container.LocalScale = new(Math.Min(1, RoomForWay / WayLength));
    }

    public override void Popup() => Start(Celebrate());

    [Callable]
    public void OnClickContinueMask() => continueMaskHit = true;

    private IEnumerator Celebrate()
    {
        Start(ShowLight());
        yield return RoutineYields.WaitForSeconds(3.2f);
        yield return WaitForPress();
        yield return ShowChain();
        navi.SetCandidates(pieces);
        if (ZyrelUI.IsController) navi.SelectFirstSelectable();
        yield return WaitForPress();
        navi.Select(null);
        yield return Close();
        Dismiss();
    }

    /// <summary>Button and arrow are there exactly as long as a press goes on.</summary>
    private IEnumerator WaitForPress()
    {
        navi.SetInputTips("Confirm:$<Btip-GoOn>");
        goOnMark.Enabled = true;
        continueMaskHit = false;
        while (!continueMaskHit)
        {
            yield return null;
            if (!UINavigator.IsUIBlocked() && (ZyrelInput.confirm || ZyrelInput.cancel)) continueMaskHit = ZyrelInput.Take(this);
        }
        navi.SetInputTips("");
        goOnMark.Enabled = false;
    }

    private void OnHover(HoverableUI piece, bool isIn)
    {
        var words = ((ZyrelMindmapPiece)piece).refNode.info;
        if (!isIn || words == "")
        {
            infoBubble.AnimatedDeactivate();
            return;
        }
        ZyrelSoundManager.TriggerSound("event_focus");
        infoBubble.SetActive(true);
        var place = infoBubble.Object.Rect!.AnchoredOver(piece.rectTransform) + new Vector2(0, 84);
        infoBubble.SetAnchoredPosition(place);
        infoBubble.SetText(words, animatePopup: true);
        infoBubble.AnimateRestrictBoxPosition(place, 0);
    }

    private float WayLength => pieces.Count * PieceDistance + 2 * Border;
    private float PlaceOf(float index) => (index - (pieces.Count - 1) / 2f) * PieceDistance;

    private static void Fill(ZyrelMindmapPiece piece, ZyrelMindMap map, int id)
    {
        piece.SetNode(map.GetNode(id)!, map.isChaosMode);
        piece.SetClickable(false);
    }
}
