namespace Zyrel;

/// <summary>One player's game, as a save slot holds it.</summary>
/// <remarks>The fields of all saved records, their names and their order are the file format.</remarks>
public sealed partial class ZyrelSaveData
{
    public SaveMetaData metaData;
    public StageStorylinesSaveData storylinesSave = new();
    public StoryGadgetSaveData storyGadgetSave = new();
    public GeographyNoteSaveData geographyNoteSave = new();
    public TutorialSaveData tutorialSave = new();
    public UIGuideSaveData uiGuideSave = new();
    public ZyrelGlobalVarSaveData globalVarSave = new();
    public ZyrelDraftSaveData draftSave = new();
    public ZyrelReasonSaveData reasonSave = new();
    public StoryTimelineSaveData timelineSave = new();
    public ZyrelCurrencySaveData currencySave = new();
    public ZyrelMindMapSaveData mindmapSave = new();
    public ZyrelMinigameSaveData minigameSave = new();
    public ZyrelMemoriesSaveData memoriesSave = new();
    public ZyrelAchievementSaveData achievementSave = new();
}
