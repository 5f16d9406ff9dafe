namespace Zyrel;

/// <summary>One player's game, as a save slot holds it.</summary>
/// <remarks>The fields of all saved records, their names and their order are the file format.</remarks>
public sealed class ZyrelSaveData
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

    /// <summary>Whether an older build wrote this, in a form that is no longer understood.</summary>
    internal bool IsOutdated => new ZyrelVersion(metaData.version).CompareTo(new(ZyrelDefine.AppVersion), compareType: true) < 0;

    /// <summary>Begins anew where a save is too old, and stamps it with this build's version.</summary>
    public void HandleVersion()
    {
        Log.Info($"AppVer.{ZyrelDefine.AppVersion} SaveVer.{metaData.version}");
        if (IsOutdated)
        {
            Log.Info("SaveVersion < AppVersion");
            ResetSave();
        }
        metaData.RefreshVersion();
    }

    public void ResetSave()
    {
        Log.Warning("Reset current save file since file version is incompatible.");
        metaData.SetLastUnlockedStage(StageIDPair.Null);
        storylinesSave = new();
        storyGadgetSave = new();
        geographyNoteSave = new();
        tutorialSave = new();
        uiGuideSave = new();
        globalVarSave = new();
        draftSave = new();
        reasonSave = new();
        timelineSave = new();
        currencySave = new();
        mindmapSave = new();
        minigameSave = new();
        memoriesSave = new();
        achievementSave = new();
    }
}
