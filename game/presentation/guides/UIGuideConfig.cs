namespace Zyrel;

/// <summary>Guides that explain a screen step by step, each shown once.</summary>
[Config("guides")]
public sealed class UIGuideConfig
{
    public int rewriteSuccessGuideGroup = 309;
    public int minigameRewriteEndGuideGroup;
    public int runOutOfPenGuideGroup;
    public int currencyDropGuideGroup;
    public int geoNoteRevealGuideGroup;
    public int firstBookCoverOpenedGuideGroup;
    public int firstMemoryRunnerGetGuideGroup;
    public List<UIGuideGroup> guideGroups = [];

    /// <summary>Says what money is for, as soon as there is anything to be had for it.</summary>
    public void TryTriggerFirstDropGuideGroup()
    {
        if (ZyrelGlobalVarAccess.IsDraftEnabled) UIGuideLayer.TriggerGuide(currencyDropGuideGroup, triggerOnlyOnce: true);
    }

    public void TryTriggerFirstGeoNoteGuideGroup() => UIGuideLayer.TriggerGuide(geoNoteRevealGuideGroup, triggerOnlyOnce: true);
    public void TryTriggerRewriteSuccessGuide() => UIGuideLayer.TriggerGuide(rewriteSuccessGuideGroup, triggerOnlyOnce: true);
    public void TryTriggerMinigameRewriteEndGuide() => UIGuideLayer.TriggerGuide(minigameRewriteEndGuideGroup, triggerOnlyOnce: true);
    public void TryTriggerRunOutOfPenGuide() => UIGuideLayer.TriggerGuide(runOutOfPenGuideGroup, triggerOnlyOnce: true);
    public void TryTriggerFirstBookCoverOpenedGuide() => UIGuideLayer.TriggerGuide(firstBookCoverOpenedGuideGroup, triggerOnlyOnce: true);
    public void TryTriggerFirstMemoryRunnerGetGuide() => UIGuideLayer.TriggerGuide(firstMemoryRunnerGetGuideGroup, triggerOnlyOnce: true);

    public UIGuideGroup? GetGuideGroup(int id) => guideGroups.Find(group => group.guideGroupID == id);
}

public sealed class UIGuideGroup
{
    [Id] public int guideGroupID;
    public string guideGroupComment = "";
    public List<UIGuideStep> steps = [];
}
