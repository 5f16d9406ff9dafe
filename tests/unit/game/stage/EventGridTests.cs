namespace Zyrel.Tests;

public class EventGridTests
{
    private static readonly StageIDPair lantern = new(1, 1);

    private static T Make<T>(TestScreen screen, Action<T> configure) where T : GridPanelFlex, new() => screen.Box("grid", 0, 0).Add<T>(grid =>
    {
        (grid.unitWidth, grid.unitHeight) = (100, 100);
        configure(grid);
    });

    private static QuestEventGrid MakeQuest(TestScreen screen, params int[] events)
    {
        var save = lantern.GetOrCreateStageSave!;
        foreach (var id in events) save.SetQuestEventActive(id);
        var grid = Make<QuestEventGrid>(screen, static grid =>
            (grid.eventStampTemplate, grid.chainLinkTemplate) = (Assets.Get<Template>("events/stamp"), Assets.Get<Template>("events/link")));
        grid.InitWithStage(lantern, highlightNewEvents: false);
        return grid;
    }

    private static bool IsOutranked(StageEventStamp? stamp) => stamp!.board_Back.Object.Active;
    private static bool IsStillToCome(StageEventStamp? stamp) => stamp!.glowCover.Object.Active;

    [Fact]
    public void StoryEventsStandFiveInARowAndUsedOnesLeave()
    {
        using var screen = new TestScreen();
        var save = lantern.GetOrCreateStageSave!;
        save.SetStoryEventActive(1, 0);
        save.SetStoryEventActive(9, 1);
        save.SetStoryEventActive(9, 2);
        var grid = Make<StoryEventGrid>(screen, static grid => grid.eventStampTemplate = Assets.Get<Template>("events/stamp"));
        var looks = new List<(int, bool)>();
        grid.SetHoverEventDelegate((ev, isFlipped) => looks.Add((ev.eventID, isFlipped)));
        grid.InitWithStage(lantern, highlightNewEvents: false);

        var stamps = grid.EnumerateStamps().ToList();
        Assert.Equal(lantern.StageInfo!.storyEvents.Select(static ev => ev.id), stamps.Select(static stamp => stamp.ID));
        Assert.Equal(stamps[0].GetAnchoredPosition() - new Vector2(0, 100), stamps[5].GetAnchoredPosition());
        Assert.Equal(stamps[0].GetAnchoredPosition() + new Vector2(400, 0), stamps[4].GetAnchoredPosition());
        Assert.Equal(1, grid.GetStoryStamp(9, false)!.coveredBoardsRoot.Object.Children.Count);

        stamps[0].DoHover(true);
        stamps[1].DoHover(true);
        stamps[0].DoHover(false);
        stamps[1].DoHover(false);
        Assert.Equal([(1, false), (2, true), (0, false)], looks);
    }

    [Fact]
    public void AHigherWayThroughAQuestOutranksTheOthers()
    {
        using var screen = new TestScreen();
        var grid = MakeQuest(screen, 1, 2, 3, 7);
        Assert.False(IsOutranked(grid.GetStamp(3, false)));
        Assert.NotNull(grid.GetLink(2, 3));
        Assert.Null(grid.GetLink(2, 4));

        lantern.StageSave!.SetQuestEventActive(8);
        grid.RefreshUI(highlightNewEvents: false);
        screen.Game.Run();
        Assert.True(IsOutranked(grid.GetStamp(3, false)) && IsOutranked(grid.GetExtraStamp(7, false)));
        Assert.False(IsOutranked(grid.GetStamp(2, false)) || IsOutranked(grid.GetStamp(8, false)));
        Assert.Null(grid.GetLink(2, 3));
        Assert.Equal([1, 1, 2, 3, 7, 7, 8, 8], grid.EnumerateStamps(includeExtraStamps: true).Select(static stamp => stamp.ID));
    }

    [Fact]
    public void WhatHappenedOnlyInAnEarlierVisitLiesUnderTracingPaper()
    {
        using var screen = new TestScreen();
        ZData.Runtime.SetStageSessionIDP(lantern, ZyrelRuntimeData.CheckpointIDNull);
        ZData.Runtime.stageSession.SetQuestEventActive(1);
        var grid = MakeQuest(screen, 1, 2);
        Assert.Equal((false, true), (IsStillToCome(grid.GetStamp(1, false)), IsStillToCome(grid.GetStamp(2, false))));

        lantern.StageSave!.SetQuestEventActive(8);
        grid.RefreshUI(highlightNewEvents: false);
        Assert.False(IsStillToCome(grid.GetStamp(2, false)));
    }

    [Fact]
    public void TheCardOfAButterflyEffectShowsWhatLedToIt()
    {
        using var screen = new TestScreen();
        var grid = MakeQuest(screen, 1, 2, 4);
        var asked = new List<int>();
        grid.SetShowEffectChainDelegate((ev, isExtraStamp) => asked.Add(isExtraStamp ? ev!.id : 0));
        var extra = grid.GetExtraStamp(4, false)!;
        Assert.Equal(lantern.StageInfo!.GetEffectChain(1)!.GetEndOfChain()!.info.icon, extra.icon.Sprite);
        extra.effectButton.Click();
        grid.GetStamp(4, false)!.effectButton.Click();
        Assert.Equal([4], asked);
    }
}
