namespace Zyrel;

/// <summary>What there is to think about the chosen quest. The board opens over the quests.</summary>
public sealed partial class QuestCenterUI
{
    private SceneObject? mindmapUIInstance;

    public Button btnMindmap;
    public Image newmarkMindmap;
    public Template? mindmapUITemplate;

    /// <summary>The player has thought of something that would be lost.</summary>
    public bool HasUnsavedChanges => Board is { HasUnsavedChanges: true };

    private IMindmapScreen? Board => mindmapUIInstance?.GetBelow<IMindmapScreen>(withInactive: true);

    public void OnClickMindmap()
    {
        if (!canvasGroup.Interactable || ZData.Config.mindmapConfig.Get(stageIdp) is not { } map || !map.IsRevealed()) return;
        if (mindmapUIInstance is null) MakeBoard();
        if (Board is not { } board) return;
        mindmapUIInstance!.Active = true;
        board.InitWithMap(ZData.Save.mindmapSave.Get(map.id, autoCreate: true)!);
        board.AnimatePopup(popup: true, null);
        ZyrelUnreadHelper.MarkMindmapAsRead(map.id);
        RefreshNewMarks();
    }

    private void MakeBoard()
    {
        mindmapUIInstance = mindmapUITemplate?.Make(Object);
        if (Board is not { } board) return;
        board.Init();
        (board.closeDelegate, board.qedJumpDelegate) = (CloseMindmap, OnMapQEDJump);
    }

    private void CloseMindmap() => Board!.AnimatePopup(popup: false, () => mindmapUIInstance!.Active = false);

    /// <summary>From the journal the hour is one page away; from a stage the way there leads over the desk.</summary>
    private void OnMapQEDJump(StageIDPair stage)
    {
        if (ZyrelRuntimeData.IsMainScene)
        {
            CloseMindmap();
            Dismiss();
            UINavigator.ShowStageInfoLayer(stage, null);
            return;
        }
        ZData.Runtime.SetStageSaveCopyBeforeEnter(stage);
        ZyrelDataManager.Instance.LoadMainScene(forceReload: false);
    }

    private void RefreshNewMarks()
    {
        for (var i = 0; i < stages.Count; i++) stages[i].SetMarkNew(ZyrelUnreadHelper.HasUnreadMindmapData(candidateIdps[i]));
        newmarkMindmap.Enabled = ZyrelUnreadHelper.HasUnreadMindmapData(stageIdp);
    }
}
