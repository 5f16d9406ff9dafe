namespace Zyrel;

/// <summary>The card of one stage: what is told about it, what happened there, and the way in.</summary>
public sealed partial class AddLayerContentStageInfo : AddLayerContentStage
{
    public Text stageTitleText;
    public Text stageTimeText;
    public Image stageScreenshot;
    public Text infoText;

    /// <summary>Below the events; says more about the one that the player looks at.</summary>
    public Text eventText;

    /// <summary>The part of the day, and whose stage it is.</summary>
    public StoryGridStamp stageIcon;
    public StoryGridRoleStamp stageNumber;

    /// <summary>Further texts lie beside the card, one above the other.</summary>
    public Rectangle extraInfoBoxContainer;
    public Template extraInfoBoxTemplate;
    public float extraInfoBoxYOffset;

    public Image stateBarImage;
    public CanvasGroup stateBarGroup;
    public Text statusText;
    public Image completeImage;
    public Image failedImage;
    public Image openImage;
    public StageCardProgress progress;

    private readonly AssetReceipt addrs = new();
    private Layer layer;
    private StageSummary? currentScreenshotSummary;
    private Sprite? currentStageshotRef;

    /// <summary>The stamp in the journal that the card was opened from, at which the book looks.</summary>
    [Runtime] public StoryGridStamp? RefStoryGridStamp { get; set; }

    public InfoBoxStacker extraInfoBoxStacker => field ??= new(extraInfoBoxTemplate, extraInfoBoxContainer, extraInfoBoxYOffset);

    public void InitWithStageIDPair(StageIDPair stage)
    {
        stageIDPair = stage;
        RefreshUIWithBackupSave();
        RefreshNavButtons();
        stageNumber.SetRoleIconByStage(stage.OriginalIDP);
        RefreshIcons();
        RefreshTabButton();
        RefreshInputTips();
    }

    /// <summary>The first text tells about the card, the others stand beside it.</summary>
    public void SetInfoText(params ReadOnlySpan<string> texts)
    {
        (currentTab == ContentTab.StageInfo ? infoText : eventText).Words = texts.IsEmpty ? "" : texts[0];
        extraInfoBoxStacker.SetInfoText(texts.Length > 1 ? texts[1..].ToArray() : null);
    }

    /// <summary>Says beside the card why the journal has opened it, once it is there.</summary>
    public void SayWhy(string? why)
    {
        if (why is null) return;
        if (canvasGroup.Interactable) Say();
        else SetPopupAnimationEndDelegate(Say);

        void Say() => SetInfoText(infoText.Words, why);
    }

    public override void OnClickEnterButton()
    {
        // The picture stays until the stage can be seen.
        addrs.Untrack(currentStageshotRef);
        base.OnClickEnterButton();
    }

    [Callable]
    public void OnClickClose()
    {
        if (canvasGroup.Interactable) Dismiss();
    }

    public override void OnPreLayerAttach()
    {
        layer = Get<Layer>()!;
        stageScreenshot.Color = new(0.5f, 0.5f, 0.5f);
        questEventGrid.SetShowEffectChainDelegate(OnClickShowEffect);
        InitStorylineRoles();
    }

    /// <summary>The journal goes out of focus later, when the card has come up.</summary>
    public override void OnPostLayerAttach()
    {
        WhileEnabled(() => ZyrelUI.OnInputMethodChange += RefreshInputControlButtonVisibility, () => ZyrelUI.OnInputMethodChange -= RefreshInputControlButtonVisibility);
        WhileEnabled(() => L10N.OnLocaleChanged += RefreshUI, () => L10N.OnLocaleChanged -= RefreshUI);
        RefreshInputControlButtonVisibility();
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        addrs.ReleaseAll();
    }

    private void RefreshInputControlButtonVisibility() => closeButton.Object.Active = !isShowingSlide && !ZyrelUI.IsController;

    protected override void RefreshUI() => ShowTab(IsContentTabAvailable(currentTab, GetDisplaySaveData()) ? currentTab : ContentTab.StageInfo);

    private void RefreshStageInfo(StageInfo_SaveData? save, bool refreshInfoText)
    {
        if (stageIDPair.StageInfo is not { } stage) return;
        var summary = save?.GetStageSummary() ?? stage.defaultSummary;
        var status = save?.stageStatus ?? StageSaveStatus.Default;
        (stageTitleText.Words, stageTimeText.Words) = (stage.stageName, stage.stageComment);
        ShowPicture(summary);
        statusText.Words = StageInfo.StatusTextOf(save);
        completeImage.Enabled = status == StageSaveStatus.Success;
        failedImage.Enabled = status == StageSaveStatus.Failed;
        openImage.Enabled = status == StageSaveStatus.Default;
        // What was done is never taken back, so it needs no before and after.
        progress.Show(stage, stageIDPair.StageSave);
        if (refreshInfoText) SetInfoText(summary.info);
    }

    private void ShowPicture(StageSummary? summary)
    {
        if (summary == currentScreenshotSummary) return;
        currentScreenshotSummary = summary;
        SetImageByStageSummary(stageScreenshot, summary);
    }

    private void SetImageByStageSummary(Image image, StageSummary? summary)
    {
        currentStageshotRef = summary?.stageInfoImageRef;
        // Whoever leafs on would see the last photo for a moment.
        if (image.Sprite is not null) addrs.LoadAssetSync(currentStageshotRef);
        addrs.LoadSpriteRef(currentStageshotRef, summary?.stageInfoImage, image);
    }
}
