namespace Zyrel;

public sealed partial class ZyrelDataManager
{
    /// <summary>Looks for numbers that were given twice: of two such rows nobody would ever find the second.</summary>
    public bool ValidateConfigData()
    {
        var isSound = ValidateUniqueID("GeoNote", ConfigData.geographyNoteConfig.geographyNotes, note => note.geographyID)
            & ValidateUniqueID("StoryGadget", ConfigData.storyGadgetConfig.storyGadgets, gadget => gadget.storyGadgetID)
            & ValidateUniqueID("TutorialGroup", ConfigData.tutorialConfig.tutorialGroups, group => group.groupID)
            & ValidateUniqueID("Storyline", ConfigData.storylines.storylines, storyline => storyline.storylineID);
        foreach (var group in ConfigData.tutorialConfig.tutorialGroups)
            isSound &= ValidateUniqueID($"TutorialGroup#{group.groupID}:TutorialNote", group.notes, note => note.localID);
        foreach (var storyline in ConfigData.storylines.storylines)
        {
            var place = $"Storyline#{storyline.storylineID}:Stage";
            isSound &= ValidateUniqueID(place, storyline.stages, stage => stage.localStageID);
            foreach (var stage in storyline.stages)
                isSound &= ValidateUniqueID($"{place}{stage.localStageID}:Task", stage.tasks, task => task.localTaskID)
                    & ValidateUniqueID($"{place}{stage.localStageID}:Clue", stage.clues, clue => clue.localClueID)
                    & ValidateUniqueID($"{place}{stage.localStageID}:Checkpoint", stage.checkpoints, checkpoint => checkpoint.localCheckpointID);
        }
        if (isSound) Log.Info("Zyrel Data Asset Validation Success.");
        else Log.Error("Zyrel Data Asset Validation Failed.");
        return isSound;
    }

    private static bool ValidateUniqueID<T>(string place, IEnumerable<T> rows, Func<T, int> elemToID)
    {
        var twice = rows.CountBy(elemToID).Where(id => id.Value > 1).Select(id => id.Key).ToList();
        foreach (var id in twice) Log.Error($"{place}: ID#{id} conflict detected.");
        return twice.Count == 0;
    }
}
