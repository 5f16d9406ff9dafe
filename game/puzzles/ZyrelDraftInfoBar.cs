namespace Zyrel;

/// <summary>Says in one line which stage something is about: whose, when, where, and what the quest there is.</summary>
public sealed partial class ZyrelDraftInfoBar : Component
{
    private readonly RoutineStub popupRoutine = new();
    private bool popupFlag;

    /// <summary>Covers the bar where it can be chosen.</summary>
    public Button? buttonBoard;
    public Image? iconStoryline;
    public Text? stageNumberText;
    public Image? iconLocation;
    public Image? iconDaypart;
    public Image iconQuest;
    public Image iconQuestComplete;
    public Image iconQuestFailed;
    public Text questInfoText;
    public Text? stageNameText;

    /// <summary>What there is to think about the stage, where that is asked.</summary>
    public Text? questionText;
    public Image? iconNew;

    /// <summary>Marks the stage that is being played.</summary>
    public Rectangle? currentStageLabelTip;

    [Runtime] public ZyrelVoidDelegate? clickDelegate { get; set; }
    public Rectangle rectTransform => Object.Rect!;
    private CanvasGroup? canvasGroup => field ??= Get<CanvasGroup>();

    public void SetClickDelegate(ZyrelVoidDelegate? callback) => clickDelegate = callback;

    /// <summary>Puts the question itself first. The tick beside it says that it is thought through, not how the quest stands.</summary>
    public void SetInfoBar(IThinkingTopic topic)
    {
        SetInfoBar(topic.RefStage);
        questionText?.Words = topic.Question;
        iconNew?.Object.Active = topic.IsNew;
        iconQuestComplete.Enabled = topic.IsThoughtThrough;
        iconQuest.Enabled = !topic.IsThoughtThrough;
        iconQuestFailed.Enabled = false;
        if (topic.HasAnswer && !topic.IsThoughtThrough)
            questInfoText.Words = string.Format(L10N.Localize("$<UI-Thoughts-More>", inScene: false), L10N.Localize(questInfoText.Words, inScene: false));
    }

    public void SetInfoBar(StageIDPair idp)
    {
        var stage = idp.AliasIDP;
        if (stage.StageInfo is not { } info) return;
        var places = ZData.Config.locationConfig;
        SetPicture(iconStoryline, places.GetStorylineIcon(stage.storylineID));
        SetPicture(iconLocation, places.GetLocation(info.location)?.smallIcon);
        SetPicture(iconDaypart, places.GetDaypartIcon(info.daypart));
        stageNumberText?.Words = $"{idp.DisplayAlias.localStageID}";
        stageNameText?.Words = info.stageName;

        var standing = stage.StageSave?.eventSave.GetDecisiveQuestEvent();
        iconQuestComplete.Enabled = standing is { IsSuccess: true };
        iconQuestFailed.Enabled = standing is { IsFail: true };
        iconQuest.Enabled = standing is { IsStart: true };
        questInfoText.Words = info.questChain.GetStartEvent()?.ExtraText ?? "";
    }

    public void SetCurrentStageTip(bool isCurrentStage) => currentStageLabelTip?.Object.Active = isCurrentStage;

    public void Popup(bool popup, bool animate)
    {
        if (animate && popupFlag == popup) return;
        popupFlag = popup;
        canvasGroup?.Alpha = popup || animate ? 1 : 0;
        if (animate) popupRoutine.Start(ZyrelCommonPopupTweener.TweenPopupRoutine(rectTransform, popup, () => canvasGroup?.Alpha = popupFlag ? 1 : 0), this);
    }

    protected override void OnCreate() => buttonBoard?.OnClick.Add(() => clickDelegate?.Invoke());

    private static void SetPicture(Image? image, Sprite? sprite)
    {
        image?.Sprite = sprite;
        image?.Enabled = sprite is not null;
    }
}
