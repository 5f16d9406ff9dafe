namespace Zyrel;

/// <summary>From one stage to the next that the player may enter.</summary>
public sealed partial class ZyrelBookStoryGridPageInfo
{
    /// <param name="findNext">The one after it; else the one before.</param>
    public StageIDPair FindUnlockedStageFromIDP(StageIDPair from, bool findNext)
    {
        if (from.IsStageFromFinalChapter) return FindUnlockedStageInFinalChapter(from, findNext);
        return from.StageInfo is { } info ? FindUnlockedStageFromColumn(info.columnInGrid, from.OriginalIDP.storylineID, findNext) : StageIDPair.Null;
    }

    /// <summary>In the last chapter, the order is that of its page.</summary>
    public StageIDPair FindUnlockedStageInFinalChapter(StageIDPair from, bool findNext)
    {
        if (!from.IsStageFromFinalChapter || ZData.Config.book.GetFinalChapterPageInfo()?.Content is not { } page) return StageIDPair.Null;
        var stages = page.finalChapterInfo.designatedStages;
        var place = stages.IndexOf(from);
        return findNext
            ? stages.Skip(place + 1).FirstOrDefault(static stage => stage.IsUnlocked)
            : stages.Take(Math.Max(place, 0)).LastOrDefault(static stage => stage.IsUnlocked);
    }

    /// <summary>Elsewhere it is that of the hours; the columns of the grid.</summary>
    public StageIDPair FindUnlockedStageFromColumn(int fromColumn, int storylineID, bool findNext)
    {
        var best = (Stage: StageIDPair.Null, Distance: int.MaxValue);
        foreach (var save in ZData.Save.storylinesSave.GetStorylineSaveByID(storylineID, createIfNotFound: false)?.stageSave ?? [])
        {
            var stage = save.IDPair;
            if (!(save.IsAlreadyUnlocked || save.IsKept) || stage.IsStageFromFinalChapter) continue;
            if (stage.StageInfo is not { } info)
            {
                Log.Error($"StageInfo {stage} not found");
                continue;
            }
            var distance = findNext ? info.columnInGrid - fromColumn : fromColumn - info.columnInGrid;
            if (distance > 0 && distance < best.Distance) best = (stage, distance);
        }
        return best.Stage;
    }
}
