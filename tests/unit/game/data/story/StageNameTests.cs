namespace Zyrel.Tests;

public class StageNameTests
{
    [Theory]
    [InlineData("3-12", "3-12", 0)]
    [InlineData("", "0-0", 0)]
    [InlineData("3", "3-0", 1)]
    [InlineData("3-x", "3-0", 0)]
    [InlineData("1-2-3", "1-2", 1)]
    public void NamesAreReadAsFarAsTheyMakeSense(string text, string stage, int errors)
    {
        using var game = new TestGame();
        Assert.Equal((stage, errors), (new StageIDPair(text).ToString(), game.Errors.Count()));
    }

    [Fact]
    public void AStageOfTheFinalChapterIsTheSameByBothNames()
    {
        using var player = new TestPlayer();
        StageIDPair own = new(1, 3), shown = new(5, 6);
        Assert.True(own.Equals(shown) && !own.RawEquals(shown));
        Assert.Equal("The lamp", new Dictionary<StageIDPair, string> { [own] = "The lamp" }[shown]);
        Assert.Same(own.StageInfo, shown.StageInfo);
        Assert.Same(own.GetOrCreateStageSave, shown.StageSave);
        Assert.Equal(["5-6", "5-2", "5-6", "1-4"],
            new[] { own.AliasIDP, own.DisplayAlias, shown.DisplayAlias, shown.NextStageIDPair(validate: true) }.Select(stage => stage.ToString()));
        Assert.True(own.IsStageFromFinalChapter && !new StageIDPair(1, 1).IsStageFromFinalChapter);
        Assert.Equal("1-3", own.StageInfo!.IDPair.ToString());
    }

    [Fact]
    public void ChainsTellWhatLeadsWhere()
    {
        var chain = new IDChain("1-2-3/1-4/5-3");
        Assert.Equal([(1, 2), (2, 3), (1, 4), (5, 3)], chain.EnumerateIDPairs());
        Assert.Equal([1, 2, 3, 5, 3], chain.EnumerateIdsFromChainEndWith(3, inReverse: false));
        Assert.Equal([3, 2, 1, 3, 5], chain.EnumerateIdsFromChainEndWith(3, inReverse: true));
        Assert.Equal([2, 5], chain.EnumeratePreviousIDs(3));
        Assert.Empty(default(IDChain).EnumerateIDPairs());
        Assert.Null(IDChain.Parse("1-2-/3"));
    }
}
