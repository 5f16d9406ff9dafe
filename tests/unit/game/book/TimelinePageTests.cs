namespace Zyrel.Tests;

public class TimelinePageTests
{
    [Theory]
    [InlineData("0,0", 1)]
    [InlineData("-48,0 48,0", 2)]
    [InlineData("-48,48 48,48 0,-48", 3)]
    [InlineData("-96,48 0,48 96,48 -48,-48 48,-48", 5)]
    public void PeopleAtOnePlaceStandInRows(string expected, int count)
    {
        using var screen = new TestScreen();
        var group = new PageContentStoryTimeline.TimemarkGroup();
        var stamps = Enumerable.Range(0, count).Select(i => Add(screen, group, $"{i}")).ToList();
        group.RefreshLayout();
        Assert.Equal(expected, string.Join(' ', stamps.Select(stamp => $"{stamp.GetAnchoredPosition().X},{stamp.GetAnchoredPosition().Y}")));
    }

    [Fact]
    public void ArrowsPointToWhoeverIsToldAbout()
    {
        using var screen = new TestScreen();
        var group = new PageContentStoryTimeline.TimemarkGroup();
        foreach (var role in (string[])["a", "b", "c"]) Add(screen, group, role);
        group.RefreshLayout();
        group.SetLinks("a", ["a", "b", "nobody"]);
        var arrows = ((string[])["a", "b", "c"]).Select(role => group.GetIndicator(role)!.linkArrow).ToList();
        Assert.Equal([false, true, false], arrows.Select(arrow => arrow.Object.Active));
        Assert.Equal(180, MathF.Abs(arrows[1].Angle), 0.01f);
        group.SetLinks("a", null);
        Assert.False(arrows[1].Object.Active);
    }

    [Fact]
    public void ThePageBeginsWithTheLatestNewsAndNobodyIsLostOnTheWayOut()
    {
        using var screen = new TestScreen();
        ZData.Save.globalVarSave.SetVarBoolValue(ZyrelGlobalVarAccess.Key_EnableTimelinePage, true);
        foreach (var stage in (StageIDPair[])[new(1, 1), new(1, 2), new(3, 1)]) Enter(stage);
        var page = Open(screen);
        page.OnClickSwitchButton();
        Assert.Equal("$<Daypart-3>", page.daypartTimeText.Words);
        Assert.Equal((true, false, true), (page.newmarkPrev!.Enabled, page.newmarkNext!.Enabled, ZyrelUINaviHandler.Instance.BlockBookPageLR));
        var people = page.mapSlotRoot.Object.GetAllBelow<StoryTimemarkStamp>(withInactive: true);
        Assert.Equal(["dunvey", "korrin", "plimm", "quarl"], people.Select(stamp => stamp.RoleKey).Order());
        Assert.All(people, static stamp => Assert.Equal(0, stamp.Object.Get<CanvasGroup>()!.Alpha));
        screen.Game.RunSeconds(0.8f);
        // Nobody has to wait for the last one.
        Assert.True(page.Object.Get<CanvasGroup>()!.Interactable);
        screen.Game.RunSeconds(1.2f);
        Assert.All(people, static stamp => Assert.Equal(1, stamp.Object.Get<CanvasGroup>()!.Alpha));

        // Back to the places while others still appear.
        page.AnimateSelectAdjacentDaypart(isNext: false);
        screen.Game.RunSeconds(0.75f);
        page.OnClickSwitchButton();
        screen.Game.RunSeconds(1.5f);
        Assert.Equal((false, false), (page.mapSlotRoot.Object.Active, ZyrelUINaviHandler.Instance.BlockBookPageLR));
        page.OnClickSwitchButton();
        screen.Game.RunSeconds(2);
        Assert.Equal("$<Daypart-2>", page.daypartTimeText.Words);
        Assert.All(page.mapSlotRoot.Object.GetAllBelow<StoryTimemarkStamp>(), static stamp => Assert.Equal(1, stamp.Object.Get<CanvasGroup>()!.Alpha));
        Assert.False(ZyrelUnreadHelper.HasAnyNewTimelineMark());
        // Nor is any of it new on another day.
        ZyrelDataManager.Forget();
        Assert.Equal((true, false), (ZyrelGlobalVarAccess.IsTimelineEnabled, ZyrelUnreadHelper.HasAnyNewTimelineMark()));
    }

