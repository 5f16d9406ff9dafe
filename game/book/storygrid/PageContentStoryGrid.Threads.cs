namespace Zyrel;

/// <remarks>What led to what: a thread from every hour to those that something in it has changed.</remarks>
public sealed partial class PageContentStoryGrid
{
    /// <summary>They lie here, behind the stamps.</summary>
    public Rectangle? threads;
    public Template? threadTemplate;

    private void TieThreads()
    {
        if (threads is null || threadTemplate is null) return;
        var words = gridStamps.ConvertAll(static stamp => stamp.WordsArea);
        foreach (var stamp in gridStamps)
            foreach (var cause in stamp.RefStageIDPair.StageInfo!.changedBy.Where(static cause => cause.Evaluate()).Select(static cause => cause.stageIDPair).Distinct())
                if (GetStamp(cause) is { } from) threadTemplate.Make<RedThread>(threads.Object).Tie(from.rectTransform, stamp.rectTransform, words);
    }
}
