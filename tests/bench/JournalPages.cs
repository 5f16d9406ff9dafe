namespace Zyrel.Benchmarks;

/// <summary>What the journal costs while its pages turn, and when a full page is opened.</summary>
internal static class JournalPages
{
    /// <summary>Frames of somebody who leafs there and back without a rest: up to seven sheets are on their way.</summary>
    public static Action PrepareLeafing()
    {
        var journal = Open();
        var frame = 0;
        return () =>
        {
            if (frame++ % 6 == 0)
            {
                if (frame / 60 % 2 == 0) journal.FlipToNextPage();
                else journal.FlipToPrevPage();
            }
            Step();
        };
    }

    /// <summary>A page with 100 stages.</summary>
    public static Action PrepareFullPage()
    {
        var journal = Open();
        ZData.Config.storylines = new()
        {
            storylines = [.. Enumerable.Range(1, 4).Select(static id => new StageStoryline
            {
                storylineID = id,
                stages = [.. Enumerable.Range(1, 25).Select(static stage => new StageInfo { localStageID = stage, columnInGrid = stage % 3, daypart = "3", location = "pier" })],
            })],
        };
        return () =>
        {
            journal.LoadPage(ZData.Config.book.GetStoryPageStartIndex());
            Step();
        };
    }

    private static PageLoader Open()
    {
        ZyrelDataManager.Instance.LoadSceneByName("main");
        do Step();
        while (Scenes.IsLoading);
        // The desk does a few things by itself when one sits down.
        for (var i = 0; i < 30; i++) Step();
        var journal = UINavigator.GetPageLoaderInstance()!;
        journal.FlipToPageIndex(ZData.Config.book.GetStoryPageStartIndex(), skipAnimation: true);
        return journal;
    }

    private static void Step() => Frame.Run(Clock.FixedStep!.Value, InputFrame.Empty);
}
