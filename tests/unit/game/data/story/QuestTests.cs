namespace Zyrel.Tests;

public class QuestTests
{
    /// <summary>The lantern's quest: 3, 7 and 10 are of level 1, 4, 8 and 9 of level 2; 5 takes over what led to it.</summary>
    [Theory]
    [InlineData("1 2 3 7", "1 2 3 7")]
    [InlineData("1 2 3 7 4", "1 2 4")]
    [InlineData("1 2 3 7 5", "1 2 3 7 5")]
    [InlineData("1 2 3 7 4 5 8", "1 2 4 5 8")]
    [InlineData("10 8", "8")]
    [InlineData("9 4 5", "9 4 5")]
    public void AHigherLevelOverridesALowerOne(string happened, string counting)
    {
        using var player = new TestPlayer();
        var stage = new StageIDPair(1, 1).GetOrCreateStageSave!;
        var ids = happened.Split(' ').Select(int.Parse).ToArray();
        foreach (var id in ids) stage.SetQuestEventActive(id);
        Assert.Equal(counting, string.Join(' ', ids.Where(id => stage.IsQuestEventActive(id, checkOverrideLevel: true))));
    }

    [Theory]
    [InlineData(8, true, true, 8)]
    [InlineData(9, true, false, 9)]
    [InlineData(7, false, false, 8)]
    public void OnlyTheFirstSuccessCountsForEverything(int happened, bool isComplete, bool isFirst, int shown)
    {
        using var player = new TestPlayer();
        var stage = new StageIDPair(1, 1).GetOrCreateStageSave!;
        stage.SetQuestEventActive(happened);
        Assert.Equal((isComplete, isFirst), (stage.IsQuestComplete(anyComplete: true), stage.IsQuestComplete(anyComplete: false)));
        Assert.Equal(shown, stage.IDPair.StageInfo!.questChain.GetActiveOrDefaultSuccessEvent(stage)!.id);
    }

    [Fact]
    public void AQuestThatLeadsBackToItselfStillHasAnEnd()
    {
        using var player = new TestPlayer();
        StageQuestEvent one = new() { info = { id = 1 }, passiveOverrideLevel = true, overrideLevel = 1 };
        StageQuestEvent other = new() { info = { id = 2 }, passiveOverrideLevel = true, overrideLevel = 3 };
        var quest = new StageQuestChain { events = [one, other], chains = new("1-2-1/2-1") };
        ZyrelDataManager.Instance.ConfigData = new()
        {
            storylines = new() { storylines = [new() { storylineID = 1, stages = [new() { localStageID = 1, questChain = quest }] }] },
        };
        var stage = new StageIDPair(1, 1).GetOrCreateStageSave!;
        stage.SetQuestEventActive(1);
        stage.SetQuestEventActive(2);
        Assert.Equal(3, one.GetOverrideLevel(stage.IDPair, fromSession: false));
        Assert.Equal(3, one.GetOverrideLevel(stage.IDPair, fromSession: false));
        Assert.Single(player.Game.Errors);
    }
}
