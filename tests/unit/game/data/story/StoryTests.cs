namespace Zyrel.Tests;

public class StoryTests
{
    private static StageStorylinesSaveData Progress => ZData.Save.storylinesSave;
    private static IEnumerable<string> JustUnlocked => Progress.GetNewlyUnlockedStages().Select(stage => stage.ToString());

    /// <summary>Lending the lantern is what lets Plimm go out; a win alone leads nowhere.</summary>
    [Theory]
    [InlineData(true, "1-1 3-1 2-1")]
    [InlineData(false, "1-1 3-1")]
    public void WinningTheFirstStageOpensWhatItShould(bool isLanternLent, string open)
    {
        using var player = new TestPlayer();
        Assert.Equal(["1-1", "3-1"], JustUnlocked);
        if (isLanternLent) Progress.SetStageButterflyEffectTriggered(1, 1, 1, alsoSetCurrentStageSessionData: true);
        Progress.SetStageStatus(1, 1, StageSaveStatus.Success, alsoSetCurrentStageSessionData: true);
        Progress.SetStageEnd(1, 1, showPauseUI: true);
        Assert.Equal(open, string.Join(' ', JustUnlocked));
    }

    /// <summary>The story may have lost an hour since the game was saved. The journal would lead there, and so nowhere.</summary>
    [Fact]
    public void AnHourThatIsNoMoreIsNoNews()
    {
        using var player = new TestPlayer();
        Progress.storylinesSave.Add(new() { storylineID = 9, stageSave = [new(9, 1) { stageLockState = StageLockState.UnlockableJustNow }] });
        Assert.Equal(["1-1", "3-1"], JustUnlocked);
    }

    [Fact]
    public void AnOpenDoorTakesTheColdHourAwayForGood()
    {
        using var player = new TestPlayer();
        Win(4, 1);
        Progress.SetStageStoryEventActive(4, 1, 3, 0, null, default);
        Progress.SetStageEnd(4, 1, showPauseUI: false);
        Assert.Equal(StageLockState.UnlockableJustNow, Progress.GetStageLockStatus(4, 2));
        Win(4, 2);
        Assert.Equal(StageLockState.Discarded, Progress.GetStageLockStatus(4, 2));
        Progress.SetStageEnd(4, 1, showPauseUI: false);
        Assert.Equal(StageLockState.Discarded, Progress.GetStageLockStatus(4, 2));
    }

    /// <summary>It was lived behind a shut door. Its stamp says so until somebody looks, and nobody has to.</summary>
    [Fact]
    public void AnHourThatIsUndoneLaterIsMarked()
    {
        using var player = new TestPlayer();
        Win(4, 1);
        Win(4, 2);
        Progress.SetStageStoryEventActive(4, 1, 3, 0, null, default);
        Progress.SetStageEnd(4, 1, showPauseUI: false);
        var cold = new StageIDPair(4, 2).StageSave!;
        Assert.Equal((true, true, false), (cold.IsKept, cold.IsChanged, cold.IsWaiting));
        cold.MarkAsRead_Enter();
        Assert.False(cold.IsChanged);
    }

    /// <summary>Plimm rows with the full one, whether she was lent two on another evening or not.</summary>
    [Fact]
    public void AnotherGoodEndOfTheSameHourIsNoNews()
    {
        using var player = new TestPlayer();
        var pier = new StageIDPair(2, 1).GetOrCreateStageSave!;
        pier.stageLockState = StageLockState.Visited;
        Progress.SetStageQuestEventActive(1, 1, 8, null, default);
        Assert.True(pier.IsChanged);
        Win(2, 1);
        Progress.SetStageQuestEventActive(1, 1, 9, null, default);
        Assert.False(pier.IsChanged);
    }

    [Fact]
    public void AStorylineIsCompleteWithoutItsPartOfTheFinalChapter()
    {
        using var player = new TestPlayer();
        Win(1, 1);
        Assert.Equal(0, Progress.GetCurrentCompletedStorylineCount());
        foreach (var stage in (List<StageIDPair>)[.. TestPlayer.StagesOf(1, last: 3), .. TestPlayer.StagesOf(2, last: 2)]) Win(stage.storylineID, stage.localStageID);
        Assert.Equal(2, Progress.GetCurrentCompletedStorylineCount());
    }

    /// <summary>Somebody left before the light had burned for its hour, and kept the lantern on another evening.</summary>
    [Fact]
    public void AnHourIsRememberedAsItEnded()
    {
        using var player = new TestPlayer();
        var hour = new StageIDPair(1, 1).GetOrCreateStageSave!;
        hour.SetQuestEventActive(8);
        hour.SetStageStatus(StageSaveStatus.Failed, forceSet: true);
        Assert.Equal("$<Stage1-1-InfoFailed>", hour.GetStageSummary()!.info);
    }

    [Fact]
    public void APowerCutTakesNothingOutOfThePast()
    {
        using var player = new TestPlayer();
        new StageIDPair(1, 1).GetOrCreateStageSave!.MarkAsRead_Enter();
        Progress.SetStageStoryEventActive(1, 1, 3, 0, null, default);
        player.Start();
        Assert.True(new StageIDPair(1, 1).StageSave!.IsStoryEventActive(3, 0));
        // Nor does the journal forget to tell what came of the hour.
        Assert.Equal((true, true), (ZData.Save.timelineSave.HasNew(), ZData.Save.mindmapSave.HasAnyUnreadMap()));
    }

