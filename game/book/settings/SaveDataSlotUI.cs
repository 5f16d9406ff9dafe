namespace Zyrel;

/// <summary>One of the player's journals, or a blank one.</summary>
public sealed class SaveDataSlotUI : Component
{
    public Button slotButton;
    public Button deleteButton;

    /// <summary>Marks the journal that is open.</summary>
    public Image currentIndicator;

    /// <summary>What is only there in a journal that somebody writes in, and what only in a blank one.</summary>
    public SceneObject written;
    public SceneObject emptyInfo;

    /// <summary>When it was last written in.</summary>
    public Text slotInfo;

    /// <summary>How far the story has come.</summary>
    public Image roleIcon;
    public Text stageName;
    public Text stageNumber;
    public Image stageshot;

    public void SetDelegates(Action onClickSlot, Action onClickDelete)
    {
        slotButton.OnClick.Set(onClickSlot);
        deleteButton.OnClick.Set(onClickDelete);
    }

    public void SetInfo(bool hasData, string infoText, bool isCurrentSlot, StageIDPair stage)
    {
        currentIndicator.Enabled = isCurrentSlot;
        written.Active = deleteButton.Object.Active = hasData;
        emptyInfo.Active = !hasData;
        slotInfo.Words = infoText;
        if (!hasData) return;
        // Nothing was unlocked yet, or only what the story no longer has.
        if (!stage.IsValid) stage = StageIDPair.Prologue;
        var info = stage.StageInfo;
        roleIcon.Sprite = ZData.Config.locationConfig.GetStorylineIcon(stage.AliasIDP);
        stageNumber.Words = stage.storylineID == 0 ? "0" : $"{stage.DisplayAlias.localStageID}";
        stageName.Words = info?.stageName ?? "";
        stageshot.Sprite = info?.defaultSummary.stageInfoImageRef;
        stageshot.Enabled = AssetReceipt.CheckValidAsset(stageshot.Sprite);
    }
}
