namespace Zyrel;

/// <remarks>The way to other stages: of the other people, and before and after this one.</remarks>
public sealed partial class AddLayerContentStageInfo
{
    public int finalChapterStorylineID = 5;

    /// <summary>One button for each person, each with a stamp.</summary>
    public Rectangle rolesPanel;

    /// <summary>Whose buttons they are, in their order: "1,2,3".</summary>
    public string roleStorylineIds = "";

    /// <summary>What points at the person of this stage, in the same order.</summary>
    public Rectangle rolePointersPanel;

    private StoryGridRoleStamp[] roleStamps = [];
    private int[] availableStorylineIds = [];

    private int OwnStorylineID => stageIDPair.AliasIDP.storylineID;

    /// <summary>Goes to the newest stage of a storyline.</summary>
    public void OnClickRoleStoryline(int storylineID)
    {
        ZyrelSoundManager.TriggerSound("typewriter_select");
        var save = storylineID == finalChapterStorylineID
            ? ZData.Config.book.GetFinalChapterPageInfo()?.Content?.finalChapterInfo.designatedStages
                .Select(static stage => stage.StageSave).FirstOrDefault(static save => save is { IsAlreadyUnlocked: true })
            : ZData.Save.storylinesSave.GetStorylineSaveByID(storylineID, createIfNotFound: false)?.GetLastUnlockedStageSave();
        if (save is not null) InitWithStageIDPair(save.IDPair);
    }

    /// <summary>The person before or after; there is none before the first and after the last.</summary>
    public int? GetAdjacentStorylineID(bool next)
    {
        var place = Array.IndexOf(availableStorylineIds, OwnStorylineID);
        if (place < 0) return null;
        place += next ? 1 : -1;
        return place >= 0 && place < availableStorylineIds.Length ? availableStorylineIds[place] : null;
    }

    [Callable] public void GoToNextEntry() => GoTo(FindUnlockedIDP(stageIDPair, findNext: true));
    [Callable] public void GoToPrevEntry() => GoTo(FindUnlockedIDP(stageIDPair, findNext: false));

    private void GoTo(StageIDPair stage)
    {
        if (!stage.IsValid) return;
        ZyrelSoundManager.TriggerSound("stagecard_switch");
        InitWithStageIDPair(stage);
    }

    private static StageIDPair FindUnlockedIDP(StageIDPair stage, bool findNext) =>
        ZData.Config.book.GetStoryGridPageInfo(stage)?.FindUnlockedStageFromIDP(stage, findNext) ?? StageIDPair.Null;

    private void RefreshNavButtons()
    {
        flipPrevButton.Object.Active = FindUnlockedIDP(stageIDPair.AliasIDP, findNext: false).IsValid;
        flipNextButton.Object.Active = FindUnlockedIDP(stageIDPair.AliasIDP, findNext: true).IsValid;
    }

    private void InitStorylineRoles()
    {
        stageNumber.Initialize();
        var ids = roleStorylineIds.Split(',').Select(int.Parse).ToArray();
        roleStamps = new StoryGridRoleStamp[ids.Length];
        for (var i = 0; i < ids.Length; i++)
        {
            var (id, role) = (ids[i], rolesPanel.Object.Children[i]);
            roleStamps[i] = role.Get<StoryGridRoleStamp>()!;
            roleStamps[i].StorylineID = id;
            role.Get<Button>()!.OnClick.Add(() => OnClickRoleStoryline(id));
            role.Active = HasStages(id);
        }
        availableStorylineIds = [.. ids.Where(HasStages)];
        RefreshIcons();
    }

    private void RefreshIcons()
    {
        if (stageIDPair.IsValid) stageIcon.SetStageIDPair(stageIDPair);
        for (var i = 0; i < roleStamps.Length; i++)
        {
            var (isOwn, isShown) = (roleStamps[i].StorylineID == OwnStorylineID, HasStages(roleStamps[i].StorylineID));
            roleStamps[i].SetStyle(showStamp: isOwn && isShown, showIcon: isShown);
            rolePointersPanel.Object.Children[i].Active = isOwn;
        }
    }

    private static bool HasStages(int storylineID) => ZData.Save.storylinesSave.StorylineHasAnyUnlockedStage(storylineID);
}
