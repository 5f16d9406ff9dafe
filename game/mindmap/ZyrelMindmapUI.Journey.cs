namespace Zyrel;

/// <summary>A conclusion leads to the hour in which it can be used.</summary>
public sealed partial class ZyrelMindmapUI
{
    public string qedJumpPromptText = "";

    /// <summary>The same question about a conclusion that has come true already.</summary>
    public string qedJumpAgainText = "";

    /// <summary>The same question about one that asks for no room.</summary>
    public string qedJumpAboutText = "";

    /// <summary>The same question where the answer gives something up.</summary>
    public string qedJumpFromStageText = "";
    public string qedIsAsleep = "";

    /// <summary>Nobody knows yet how something is put into an hour that is over.</summary>
    public string qedHasNoRoom = "";
    public string qedIsCurrentStage = "";
    public string chaosJumpText = "";

    private void OnQEDJump(int id)
    {
        if (refMap.GetNode(id) is not { } node) return;
        var stage = node.qedJumpToStage;
        var refusal = refMap.isChaosMode ? chaosJumpText
            : stage.StageSave is not { IsAvailable: true } ? qedIsAsleep
            : stage.Equals(ZData.Runtime.CurrentStage) ? qedIsCurrentStage
            : !ZyrelGlobalVarAccess.IsRewriteEnabled && node.AsksForChange && !stage.StageSave.IsNotFinished ? qedHasNoRoom : null;
        if (refusal is not null)
        {
            UINavigator.ShowBannerModalPopup_Text(refusal);
            return;
        }
        ZyrelSoundManager.TriggerSound("typewriter_select");
        var isAtDesk = ZyrelRuntimeData.IsMainScene;
        var question = !isAtDesk ? qedJumpFromStageText : !node.AsksForChange ? qedJumpAboutText : node.IsQEDButterflyEffectEventTriggered() ? qedJumpAgainText : qedJumpPromptText;
        UINavigator.ShowTopConfirm(question, () => GoTo(stage), static () => { }, xl: false, textCenter: true, costsNothing: isAtDesk);
    }

    /// <summary>From the journal the hour is one page away; from a stage the way there leads over the desk.</summary>
    private void GoTo(StageIDPair stage)
    {
        ZyrelSoundManager.TriggerSound("typewriter_rewind");
        // An hour that only waits to be woken has been, by this.
        stage.StageSave?.MarkAsRead_Unlock();
        HasUnsavedChanges = true;
        this.SaveChanges();
        if (UINavigator.GetPageLoaderInstance() is { } journal)
        {
            entrance.Animate(isComing: false, () =>
            {
                journal.DetachAddLayers();
                var stamp = journal.TryGetCurrentStoryGridPage()?.GetStamp(stage);
                stamp?.RefreshUI();
                UINavigator.ShowStageInfoLayer(stage, stamp);
            });
            return;
        }
        ZData.Runtime.SetStageSaveCopyBeforeEnter(stage);
        ZData.Runtime.hasAskedForHour = true;
        if (PageLoader.Book.GetStoryGridPageInfo(stage) is { } page) ZData.Runtime.mainPageIndex = page._builtIndex;
        ZyrelDataManager.Instance.LoadMainScene(forceReload: false);
    }
}
