namespace Zyrel;

public sealed class ZyrelAchievementInfo
{
    private static readonly string[] SpecialNpcCheckGVars = ["Kindness_1", "Kindness_2", "Kindness_3", "Kindness_4", "Kindness_5"];

    [Id] public string name = "";
    public ZyrelAchievementType type;

    /// <summary>What a store calls it.</summary>
    public string syncKey = "";

    /// <summary>How many, or which group; -1 for all.</summary>
    public int intParam;

    /// <summary>Whether the player has done what it takes.</summary>
    public bool Evaluate() => type switch
    {
        ZyrelAchievementType.QuestComplete => IsReached(
            ZData.Save.storylinesSave.storylinesSave.Sum(static storyline => storyline.stageSave.Count(static stage => stage.IsQuestComplete(anyComplete: false))),
            ZData.Config.storylines.storylines.Sum(static storyline => storyline.stages.Count(static stage => stage.questChain.HasQuest))),
        ZyrelAchievementType.MindmapComplete => IsReached(
            ZData.Save.mindmapSave.maps.Count(static map => map.IsMindmapFinished()), ZData.Config.mindmapConfig.maps.Count),
        ZyrelAchievementType.MemoriesGroup => HasMemories(),
        ZyrelAchievementType.GeoNote => IsReached(
            ZData.Save.geographyNoteSave.geographyNotesSave.Count(static note => note.IsCollected), ZData.Config.geographyNoteConfig.geographyNotes.Length),
        ZyrelAchievementType.Platinum => ZData.Config.achievementConfig.achievements.TrueForAll(
            static other => other.type == ZyrelAchievementType.Platinum || ZData.Save.achievementSave.IsCollected(other.name)),
        ZyrelAchievementType.AllSpecialNpcs => Array.TrueForAll(SpecialNpcCheckGVars, ZyrelGlobalVarAccess.CheckGVar),
        _ => false,
    };

    private bool IsReached(int count, int all) => count >= (intParam == -1 ? all : intParam);

    private bool HasMemories()
    {
        var (all, found) = (ZData.Config.memoriesConfig, ZData.Save.memoriesSave);
        return intParam switch
        {
            -1 => found.memoriesSave.Count(static row => row.IsUnlocked) == all.memories.Count,
            0 => found.memoriesSave.Exists(static row => row.IsUnlocked),
            _ => all.GetGroupEnumerator(intParam).All(memory => found.IsCollected(memory.id)),
        };
    }
}

public enum ZyrelAchievementType { ManualSet, QuestComplete, MindmapComplete, MemoriesGroup, GeoNote, Platinum, AllSpecialNpcs }
