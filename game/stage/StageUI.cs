namespace Zyrel;

/// <summary>What stands at the edges of the picture while a stage is played: who is played, tips, tasks, and what is carried.</summary>
public sealed partial class StageUI : Component
{
    private CanvasGroup canvasGroup;
    private ZyrelUINaviGroup navi;

    /// <summary>Who is played, and the time of day beside it.</summary>
    public Image roleIconImage;
    public Image daypartImage;

    public ZyrelInventoryBar inventoryBar;
    public TutorialNoteContainer tutorialNoteContainer;
    public TaskNoteContainer taskNoteContainer;

    [Runtime] public bool IsStageHUDShown { get; private set; } = true;

    /// <summary>Whether keys and pads are free for the scene, since no screen has them.</summary>
    public bool IsNaviGroupActive => navi is { IsActiveGroup: true };

    public void InitWithCurrentStageData()
    {
        var stage = ZData.Runtime.CurrentStageInfo;
        SetDaypart(stage?.daypart);
        if (stage is null) return;
        SetRoleIcon(ZData.Runtime.stageSession.RoleName);
        SetTutorialDisplayWithStageInfo(stage);
    }

    public void SetDaypart(string? daypartKey)
    {
        daypartImage.Sprite = daypartKey is null ? null : ZData.Config.locationConfig.GetDaypart(daypartKey)?.icon;
        daypartImage.Enabled = daypartImage.Sprite is not null;
    }

    public void SetRoleIcon(string? roleIconKey)
    {
        var icon = roleIconKey is null ? null : ZData.Config.roleIconConfig.GetInfo(roleIconKey)?.icon;
        if (icon is not null) roleIconImage.Sprite = icon;
        roleIconImage.Enabled = icon is not null;
        daypartImage.Enabled = icon is not null && daypartImage.Sprite is not null;
    }

    protected override void OnCreate()
    {
        canvasGroup = Object.GetOrAdd<CanvasGroup>();
        navi = Object.Add<ZyrelUINaviGroup>(group => (group.key, group.activateOnEnable) = ("StageUI", true));
        ListenToStory();
    }

    protected override void OnStart()
    {
        InitWithCurrentStageData();
        RefreshInputTips();
        RefreshFastForwardIndicator();
        // A stage that begins with a cutscene begins without the HUD.
        if (Scenes.Find<SceneSettings>() is { BeginsWithCutscene: true })
            AnimateSlideStageHUD(false, animate: false, includeRewriteUI: true, includeInvBar: true);
    }

    private void SetTutorialDisplayWithStageInfo(StageInfo stage)
    {
        tutorialNoteContainer.Clear();
        if (stage.GetAssociatedTutorialGroup() is not { } group) return;
        foreach (var id in ZData.Save.tutorialSave.GetTutorialGroupSaveByGroupID(group.groupID, createIfNotFound: false)?.unlockedNoteIDs ?? [])
            if (group.GetNote(id) is { } note) tutorialNoteContainer.AddNote(note, isNew: false);
    }
}
