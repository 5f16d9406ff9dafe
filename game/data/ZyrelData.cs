namespace Zyrel;

/// <summary>Where all that authors decide begins.</summary>
[Config(ZyrelDataManager.assetRootName)]
public sealed class ZyrelAssetRoot
{
    public ZyrelData zyrelDataAsset;
}

/// <summary>Everything that authors decide, by whom it concerns. Read-only while the game runs.</summary>
public sealed class ZyrelData
{
    public ZyrelBookConfig book;
    public StageStorylinesConfig storylines;
    public StoryGadgetConfig storyGadgetConfig;
    public GeographyNoteConfig geographyNoteConfig;
    public TutorialConfig tutorialConfig;
    public NonStageSceneConfig nonStageSceneConfig;
    public UIGuideConfig uiGuideConfig;
    public ZyrelGlobalVarConfig globalVarConfig;
    public ZyrelSoundConfig soundConfig;
    public ZyrelConditionConfig conditionConfig;
    public ZyrelRoleIconConfig roleIconConfig;
    public ZyrelLocationConfig locationConfig;
    public StoryTimelineConfig timelineConfig;
    public ZyrelDraftConfig draftConfig;
    public ZyrelReasonConfig reasonConfig;
    public ItemDetailPageConfig itemDetailPageConfig;
    public ZyrelCurrencyConfig currencyConfig;
    public ZyrelLocalizationConfig localizationConfig;
    public FootstepConfig footstepConfig;
    public ButtonIconConfig buttonIconConfig;
    public ZyrelMindmapConfig mindmapConfig;
    public ZyrelMinigameConfig minigameConfig;
    public ZyrelMemoriesConfig memoriesConfig;
    public ZyrelCrewBBSConfig bbsConfig;
    public ZyrelAchievementConfig achievementConfig;
}
