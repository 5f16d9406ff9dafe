using System.Collections;

namespace Zyrel;

/// <summary>Says that something done elsewhere has brought new cards, and shows them in the light where they hang.</summary>
public sealed class ZyrelQEDAutoGetPopup : PopupBox
{
    private const float FadeTime = 0.5f;
    private const float PieceDistance = 160;

    private ZyrelCanvasGroupTweener bannerTweener;

    public CanvasGroup bannerGroup;

    /// <summary>As wide as the cards on it need.</summary>
    public Rectangle board;
    public Rectangle container;

    /// <summary>What was done.</summary>
    public StageEventStamp sourceEventStamp;
    public Template getPieceTemplate;
    public ZyrelHighlightLayer highlightLayer;

    /// <summary>Marks each card that shines behind the dark.</summary>
    public Template? highlightIndicatorTemplate;

    public override void Initialize()
    {
        base.Initialize();
        bannerTweener = new(bannerGroup, this);
        bannerTweener.SetAlpha(0);
    }

    /// <param name="hanging">The same cards, where the player will find them.</param>
    public void SetInfo(ZyrelMindMap map, ZyrelMindMap.QEDChainNodeIdList info, IEnumerable<ZyrelMindmapPiece?> hanging)
    {
        var qed = map.GetNode(info.qedNodeId)!;
        if (qed.qedJumpToStage.StageInfo?.GetStoryEvent(qed.extra.qedTargetButterflyEventId) is { } source)
        {
            sourceEventStamp.SetType(StageEventStamp.StampType.ButterflyEffect, source.iconStyle);
            sourceEventStamp.SetIcon(source.info.icon);
            sourceEventStamp.SetGlow(source.IsButterflyEffect);
        }
        var cards = info.chainNodeIds;
        for (var i = 0; i < cards.Length; i++)
        {
            var piece = getPieceTemplate.Make<ZyrelMindmapPiece>(container.Object);
            piece.SetNode(map.GetNode(cards[i])!);
            piece.rectTransform.Anchored = new((i - (cards.Length - 1) / 2f) * PieceDistance, 0);
        }
        board.Size = board.Size with { X = Math.Max(board.Size.X, cards.Length * PieceDistance + 120) };
        foreach (var card in hanging)
        {
            if (card is null) continue;
            var shining = highlightLayer.AddCloneInstance(card.Object);
            highlightIndicatorTemplate?.Make(shining);
        }
    }

    public override void Popup()
    {
        ZyrelSoundManager.TriggerSound("eventfx_popup");
        Start(ShowForAWhile());
    }

    private IEnumerator ShowForAWhile()
    {
        Fade(isIn: true);
        yield return RoutineYields.WaitForSeconds(3);
        Fade(isIn: false);
        yield return RoutineYields.WaitForSeconds(1);
        Dismiss();
    }

    private void Fade(bool isIn)
    {
        bannerTweener.AnimateAlphaFade(FadeTime, isIn);
        highlightLayer.AnimateMaskFade(FadeTime, isIn);
    }
}
