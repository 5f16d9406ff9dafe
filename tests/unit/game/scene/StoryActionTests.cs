namespace Zyrel.Tests;

public class StoryActionTests
{
    private const float NextFrame = -1;

    private static TestPlayer Enter(string stage)
    {
        var player = new TestPlayer();
        ZData.Runtime.SetStageSessionIDP(new(stage), ZyrelRuntimeData.CheckpointIDNull);
        return player;
    }

    /// <summary>What an action answers until it is done; at most five times.</summary>
    private static float[] Poll(ListAction action)
    {
        var answers = new List<float>();
        action.IsRunning = false;
        do answers.Add(action.Run());
        while (answers[^1] != 0 && answers.Count < 5);
        return [.. answers];
    }

    private static bool Check(ActionZyrelDataCheck action) => action.End() == action.Yes;

    [Fact]
    public void WritingTakesAsLongAsThereIsSomethingToSee()
    {
        using var player = Enter("1-1");
        (ActionZyrelDataSet Writes, float First, float Again, ActionZyrelDataCheck Asks)[] cases =
        [
            (new() { dataCategory = ZyrelDataSetActionCategory.StageTaskSetStatus, localEntryID = 1, setTaskStatus = StageTaskStatus.Finished }, 3.5f, NextFrame,
                new() { dataCategory = ZyrelDataCheckActionCategory.StageTaskCheckStatus, localEntryID = 1, checkTaskStatus = StageTaskStatus.Finished }),
            (new() { dataCategory = ZyrelDataSetActionCategory.StageClueSetCollected, localEntryID = 1 }, 3.5f, NextFrame,
                new() { dataCategory = ZyrelDataCheckActionCategory.StageClueCheckCollected, localEntryID = 1 }),
            (new() { dataCategory = ZyrelDataSetActionCategory.StageButterflyEffect, localEntryID = 1 }, 3.5f, NextFrame,
                new() { dataCategory = ZyrelDataCheckActionCategory.StageCheckButterflyEffect, localEntryID = 1 }),
            (new() { dataCategory = ZyrelDataSetActionCategory.StageCheckpointSetUnlocked, localEntryID = 1 }, NextFrame, NextFrame,
                new() { dataCategory = ZyrelDataCheckActionCategory.StageCheckpointCheckUnlocked, localEntryID = 1 }),
            (new() { dataCategory = ZyrelDataSetActionCategory.SetAccessFlag, localEntryID = 1 }, NextFrame, NextFrame,
                new() { dataCategory = ZyrelDataCheckActionCategory.CheckAccessFlag, localEntryID = 1 }),
            (new() { dataCategory = ZyrelDataSetActionCategory.ZyrelGlobalVariable, gvarName = "Kindness_1", setBoolValue = true }, NextFrame, NextFrame,
                new() { dataCategory = ZyrelDataCheckActionCategory.ZyrelGlobalVariable, gvarName = "Kindness_1" }),
            (new() { dataCategory = ZyrelDataSetActionCategory.ZyrelSceneVariable, svarName = "sv_lamp_on", setBoolValue = true }, NextFrame, NextFrame,
                new() { dataCategory = ZyrelDataCheckActionCategory.ZyrelSceneVariable, svarName = "sv_lamp_on" }),
            (new() { dataCategory = ZyrelDataSetActionCategory.QuestEvent, localEntryID = 1 }, NextFrame, NextFrame,
                new() { dataCategory = ZyrelDataCheckActionCategory.QuestEvent, localEntryID = 1 }),
            (new() { dataCategory = ZyrelDataSetActionCategory.CurrencyDrop, stringParam1 = "drop_rattle" }, NextFrame, NextFrame,
                new() { dataCategory = ZyrelDataCheckActionCategory.CurrencyDropCollected, stringParam1 = "drop_rattle" }),
            (new() { dataCategory = ZyrelDataSetActionCategory.Memorie, localEntryID = 301 }, NextFrame, NextFrame,
                new() { dataCategory = ZyrelDataCheckActionCategory.Memorie, localEntryID = 301 }),
        ];
        foreach (var (writes, first, again, asks) in cases)
        {
            Assert.False(Check(asks), $"{writes.dataCategory} before");
            Assert.Equal([first, 0], Poll(writes));
            Assert.True(Check(asks), $"{writes.dataCategory} after");
            Assert.Equal([again, 0], Poll(writes));
        }
    }

    [Fact]
    public void AnEventWaitsUntilItWasSeen()
    {
        using var player = Enter("1-1");
        Action? goOn = null;
        void Show(StageIDPair stage, int id, int option, bool isNew, Action? onEnd, NewEventPopup.CallbackPhase phase) => goOn = onEnd;
        ZyrelEventManager.Instance.OnStageStoryEventChange += Show;
        var gives = new ActionZyrelDataSet { dataCategory = ZyrelDataSetActionCategory.StoryEvent, localEntryID = 1 };
        Assert.Equal([NextFrame, NextFrame, NextFrame, NextFrame, NextFrame], Poll(gives));
        goOn!();
        Assert.Equal(0, gives.Run());
        ZyrelEventManager.Instance.OnStageStoryEventChange -= Show;
        Assert.Equal([NextFrame, 0], Poll(gives));
    }

