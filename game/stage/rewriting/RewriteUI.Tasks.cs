namespace Zyrel;

/// <remarks>For whom something is put into the past.</remarks>
public sealed partial class RewriteUI
{
    private StageIDPair[] targetStageCandidates = [];
    private StageIDPair targetStage;
    private RewriteTaskPicker? taskPickerInstance;

    public Button switchTaskButton;
    public Text taskInfoText;

    /// <summary>Whose quest it is.</summary>
    public Image taskRoleImage;
    public Template taskPickerTemplate;
    public Template? taskPickerTemplateZoomed;

    /// <summary>Said when nobody needs anything.</summary>
    public string noRewritableTipString = "";

    public bool IsTaskPickerShown => taskPickerInstance.Alive() is { IsActive: true };

    /// <summary>The quest whose failures say nothing about thinking.</summary>
    private bool isTargetStageFreeToRewrite => targetStage.Equals(ZData.Config.currencyConfig.freeRewriteQuestStage);

    private void SetTargetStage(StageIDPair stage) => targetStage = stage;

    private void OnClickSwitchTask()
    {
        ZyrelSoundManager.TriggerSound("typewriter_select");
        // Whoever has just begun to hold something can still reach the key.
        SetLongPressTargetHotspot(null);
        ToggleTaskPicker(true);
    }

    private void ToggleTaskPicker(bool show)
    {
        if (!show && !IsTaskPickerShown) return;
        ShowBars(!show && IsUIExpanded, animate: true);
        AnimateToggleButtonSlide(!show);
        if (taskPickerInstance.Alive() is not { } picker)
        {
            picker = taskPickerInstance = ZyrelUI.Choose(taskPickerTemplate, taskPickerTemplateZoomed).Make<RewriteTaskPicker>();
            (picker.selectStageDelegate, picker.closeDelegate) = (OnSelectTargetStage, OnCloseTaskPicker);
        }
        if (show)
        {
            picker.Object.Active = true;
            picker.InitWithStageCandidates(targetStageCandidates);
            picker.AnimatePopup(true, null);
        }
        else picker.AnimatePopup(false, () => picker.Object.Active = false);
    }

    private void OnSelectTargetStage(StageIDPair stage)
    {
        SetTargetStage(stage);
        RefreshUI();
        if (isRewriteGuideMode) ShowToggleButton(false);
    }

    /// <summary>Whoever needs nobody to be helped has nothing to do here.</summary>
    private void OnCloseTaskPicker()
    {
        if (targetStage.IsNull) SetUIMode(UIMode.Minimized, animate: true);
        else ToggleTaskPicker(false);
    }

    /// <summary>A strip on its way out stays as it is.</summary>
    private void RefreshTaskBar()
    {
        if (targetStage.IsNull) return;
        taskInfoText.Words = L10N.Localize(targetStage.StageInfo?.questChain.GetStartEvent()?.ExtraText ?? "", inScene: false);
        taskRoleImage.Sprite = ZData.Config.locationConfig.GetStorylineIcon(targetStage);
        taskRoleImage.Enabled = taskRoleImage.Sprite is not null;
        switchTaskButton.Object.Active = targetStageCandidates.Length > 1;
    }
}
