namespace Zyrel.Tests;

public class ConditionTests
{
    /// <summary>In this game 1-1 was won and 2-1 lost, "take it" was said, and of two outcomes the better one counts.</summary>
    [Theory]
    [InlineData("SUCCESS:1-1", true)]
    [InlineData("success:2-1", false)]
    [InlineData("failed:2-1", true)]
    [InlineData("success:3-2", false)]
    [InlineData("event:1-1:2", true)]
    [InlineData("event:1-1:2:10", true)]
    [InlineData("event:1-1:2:20", false)]
    [InlineData("quest:1-1:8", true)]
    [InlineData("quest:1-1:7", false)]
    [InlineData("mindnode:1:4", false)]
    [InlineData("fullmoon:1-1", true)]
    [InlineData("", false)]
    public void CodesAskThePlayersProgress(string code, bool holds)
    {
        using var player = new TestPlayer();
        var boathouse = new StageIDPair(1, 1).GetOrCreateStageSave!;
        boathouse.SetStageStatus(StageSaveStatus.Success, forceSet: true);
        boathouse.SetStoryEventActive(2, 10);
        boathouse.SetQuestEventActive(7);
        boathouse.SetQuestEventActive(8);
        new StageIDPair(2, 1).GetOrCreateStageSave!.SetStageStatus(StageSaveStatus.Failed, forceSet: true);
        Assert.Equal(holds, ZyrelConditionGroup.FromConditionCode(code).Evaluate(emptyIsTrue: false));
    }

    /// <summary>Group 1 asks itself through 2; 3 has an unknown member; 4 is empty.</summary>
    [Theory]
    [InlineData(1, false, 1)]
    [InlineData(3, true, 0)]
    [InlineData(4, false, 0)]
    [InlineData(5, false, 0)]
    public void GroupsMayLeadNowhereButNeverInCircles(int group, bool holds, int errors)
    {
        using var player = new TestPlayer();
        var yes = new ZyrelCondition { conditionType = ZyrelConditionType.Undefined };
        ZyrelDataManager.Instance.ConfigData = new()
        {
            conditionConfig = new()
            {
                conditionGroups =
                [
                    new() { groupID = 1, conditions = [yes], subGroups = [2] },
                    new() { groupID = 2, logicMode = ZyrelConditionGroupMode.Or, subGroups = [1] },
                    new() { groupID = 3, logicMode = ZyrelConditionGroupMode.Or, subGroups = [99, 6] },
                    new() { groupID = 4 },
                    new() { groupID = 5, conditions = [yes], subGroups = [4] },
                    new() { groupID = 6, conditions = [yes] },
                ],
            },
        };
        Assert.Equal((holds, errors), (ZData.Config.conditionConfig.EvaluateGroup(group), player.Game.Errors.Count()));
    }
}
