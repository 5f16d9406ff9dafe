namespace Zyrel;

/// <summary>What the journal needs to show the storylines side by side.</summary>
public sealed partial class StageStorylinesConfig
{
    public int ConvertStorylineIDToRoleIndex(int storylineID) => Array.IndexOf(storylineIdsInDisplayOrder, storylineID);
    public int ConvertRoleIndexToStorylineID(int roleIndex) => storylineIdsInDisplayOrder[roleIndex];

    public int GetMaxColumnInGrid() => EnumerateStages().Select(static stage => stage.columnInGrid).Append(0).Max();

    /// <summary>What the role of a storyline has to say at the moment; null before its first stage is open.</summary>
    public string? GetRoleNarrationByStorylineID(int storylineID)
    {
        if (specialRoleNarrations.Find(row => row.storylineID == storylineID)?.GetSpecialNarration() is { Length: > 0 } special) return special;
        return ZData.Save.storylinesSave.GetStorylineSaveByID(storylineID, createIfNotFound: false)?.GetLastUnlockedStageSave()?.GetRoleNarration();
    }

    /// <summary>A storyline whose role goes on telling in the final chapter.</summary>
    public sealed class SpecialRoleNarrationInfo
    {
        [Id] public int storylineID;

        /// <summary>In the order of the story.</summary>
        public List<StageIDPair> finalChapterStages = [];
        public string roleNarrationGameClear = "";

        public string? GetSpecialNarration()
        {
            if (ZyrelGlobalVarAccess.IsGameClear) return L10N.Localize(roleNarrationGameClear, inScene: false);
            return finalChapterStages.Select(stage => stage.StageSave).LastOrDefault(save => save is { IsAlreadyUnlocked: true })?.GetRoleNarration();
        }
    }
}
