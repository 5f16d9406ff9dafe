namespace Zyrel.Tests;

public class JournalPageTests
{
    private static readonly List<string> heard = [];

    [Fact]
    public void PagesLieInTheirOrderAndAreFound()
    {
        using var player = new TestPlayer();
        var book = ZData.Config.book;
        Assert.Equal(Enumerable.Range(0, book._builtPageCount), book.GetPageInfoEnumerable().Select(page => page.GetIndex()));
        Assert.Equal((0, 1, 2, 3), (book.GetTitlePageIndex(), book.GetMapPageIndex(), book.GetStoryPageStartIndex(), book.GetStoryPageEndIndex()));
        Assert.Equal("harbour", ((ZyrelBookGeographyNotePageInfo)book.GetPageInfoByIndex(book.GetGeoPageNewIndex())!).geographyRegionKey);
        ZData.Save.geographyNoteSave.SetGeoNoteReveal(21);
        Assert.Equal(book.GetGeoPageEndIndex(), book.GetGeoPageNewIndex());
        Assert.Null(book.GetPageInfoByIndex(book._builtPageCount));
    }

    [Fact]
    public void WhatIsNoNumberIsToldAndLeftOut()
    {
        using var game = new TestGame();
        var book = new ZyrelBookConfig { storyGridPages = [new() { storylines = " 1,x,3" }], geographyPages = [new()] };
        book.RebuildPageIndexAndParams();
        Assert.Equal([1, 0, 3], book.storyGridPages[0]._builtStorylineIDs);
        Assert.Equal(["ZyrelBookStoryGridPageInfo invalid storylineID format: x"], game.Errors);
        Assert.Equal((-1, 2), (book.GetMapPageIndex(), book._builtPageCount));
    }

    [Fact]
    public void FromAStageOneGoesToTheNextOpenOne()
    {
        using var player = new TestPlayer();
        var page = ZData.Config.book.storyGridPages[0];
        foreach (var stage in (StageIDPair[])[new(1, 1), new(1, 2), new(1, 3), new(2, 2)]) stage.GetOrCreateStageSave!.SetStageLockState(StageLockState.Visited);
        // Half past four comes before ten past seven.
        Assert.Equal(new(1, 1), page.FindUnlockedStageFromIDP(new(1, 2), findNext: true));
        Assert.Equal(new(1, 2), page.FindUnlockedStageFromIDP(new(1, 1), findNext: false));
        Assert.True(page.FindUnlockedStageFromIDP(new(1, 1), findNext: true).IsNull);
        // The Cold Kitchen was lived before the door was left open, and still has its page.
        new StageIDPair(4, 1).GetOrCreateStageSave!.SetStageLockState(StageLockState.Visited);
        new StageIDPair(4, 2).GetOrCreateStageSave!.SetStageDiscarded();
        Assert.True(page.FindUnlockedStageFromIDP(new(4, 1), findNext: true).IsNull);
        new StageIDPair(4, 2).StageSave!.SetStageStatus(StageSaveStatus.Success, forceSet: true);
        Assert.Equal(new(4, 2), page.FindUnlockedStageFromIDP(new(4, 1), findNext: true));
        // The last chapter has an order of its own.
        Assert.Equal(new(1, 3), page.FindUnlockedStageFromIDP(new(2, 2), findNext: true));
        Assert.Equal(new(2, 2), page.FindUnlockedStageFromIDP(new(1, 3), findNext: false));
    }

    /// <summary>Somebody left when they had read how long the light burns, and kept it on the next evening.</summary>
    [Fact]
    public void ALostHourWaitsEvenIfItsGoodEndWasTold()
    {
        using var player = new TestPlayer();
        foreach (var (hour, status) in ((StageIDPair, StageSaveStatus)[])[(new(1, 1), StageSaveStatus.Failed), (new(3, 1), StageSaveStatus.Success)])
        {
            hour.StageSave!.SetStageLockState(StageLockState.Visited);
            hour.StageSave.SetStageStatus(status, forceSet: true);
        }
        foreach (var quest in (int[])[1, 8, 10]) new StageIDPair(1, 1).StageSave!.SetQuestEventActive(quest);
        Assert.True(player.Game.Make("desk").Add<PageLoader>().CanGoOn);
    }

