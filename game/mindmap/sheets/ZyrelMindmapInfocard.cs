namespace Zyrel;

/// <summary>Tells what a card of the map says, and which question or answer hangs on it.</summary>
public sealed partial class ZyrelMindmapInfocard : Component
{
    public CanvasGroup canvasGroup;
    public Text infoText;
    public Text typeText;

    /// <summary>Where a card that lies on its face can be turned up.</summary>
    public Image stageShotImage;
    public ZyrelMindmapPiece mainPiece;

    /// <summary>A slip with the question or answer that hangs on the card, or else with the hour that it speaks of.</summary>
    public Rectangle extraInfoBar;
    public Text extraInfoText;
    public Rectangle subPieceGroup;
    public ZyrelMindmapPiece subPiece;
    public Rectangle stageGroup;
    public StoryGridRoleStamp extraRoleStamp;

    public string labelQuest = "";
    public string labelStoryEvent = "";
    public string labelInfer = "";
    public string labelUnrevealed = "";
    public string labelQED = "";
    public string labelTip = "";
    public string labelEventFromStage = "";
    public string labelQEDInfoFormat = "";
    public string labelQEDChaosFormat = "";

    [Runtime] public bool IsChaosStyle { get; set; }

    public void SetInfo(ZyrelMindNode node, ZyrelMindNode? subNode)
    {
        SetPiece(mainPiece, node);
        stageShotImage.Object.Active = false;
        infoText.Alignment = node.IsStartNode ? Anchor.Center : Anchor.Left;
        // A language may have no words around a conclusion.
        var frame = node.IsQED ? L10N.Localize(IsChaosStyle ? labelQEDChaosFormat : labelQEDInfoFormat, inScene: false) : "";
        infoText.Words = frame.Length > 0 ? string.Format(frame, L10N.Localize(node.info, inScene: false)) : node.info;
        typeText.Words = GetTypeName(node.type);
        if (subNode is not null) SetSubNode(subNode);
        else SetExtraTextFromStage(node.IsStartNode || node.IsQED && !IsChaosStyle ? node.qedJumpToStage : StageIDPair.Null);
    }

    /// <summary>A card that is still to be found out. The picture says where.</summary>
    public void SetUnrevealed(ZyrelMindNode node)
    {
        SetPiece(mainPiece, node);
        mainPiece.SetFlipped(true);
        infoText.Words = "";
        typeText.Words = labelUnrevealed;
        var stage = node.InferUnlockerStage();
        stageShotImage.Sprite = stage.StageInfo?.defaultSummary.stageInfoImageRef;
        stageShotImage.Object.Active = stageShotImage.Sprite is not null;
        SetExtraTextFromStage(stage);
    }

    /// <summary>Lights the question or answer up: there is something that it would go with.</summary>
    public void SetKeyLockMatch(bool match) => subPiece.SetBlueGlow(match);

    public string GetTypeName(ZyrelMindNodeType type) => type switch
    {
        ZyrelMindNodeType.Start => labelQuest,
        ZyrelMindNodeType.Tip => labelTip,
        ZyrelMindNodeType.Infer => labelInfer,
        ZyrelMindNodeType.QED => labelQED,
        _ => labelStoryEvent,
    };

    private void SetSubNode(ZyrelMindNode node)
    {
        ShowExtra(isStage: false);
        SetPiece(subPiece, node);
        extraInfoText.Words = node.info;
    }

    private void SetExtraTextFromStage(StageIDPair stage)
    {
        var line = L10N.Localize(labelEventFromStage, inScene: false);
        if (stage.AliasIDP.IsNull || line == "")
        {
            extraInfoBar.Object.Active = false;
            return;
        }
        ShowExtra(isStage: true);
        // Whichever of its names the author uses, the number is the one printed for it.
        stage = stage.OriginalIDP;
        extraRoleStamp.SetRoleIconByStage(stage);
        var storyline = ZData.Config.locationConfig.GetStoryline(stage.AliasIDP.storylineID);
        extraInfoText.Words = string.Format(line, L10N.Localize(storyline?.displayName ?? "", inScene: false), stage.DisplayAlias.localStageID);
    }

    private void ShowExtra(bool isStage)
    {
        extraInfoBar.Object.Active = true;
        stageGroup.Object.Active = isStage;
        subPieceGroup.Object.Active = !isStage;
    }

    private void SetPiece(ZyrelMindmapPiece piece, ZyrelMindNode node)
    {
        piece.SetNode(node, IsChaosStyle);
        piece.SetBlueGlow(false);
    }
}
