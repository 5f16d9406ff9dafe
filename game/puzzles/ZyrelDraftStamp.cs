namespace Zyrel;

/// <summary>A page that stands for something told or thought: whose hour it is about, and whether it has an end.</summary>
public sealed class ZyrelDraftStamp : HoverableUI
{
    /// <summary>In place of all else, an empty page for what is to come.</summary>
    public Image iconNew;
    public Image board;
    public Image iconRole;
    public Rectangle stateBoard;
    public Image endMark;
    public Image tempMark;
    public Image focusMark;
    public Image? checkMark;
    public Button button;

    /// <summary>Its place among the others.</summary>
    [Runtime] public int ID { get; set; }
    [Runtime] public ZyrelVoidDelegate? clickDelegate { get; set; }

    public void SetState(bool isEnd, bool isTemp, bool isCreateNew)
    {
        iconNew.Object.Active = isCreateNew;
        stateBoard.Object.Active = board.Enabled = iconRole.Enabled = !isCreateNew;
        (endMark.Enabled, tempMark.Enabled) = (isEnd, isTemp);
        SetFocus(false);
    }

    public void SetFocus(bool isFocus)
    {
        focusMark.Enabled = isFocus;
        checkMark?.Enabled = isFocus;
        if (isFocus) ZyrelSoundManager.TriggerSound("event_focus");
    }

    public void InitWithDraftSave(DraftSave? save) => Init(save?.isEnd, save?.Topic);
    public void InitWithReasonSave(ReasonSave? save) => Init(save?.isEnd, save is null ? null : ZData.Config.reasonConfig.GetTopic(save.topicID));

    protected override void OnCreate()
    {
        base.OnCreate();
        Initialize();
        button.OnClick.Add(() => clickDelegate?.Invoke());
    }

    private void Init(bool? isEnd, IThinkingTopic? topic)
    {
        SetState(isEnd == true, isEnd == false, isEnd is null);
        if (topic is not null) iconRole.Sprite = ZData.Config.locationConfig.GetStoryline(topic.RefStage.storylineID)?.draftStamp;
    }
}