    /// <summary>Korrin keeps the lantern on one evening, and lends it on the next.</summary>
    [Fact]
    public void ALossCountsUntilTheHourWentAnotherWay()
    {
        using var player = new TestPlayer();
        var hour = new StageIDPair(1, 1);
        foreach (var id in (int[])[1, 10]) Progress.SetStageQuestEventActive(1, 1, id, null, default);
        var lost = hour.StageSave!.eventSave.GetDecisiveQuestEvent();
        Assert.Equal((10, 1), (Standing(true), Standing(false)));

        int? Standing(bool isLost) => hour.StageInfo!.questChain.GetStanding(lost, isLost)?.id;
    }

    /// <summary>Lost at sea in two ways; the eleventh bowl kept warm, and carried to Quarl on another evening.</summary>
    [Theory]
    [InlineData(2, new[] { 1, 3, 2, 3 }, 3)]
    [InlineData(4, new[] { 1, 4, 3, 4 }, 4)]
    public void OfSeveralEndsTheLastOneIsTold(int storyline, int[] questEvents, int told)
    {
        using var player = new TestPlayer();
        foreach (var id in questEvents) Progress.SetStageQuestEventActive(storyline, 1, id, null, default);
        Assert.Equal(told, new StageIDPair(storyline, 1).StageSave!.eventSave.GetDecisiveQuestEvent()?.id);
    }

    [Fact]
    public void OnlyTheStageThatIsPlayedIsPartOfTheVisit()
    {
        using var player = new TestPlayer();
        ZData.Runtime.SetStageSessionIDP(new(5, 6), 2);
        Progress.SetStageStoryEventActive(1, 3, 1, 2, null, default);
        Progress.SetStageStoryEventActive(1, 1, 1, 0, null, default);
        Progress.SetStageTaskStatus(1, 3, 1, StageTaskStatus.Finished, forceSetStatus: false, alsoSetCurrentStageSessionData: true);
        Progress.SetStageCheckpointUnlocked(1, 1, 1);
        var visit = ZData.Runtime.stageSession;
        Assert.Equal([1], visit.tempTaskSave.Select(task => task.localTaskID));
        Assert.Equal([1], visit.tempEventSave.storyEventSave.Select(ev => ev.id));
        Assert.Equal(("Korrin", 2), (visit.RoleName, visit.CheckpointID));
        ZData.Runtime.SetStageSessionIDP(StageIDPair.Null, 5);
        Assert.Equal((null, -1, false), (visit.RoleName, visit.CheckpointID, visit.tempEventSave.HasStoryEvent));
    }

    [Fact]
    public void TheLastSceneAskedForWins()
    {
        using var player = new TestPlayer();
        player.Game.OpenScene("main");
        ZyrelDataManager.Instance.LoadZyrelStage(new StageIDPair(1, 1).StageInfo, isRestart: false, ZyrelRuntimeData.CheckpointIDNull);
        ZyrelDataManager.Instance.LoadMainScene(forceReload: false);
        player.Game.Run(2);
        Assert.Equal(("main", true), (Scenes.Active.Name, ZData.Runtime.CurrentStage.IsNull));
    }

    /// <summary>An action list goes on only when it is called back.</summary>
    [Fact]
    public void WhoeverWaitsForANoticeIsCalledBackOnce()
    {
        using var player = new TestPlayer();
        var calls = 0;
        var news = new List<bool>();
        Action? shown = null;
        void Write(int ev) => Progress.SetStageStoryEventActive(1, 1, ev, 0, () => calls++, default);
        void Listen(StageIDPair stage, int id, int option, bool isNew, Action? onEnd, NewEventPopup.CallbackPhase phase)
        {
            news.Add(isNew);
            shown = onEnd;
        }

        Write(1);
        Assert.Equal(1, calls);
        ZyrelEventManager.Instance.OnStageStoryEventChange += Listen;
        Write(1);
        Write(8);
        Assert.Equal(1, calls);
        shown!();
        Write(99);
        ZyrelEventManager.Instance.OnStageStoryEventChange -= Listen;
        Assert.Equal(3, calls);
        Assert.Equal([false, true], news);
    }

    [Fact]
    public void ComingBackToAFlagLetsThePlayerSkipAhead()
    {
        using var player = new TestPlayer();
        ZyrelTimeCenter.SetRuntimeFFAvailable(false, refreshIndicator: false);
        Progress.SetStageAccessFlag(1, 1, 2);
        Assert.False(ZyrelTimeCenter.IsRuntimeFFAvailable());
        Progress.SetStageAccessFlag(1, 1, 2);
        Assert.True(ZyrelTimeCenter.IsRuntimeFFAvailable());
        ZyrelTimeCenter.SetRuntimeFFAvailable(false, refreshIndicator: false);
    }

    private static void Win(int storylineID, int stageID)
    {
        Progress.SetStageStatus(storylineID, stageID, StageSaveStatus.Success, alsoSetCurrentStageSessionData: false);
        Progress.SetStageEnd(storylineID, stageID, showPauseUI: false);
    }
}