    /// <summary>Such as with a mouse that has rested there while keys turned pages.</summary>
    [Fact]
    public void TheQuickestClickFollowsABookmarkThatOnlyLooksOut()
    {
        using var screen = new TestScreen();
        var bookmarks = new Template("book/bookmarks").Make<BookmarkNavigator2>(screen.Canvas);
        bookmarks.Object.Active = true;
        var followed = 0;
        bookmarks.buttonMap.OnClick.Add(() => followed++);
        screen.Press(TestScreen.Keys(Key.E));
        screen.Game.RunSeconds(1);
        var sign = bookmarks.buttonMap.Object.Rect!;
        var place = sign.ToScreen(new(sign.Area.Min.X + 40, 0));
        screen.Hold(new() { Mouse = new() { IsPresent = true, Position = place, Pressed = MouseButtons.Left, Released = MouseButtons.Left } });
        Assert.Equal(1, followed);
    }

    [Fact]
    public void APageLeavesBeforeTheNextOneComes()
    {
        using var game = new TestGame();
        var container = game.Make("pages").Add<PageContainer>();
        heard.Clear();
        container.LoadContent(Make(game, 2));
        Assert.Equal(2, container.GetContentIndex());
        container.LoadContent(Make(game, 3));
        Assert.Equal(["2 comes", "2 lies there", "2 goes", "2 is gone", "3 comes", "3 lies there"], heard);
        Assert.Equal((3, null), (container.GetContentIndex(), container.GetCurrentPageContent<PageContentTitlePage>()));
        container.UnloadContent();
        Assert.Null(container.GetContentIndex());
    }

    [Fact]
    public void APageThatBeginsToTurnKeepsItsNews()
    {
        using var game = new TestGame();
        var container = game.Make("pages").Add<PageContainer>();
        heard.Clear();
        container.LoadContent(Make(game, 2));
        game.RunSeconds(1);
        container.PreUnload();
        game.RunSeconds(2);
        container.LoadContent(Make(game, 3));
        game.RunSeconds(2);
        Assert.Equal(["3 tells"], heard.Where(static line => line.EndsWith("tells")));
        // Something else may still turn it in the midst of them.
        Assert.True(ZyrelUINaviHandler.Instance.IsBlocked);
        container.PreUnload();
        Assert.False(ZyrelUINaviHandler.Instance.IsBlocked);
    }

    [Fact]
    public void WhoeverAsksForAnHourFindsItThoughAnotherWakes()
    {
        using var player = TestPlayer.InTheStory();
        var (asked, woken) = (new StageIDPair(1, 1), new StageIDPair(3, 1));
        asked.StageSave!.SetStageLockState(StageLockState.Visited);
        Assert.True(woken.StageSave!.IsUnlockableJustNow);
        ZData.Runtime.hasAskedForHour = true;
        Assert.Equal(asked, ComeBackFrom(asked, player));
        Assert.False(woken.StageSave.IsUnlockableJustNow);
    }

    [Fact]
    public void WhoeverWinsAnHourAgainIsLedToANewOne()
    {
        using var player = TestPlayer.InTheStory();
        var lived = new StageIDPair(1, 1);
        lived.StageSave!.SetStageLockState(StageLockState.Visited);
        // There is more to win, but nobody has read how.
        lived.StageSave.SetQuestEventActive(1);
        lived.StageSave.SetStageStatus(StageSaveStatus.Success, forceSet: true);
        foreach (var told in (StageIDPair[])[new(2, 1), new(3, 1)]) told.GetOrCreateStageSave!.SetStageLockState(StageLockState.UnlockableNew);
        Assert.Null(ComeBackFrom(lived, player));
    }

