/*
 * Replaces all storylines in the save with a single one of sixty full stages, then returns the
 * saving itself. The data is built once, so every run writes the same amount.
 */
namespace Zyrel.Benchmarks;

/// <summary>Saves a game in which everything has happened, as the journal does when it opens.</summary>
internal static class Saving
{
    private const int Stages = 60;

    public static Action Prepare()
    {
        var storylines = ZData.Save.storylinesSave.storylinesSave;
        storylines.Clear();
        storylines.Add(new() { storylineID = 1 });
        for (var stage = 1; stage <= Stages; stage++) storylines[0].stageSave.Add(MakeStage(stage));
        return static () => ZyrelDataManager.Instance.SaveCurrentPlayerData();
    }

    /// <summary>
    /// Thirty story events, quest events and clues for each stage, which makes 1800 of each in the
    /// whole save.
    /// </summary>
    private static StageInfo_SaveData MakeStage(int number)
    {
        var stage = new StageInfo_SaveData(1, number);
        for (var id = 1; id <= 30; id++)
        {
            stage.eventSave.storyEventSave.Add(new() { id = id, state = StageStoryEventState.Active, optionIds = [1, 2], activeOptionId = 2 });
            stage.eventSave.questEventSave.Add(new() { id = id, state = StageQuestEventState.Active });
            stage.eventSave.newStoryEventIDs.Add(id);
            stage.clueSave.Add(new() { localClueID = id, isCollected = true });
        }
        return stage;
    }
}
