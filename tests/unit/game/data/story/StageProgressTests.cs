namespace Zyrel.Tests;

public class StageProgressTests
{
    private static StageInfo_SaveData Boathouse => new StageIDPair(1, 1).GetOrCreateStageSave!;

    [Theory]
    [InlineData(StageLockState.Locked, "Locked Locked Locked")]
    [InlineData(StageLockState.UnlockableJustNow, "UnlockableNew UnlockedNew Visited")]
    [InlineData(StageLockState.UnlockableNew, "UnlockableNew UnlockedNew Visited")]
    [InlineData(StageLockState.UnlockedNew, "UnlockedNew UnlockedNew Visited")]
    [InlineData(StageLockState.Visited, "Visited Visited Visited")]
    [InlineData(StageLockState.Discarded, "Discarded Discarded Discarded")]
    public void SeeingOpeningAndEnteringOnlyLeadOn(StageLockState before, string after)
    {
        using var player = new TestPlayer();
        Action<StageInfo_SaveData>[] steps = [stage => stage.MarkAsRead_FocusNew(), stage => stage.MarkAsRead_Unlock(), stage => stage.MarkAsRead_Enter()];
        Assert.Equal(after, string.Join(' ', steps.Select(step =>
        {
            var stage = new StageInfo_SaveData(1, 1) { stageLockState = before };
            step(stage);
            return stage.stageLockState;
        })));
    }

    [Fact]
    public void AnHourWaitsOnItsPageUntilSomebodyHasSeenWhatChangedIt()
    {
        using var player = new TestPlayer();
        var kitchen = new StageIDPair(4, 1);
        // They lie on the same page, and would wait there as well.
        foreach (var other in (StageIDPair[])[new(1, 1), new(3, 1), kitchen]) other.GetOrCreateStageSave!.MarkAsRead_Enter();
        var sea = new StageIDPair(2, 1).GetOrCreateStageSave!;
        var page = ZData.Config.book.GetStoryGridPageInfo(sea.IDPair)!.GetIndex();
        List<bool> seen = [Waits()];
        sea.MarkAsRead_Enter();
        seen.Add(Waits());
        Boathouse.SetStoryEventActive(3, 0);
        seen.Add(Waits());
        // Whoever leaves before its end has not seen it yet.
        sea.MarkAsRead_Enter();
        seen.Add(Waits());
        sea.SetStageEnd(showPauseUI: false);
        seen.Add(Waits());
        // Where everything else was won before, its quest is the end of it.
        sea.SetStageStatus(StageSaveStatus.Success, forceSet: true);
        kitchen.StageSave!.SetStoryEventActive(3, 0);
        sea.SetQuestEventActive(1);
        seen.Add(Waits());
        sea.SetQuestEventActive(5);
        seen.Add(Waits());
        Assert.Equal([true, false, true, true, false, true, false], seen);

        bool Waits()
        {
            Assert.False(ZyrelUnreadHelper.HasWaitingStage(page, afterwards: true));
            return ZyrelUnreadHelper.HasWaitingStage(page - 1, afterwards: true);
        }
    }

    [Fact]
    public void TheFinalChapterOpensWithTheFirstOfItsStages()
    {
        using var player = new TestPlayer();
        var chapter = ZData.Config.storylines.finalChapterStorylineID;
        Assert.False(ZData.Save.storylinesSave.StorylineHasAnyUnlockedStage(chapter));
        new StageIDPair(2, 2).GetOrCreateStageSave!.stageLockState = StageLockState.UnlockedNew;
        Assert.True(ZData.Save.storylinesSave.StorylineHasAnyUnlockedStage(chapter));
        Assert.Empty(player.Game.Errors);
    }

    [Fact]
    public void SuccessLasts()
    {
        using var player = new TestPlayer();
        var stage = Boathouse;
        stage.SetStageStatus(StageSaveStatus.Failed, forceSet: false);
        stage.SetStageStatus(StageSaveStatus.Default, forceSet: false);
        Assert.True(stage.IsFinishedFailed);
        stage.SetStageStatus(StageSaveStatus.Success, forceSet: false);
        stage.SetStageStatus(StageSaveStatus.Failed, forceSet: false);
        Assert.True(stage.IsFinishedSuccess);
        stage.SetStageStatus(StageSaveStatus.Failed, forceSet: true);
        Assert.True(stage.IsFinishedFailed);
    }

    [Theory]
    [InlineData(StageTaskStatus.Finished, StageTaskStatus.Failed, StageTaskStatus.Finished)]
    [InlineData(StageTaskStatus.Failed, StageTaskStatus.InProgress, StageTaskStatus.Failed)]
    [InlineData(StageTaskStatus.Failed, StageTaskStatus.Finished, StageTaskStatus.Finished)]
    [InlineData(StageTaskStatus.InProgress, StageTaskStatus.Failed, StageTaskStatus.Failed)]
    public void WhatWasDoneIsNotUndone(StageTaskStatus before, StageTaskStatus wanted, StageTaskStatus after)
    {
        var stage = new StageInfo_SaveData(1, 1);
        stage.SetTaskStatus(1, before, force: true);
        stage.SetTaskStatus(1, wanted, force: false);
        Assert.Equal(after, stage.GetTaskStatusByLocalID(1));
    }

    [Fact]
    public void NothingIsMissingFromAnHourThatIsWhole()
    {
        var stage = new StageInfo_SaveData(1, 1);
        stage.SetTaskStatus(1, StageTaskStatus.Failed, force: false);
        Assert.Equal(StageTaskStatus.Failed, stage.GetToldTaskStatus(1));
        stage.SetStageStatus(StageSaveStatus.Success, forceSet: false);
        Assert.Equal(StageTaskStatus.NotAvailable, stage.GetToldTaskStatus(1));
    }

    [Fact]
    public void TheHighestAnswerCountsAndIsNewOnlyWhenItRises()
    {
        using var player = new TestPlayer();
        var stage = Boathouse;
        foreach (var option in new[] { 20, 10, 30 }) stage.SetStoryEventActive(2, option);
        Assert.Equal([2, 2], stage.eventSave.newStoryEventIDs);
        Assert.Equal([true, false, true, false], new[] { 0, 20, 30, 40 }.Select(option => stage.IsStoryEventActive(2, option)));
        stage.GetStoryEvent(2, createIfNotFound: false)!.RemoveOptionId(30);
        Assert.True(stage.IsStoryEventActive(2, 20));
    }

    [Fact]
    public void ACopySharesNothing()
    {
        using var player = new TestPlayer();
        Boathouse.SetStoryEventActive(2, 10);
        var copy = Boathouse.DeepCopy();
        Boathouse.SetStoryEventActive(2, 20);
        Boathouse.SetButterflyEffectTriggered(1);
        Assert.True(copy.IsStoryEventActive(2, 10));
        Assert.True(Boathouse.butterflyEffect_Save.HasNewActive(copy.butterflyEffect_Save));
    }
}