    /// <summary>Plimm came home in the dark again, and somebody is led on to where that can be changed.</summary>
    [Fact]
    public void ALostHourLeadsOnlyWhereItCanBeMadeBetter()
    {
        using var player = TestPlayer.InTheStory();
        StageIDPair boathouse = new(1, 1), garden = new(1, 2), sea = new(2, 1), workshop = new(3, 1), kitchen = new(4, 1);
        foreach (var hour in (StageIDPair[])[boathouse, sea, workshop, kitchen])
        {
            hour.GetOrCreateStageSave!.SetStageLockState(StageLockState.Visited);
            hour.StageSave!.SetStageStatus(hour.Equals(sea) ? StageSaveStatus.Failed : StageSaveStatus.Success, forceSet: true);
        }
        sea.StageSave!.SetQuestEventActive(1);
        garden.GetOrCreateStageSave!.SetStageLockState(StageLockState.UnlockedNew);
        // Nothing can be put into the past of the boathouse yet.
        Assert.Equal(garden, ComeBackFrom(sea, player));

        ZData.Save.globalVarSave.SetVarBoolValue("isEnabledRewriteMode", true);
        garden.StageSave!.SetStageLockState(StageLockState.Visited);
        garden.StageSave.SetStageStatus(StageSaveStatus.Success, forceSet: true);
        // There is no oil in the boathouse as long as nobody has let any run down.
        Assert.Equal(garden, ComeBackFrom(sea, player));
        foreach (var quest in (int[])[1, 8]) boathouse.StageSave!.SetQuestEventActive(quest);
        // Home can be heard, but not seen. That somebody hears the workshop now can wait.
        foreach (var change in (int[])[3, 12]) boathouse.StageSave!.SetStoryEventActive(change, 0);
        sea.StageSave.knownChanges = 2;
        Assert.Equal(kitchen, ComeBackFrom(sea, player));
        // Nor does that change overnight.
        var journal = OpenJournal(player);
        journal.GoOnFromTitle();
        player.Game.RunSeconds(3);
        Assert.Equal(kitchen, journal.GetStageInfoAddLayerInstance()?.Stage);

        // All that was missing is there, though nobody lent two lanterns as well.
        kitchen.StageSave!.SetStoryEventActive(3, 0);
        (sea.StageSave.knownChanges, workshop.StageSave!.knownChanges) = (3, 1);
        Assert.Equal(sea, ComeBackFrom(boathouse, player));
    }

    /// <summary>Beside the poster there is nothing to press, and whoever was quick to open the journal never saw its title.</summary>
    [Fact]
    public void NewsOfAnotherDayLeadNobodyAwayFromTheOpenPage()
    {
        using var player = TestPlayer.InTheStory();
        foreach (var hour in (StageIDPair[])[new(1, 1), new(3, 1), new(4, 1), new(4, 2)])
        {
            hour.GetOrCreateStageSave!.SetStageLockState(StageLockState.Visited);
            if (hour.storylineID == 4) hour.StageSave!.SetStageStatus(StageSaveStatus.Success, forceSet: true);
        }
        ComeBackFrom(StageIDPair.Null, player);
        Assert.Equal(ZData.Config.book.GetStoryPageStartIndex(), ZData.Runtime.mainPageIndex);
    }

    [Fact]
    public void WhoeverLeafsOnWhileAPageStillLoadsArrivesAllTheSame()
    {
        using var player = TestPlayer.InTheStory();
        var journal = OpenJournal(player);
        var start = ZData.Runtime.mainPageIndex;
        foreach (var page in (int[])[start + 3, start])
        {
            MakeLate(journal.pageContainer.GetCurrentPageContent()!.Object.GetBelow<Image>()!);
            journal.FlipToPageIndex(page, skipAnimation: false);
            player.Game.RunSeconds(3);
            Assert.Equal(page, journal.pageContainer.GetContentIndex());
        }
    }

    [Fact]
    public void WhoeverLeafsOnBeforeAPageHasComeSeesItsSheetGoThatWay()
    {
        using var player = TestPlayer.InTheStory();
        var journal = OpenJournal(player);
        journal.FlipToPageIndex(ZData.Runtime.mainPageIndex + 2, skipAnimation: true);
        player.Game.RunSeconds(1);
        MakeLate(journal.pageContainer.Object.Add<Image>());
        journal.FlipToPrevPage();
        player.Game.Run(5);
        journal.FlipToNextPage();
        player.Game.RunSeconds(0.3);
        Assert.InRange(journal.dummyPagePanel.GetBelow<UIMeshModifier>()!.Turn, 20, 160);
    }

    [Fact]
    public void WhoeverLeafsOnQuicklySeesNoEarlierPageMeanwhile()
    {
        using var player = TestPlayer.InTheStory();
        var journal = OpenJournal(player);
        var page = ZData.Runtime.mainPageIndex;
        journal.FlipToNextPage();
        player.Game.Run(5);
        journal.FlipToNextPage();
        Assert.Null(journal.pageContainer.GetContentIndex());
        player.Game.RunSeconds(1);
        Assert.Equal(page + 2, journal.pageContainer.GetContentIndex());
    }