    [Fact]
    public void OnlyOnePersonIsToldAbout()
    {
        using var screen = new TestScreen();
        ZData.Save.globalVarSave.SetVarBoolValue(ZyrelGlobalVarAccess.Key_EnableTimelinePage, true);
        foreach (var stage in (StageIDPair[])[new(1, 1), new(3, 1)]) Enter(stage);
        var page = Open(screen);
        page.OnClickSwitchButton();
        screen.Game.RunSeconds(3);
        var people = page.mapSlotRoot.Object.GetAllBelow<StoryTimemarkStamp>();
        var arrows = page.mapSlotRoot.Object.GetAllBelow<StoryTimemarkIndicator>().Select(static signs => signs.linkArrow.Object);
        // A finger leaves somebody looked at. The mouse comes to another.
        ZyrelUI.ZyrelInputMethod = ZyrelInputMethod.Touch;
        people.First(static stamp => stamp.RoleKey == "korrin").NotifyHover(true);
        Assert.Equal(2, arrows.Count(static arrow => arrow.Active));
        screen.Hold(new() { Mouse = new() { IsPresent = true, Position = people.First(static stamp => stamp.RoleKey == "quarl").rectTransform.ScreenArea.Center } });
        Assert.DoesNotContain(arrows, static arrow => arrow.Active);
        Assert.Equal("quarl", people.Single(static stamp => stamp.boardSelected.Active).RoleKey);
        // Nobody is left to tell about where only the places are.
        page.OnClickSwitchButton();
        screen.Game.RunSeconds(1.5f);
        Assert.Equal(0, page.Object.GetBelow<BannerPopup>()!.Object.Get<CanvasGroup>()!.Alpha);
    }

    [Fact]
    public void EveryMomentHasItsPlaceOnTheMap()
    {
        using var screen = new TestScreen();
        var places = Open(screen).mapSlotRoot.Object;
        Assert.All(ZData.Config.timelineConfig.dayparts.SelectMany(static daypart => daypart.timemarks), mark => Assert.NotNull(places.Find(mark.mapSlot)));
    }

    [Fact]
    public void WhatIsNewLiesBeforeOrAfter()
    {
        using var player = new TestPlayer();
        var evening = new StoryTimespan(1, 3);
        ZData.Save.timelineSave.GetDaypart(evening, autoCreate: true)!.SetUnlocked(1);
        Assert.False(ZyrelUnreadHelper.HasAnyNewTimelineMark());
        ZData.Save.globalVarSave.SetVarBoolValue(ZyrelGlobalVarAccess.Key_EnableTimelinePage, true);
        Assert.True(ZyrelUnreadHelper.HasAnyNewTimelineMark());
        Assert.Equal([(true, false), (false, false), (false, true)], ((StoryTimespan[])[new(2, 1), evening, new(1, 2)]).Select(static from =>
            (ZyrelUnreadHelper.HasAnyNewTimelineStartFromTimespan(from, afterwards: false), ZyrelUnreadHelper.HasAnyNewTimelineStartFromTimespan(from, afterwards: true))));
    }

    private static PageContentStoryTimeline Open(TestScreen screen)
    {
        var page = new Template("book/timeline").Make<PageContentStoryTimeline>(screen.Canvas);
        page.OnPrePageContentLoad();
        return page;
    }

    private static void Enter(StageIDPair stage)
    {
        stage.GetOrCreateStageSave!.MarkAsRead_Unlock();
        stage.StageSave!.SetStageLockState(StageLockState.Visited);
    }

    private static StoryTimemarkStamp Add(TestScreen screen, PageContentStoryTimeline.TimemarkGroup group, string role)
    {
        var stamp = new Template("book/timemark-stamp").Make<StoryTimemarkStamp>(screen.Canvas);
        group.AddStamp(role, stamp);
        group.AddIndicator(role, new Template("book/timemark-signs").Make<StoryTimemarkIndicator>(screen.Canvas));
        return stamp;
    }
}
