using System.Text.Json.Serialization;

namespace Zyrel;

/// <summary>One player's game, as a save slot holds it.</summary>
/// <remarks>The fields of all saved records, their names and their order are the file format.</remarks>
public sealed class ZyrelSaveData
{
    /// <summary>Every save has it; what lacks it is damaged.</summary>
    [JsonRequired] public SaveMetaData metaData;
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

    /// <summary>The game to go on with, stamped with this build's version: a new one where this is too old.</summary>
    public ZyrelSaveData HandleVersion()
    {
        Log.Info($"AppVer.{ZyrelDefine.AppVersion} SaveVer.{metaData.version}");
        var save = this;
        if (IsOutdated)
        {
            Log.Info("SaveVersion < AppVersion");
            save = ResetSave();
        }
        save.metaData.RefreshVersion();
        return save;
    }

    /// <summary>A new game in place of this one, saved at the same time.</summary>
    public ZyrelSaveData ResetSave()
    {
        Log.Warning("Reset current save file since file version is incompatible.");
        metaData.SetLastUnlockedStage(StageIDPair.Null);
        return new() { metaData = metaData };
    }
}