    [Fact]
    public void ThePageThatWasLeftDoesNotComeBack()
    {
        using var player = TestPlayer.InTheStory();
        var journal = OpenJournal(player);
        var last = ZData.Runtime.mainPageIndex + 4;
        journal.FlipToPageIndex(last, skipAnimation: true);
        player.Game.RunSeconds(1);
        journal.FlipToPageIndex(last - 4, skipAnimation: false);
        // The first page on the way is late, and lies there after the next one.
        journal.dummyPagePanel.GetBelow<PageFlipDummy>()!.aniTimeScale = 0.7f;
        player.Game.RunSeconds(1.5);
        Assert.Empty(journal.dummyPageOverlapPanel.GetAllBelow<PageFlipDummy>());
    }

    [Fact]
    public void WhoeverComesBackAtOnceSeesThePageItself()
    {
        using var player = TestPlayer.InTheStory();
        var journal = OpenJournal(player);
        var page = ZData.Runtime.mainPageIndex;
        // In one of these frames the sheet is just about to arrive.
        for (var frames = 25; frames < 35; frames++)
        {
            journal.FlipToPrevPage();
            player.Game.Run(frames);
            journal.FlipToNextPage();
            player.Game.RunSeconds(1);
            Assert.Equal(page, journal.pageContainer.GetContentIndex());
            Assert.Empty(journal.dummyPageOverlapPanel.GetAllBelow<PageFlipDummy>());
        }
    }

    [Fact]
    public void APageIsSharpWhenItTurns()
    {
        using var player = TestPlayer.InTheStory();
        var journal = OpenJournal(player);
        journal.AttachSettingsAddLayer();
        player.Game.RunSeconds(1);
        journal.DetachAddLayers();
        Assert.Equal(1, journal.probe.Blur.Shown);
        journal.FlipToNextPage();
        Assert.Equal(0, journal.probe.Blur.Shown);
    }

    /// <summary>The title may come only after the cover has begun to fall on it.</summary>
    [Fact]
    public void AJournalClosedInAHurryIsClosed()
    {
        using var player = TestPlayer.InTheStory();
        var journal = OpenJournal(player);
        journal.FlipToPageIndex(2, skipAnimation: true);
        player.Game.RunSeconds(1);
        for (var presses = 0; presses < 4; presses++)
        {
            journal.FlipToPrevPage();
            player.Game.Run(2);
        }
        // The keys are not for the title any more.
        Assert.Equal(1, ZyrelUINaviHandler.Instance.ActiveGroupPriority);
        player.Game.RunSeconds(2);
        Assert.Equal(ZyrelRuntimeData.NullIndex, ZData.Runtime.mainPageIndex);
    }

    /// <summary>On another day.</summary>
    private static PageLoader OpenJournal(TestPlayer player)
    {
        ComeBackFrom(StageIDPair.Null, player);
        return UINavigator.GetPageLoaderInstance()!;
    }

    /// <summary>Answers whose card lies open when the journal has told its news.</summary>
    private static StageIDPair? ComeBackFrom(StageIDPair hour, TestPlayer player)
    {
        foreach (var flag in (string[])[ZyrelGlobalVarAccess.Key_ShouldShowIntroStage, ZyrelGlobalVarAccess.Key_FirstGame]) ZData.Save.globalVarSave.SetVarBoolValue(flag, false);
        ZData.Runtime.SetStageSaveCopyBeforeEnter(hour);
        ZData.Runtime.mainPageIndex = ZData.Config.book.GetStoryPageStartIndex();
        ZyrelDataManager.Instance.LoadMainScene(forceReload: true);
        player.Game.RunSeconds(10);
        return UINavigator.GetPageLoaderInstance()!.GetStageInfoAddLayerInstance()?.Stage;
    }

    private static void MakeLate(Image picture)
    {
        var late = new Sprite("ui/marks#new");
        picture.Sprite = late;
        // Its pixels do not come as long as nobody holds it.
        late.Release();
    }

    private static Listener Make(TestGame game, int index)
    {
        var page = game.Make("page").Add<Listener>();
        page.PageIndex = index;
        return page;
    }

    private sealed class Listener : PageContent
    {
        public override void OnPrePageContentLoad() => heard.Add($"{PageIndex} comes");
        public override void OnPostPageContentLoad()
        {
            heard.Add($"{PageIndex} lies there");
            WhenSettled(() =>
            {
                heard.Add($"{PageIndex} tells");
                SetTelling(true);
            });
        }

        public override void OnPrePageContentUnload() => heard.Add($"{PageIndex} goes");
        public override void OnPostPageContentUnload() => heard.Add($"{PageIndex} is gone");
    }
}