    [Fact]
    public void AnEventBelongsToThisVisitOrToHistory()
    {
        using var player = Enter("1-1");
        Poll(new ActionZyrelDataSet { dataCategory = ZyrelDataSetActionCategory.StoryEvent, localEntryID = 1, isCurrentStage = false, idStoryline = 3, idLocalStage = 1 });
        Poll(new ActionZyrelDataSet { dataCategory = ZyrelDataSetActionCategory.StoryEvent, localEntryID = 8 });
        ActionZyrelDataCheck Ask(int id) => new() { dataCategory = ZyrelDataCheckActionCategory.StoryEvent, localEntryID = id };
        Assert.False(Check(Ask(1)));
        Assert.True(Check(Ask(8)));
        ZData.Runtime.SetStageSessionIDP(StageIDPair.Null, ZyrelRuntimeData.CheckpointIDNull);
        ZData.Runtime.SetStageSessionIDP(new("1-1"), ZyrelRuntimeData.CheckpointIDNull);
        Assert.False(Check(Ask(8)));
        var history = Ask(8);
        history.checkHistoryRecord = true;
        Assert.True(Check(history));
        Assert.True(Check(new() { dataCategory = ZyrelDataCheckActionCategory.StoryEvent, localEntryID = 1, isCurrentStage = false, storylineID = 3, localStageID = 1 }));
    }

    [Fact]
    public void AStageEndsAndWithoutOneNothingIsWritten()
    {
        using var player = Enter("1-1");
        Assert.Equal([0.6f, 0], Poll(new ActionZyrelDataSet { dataCategory = ZyrelDataSetActionCategory.StageEnd, setStageStatus = StageSaveStatus.Success }));
        Assert.Equal(StageSaveStatus.Success, ZData.Runtime.GetCurrentStageSessionStatus());
        ZData.Runtime.SetStageSessionIDP(StageIDPair.Null, ZyrelRuntimeData.CheckpointIDNull);
        Assert.Equal([NextFrame, 0], Poll(new ActionZyrelDataSet { dataCategory = ZyrelDataSetActionCategory.StageClueSetCollected, localEntryID = 2 }));
        Assert.Contains(player.Game.Lines, line => line.Level == LogLevel.Warning);
        Assert.Equal([NextFrame, 0], Poll(new ActionZyrelDataSave()));
        Assert.Contains(player.Files, file => file.StartsWith("ZyrelSaveData"));
    }

    [Fact]
    public void AListGoesAnotherWayEachTime()
    {
        static int[] Count(ActionCheckExecuteCount action) => [.. Enumerable.Range(0, 5).Select(_ => action.Endings.IndexOf(action.End()))];
        Assert.Equal([0, 1, 2, 2, 2], Count(new() { Endings = [new(), new(), new()] }));
        var random = Count(new() { Endings = [new(), new(), new()], randomBranch = true });
        Assert.All(random.Zip(random.Skip(1)), static pair => Assert.NotEqual(pair.First, pair.Second));
        Assert.Equal([0, 0, 0, 0, 0], Count(new() { Endings = [new()], randomBranch = true }));
    }

    [Fact]
    public void ThingsAreNamedAndSwitchedByTheirKeys()
    {
        using var game = new TestGame();
        var (hook, wall, lamp) = (game.Make("hook").Add<Hotspot>(), game.Make("wall"), game.Make("lamp"));
        var korrin = game.Make("korrin").Add<Character>(korrin => korrin.IsPlayer = true);
        game.Make("names").Add<SceneObjectDictionary>(names => names.sceneObjectDict = [new() { key = "hook", value = hook.Object }, new() { key = "wall", value = wall }]);
        Assert.Equal([0], Poll(new ActionOnOffSwitch { switchPairs = [new() { key = "hook" }, new() { key = "wall" }] }));
        Assert.False(hook.IsOn);
        Assert.Equal(["Switchable Component Not Found on Target: wall"], game.Errors);

        var list = game.Make("list").Add<ActionList>(list => list.Actions =
        [
            new ActionSceneObjectDictionary { refKey = "wall", refValue = lamp },
            new ActionSceneObjectDictionary { refKey = "it", valueSource = ActionSceneObjectDictionary.SetValueSource.InvokerHotspot },
        ]);
        list.Run(hook);
        game.Run(4);
        var names = SceneObjectDictionary.Instance!;
        Assert.Equal([lamp, hook.Object, korrin.Object, null, null],
            ((string[])["wall", "it", "_player", "_narrator2", "nobody"]).Select(key => names.GetSceneObject(key)));
        Assert.Equal(wall, names.GetSceneObject("wall", useStatic: true));
        Assert.Equal(["SceneObjectDictionary KeyNotFound: nobody"], game.Lines.Where(line => line.Level == LogLevel.Warning).Select(line => line.Text));
    }
}
