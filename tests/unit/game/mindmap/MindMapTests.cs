namespace Zyrel.Tests;

public class MindMapTests
{
    [Fact]
    public void EveryWayOnTheBoardHasItsWayBack()
    {
        var cell = new ZyrelMindmapXY(2, 3);
        for (var dir = 1; dir <= 6; dir++) Assert.Equal(cell, cell.Adjacent(dir).Adjacent((dir + 2) % 6 + 1));
        Assert.Equal((cell, new ZyrelMindmapXY(1, 2)), (cell.Adjacent(7), cell.Adjacent(6)));
        Assert.Equal(cell, ZyrelMindmapPieceCluster.SnappedXY(ZyrelMindmapPieceCluster.GetXYPosition(cell) + new Vector2(70, -60)));
    }

    [Fact]
    public void ThingsLieOnOneCellOnly()
    {
        var board = new ZyrelMindmapXYDict();
        board.Set(1, new(0, 0));
        board.Set(2, new(5, 5));
        board.Set(3, new(5, 5));
        board.Set(2, new(0, 0));
        Assert.Equal([new(0, 0)], board.GetXyOverlaps());
        Assert.Equal([3], board.GetIDList(new(5, 5)));
    }

    [Theory]
    [InlineData("s12/e3", "S12/E3", 12, 0)]
    [InlineData("", "", 0, 0)]
    [InlineData("D5", "D5", 0, 0)]
    [InlineData("D5//A2", "", 0, 1)]
    [InlineData("Dx", "", 0, 1)]
    public void LinksAreReadAsWritten(string code, string written, int inferred, int errors)
    {
        using var game = new TestGame();
        var link = new ZyrelMindNodeLink(code);
        Assert.Equal((written, inferred, errors), (link.GenerateLinkCode(), link.GetDirectionOutlink(0), game.Errors.Count()));
    }

    [Theory]
    [InlineData("a/b", "b\\a\\c", true)]
    [InlineData("a/b", "a", false)]
    [InlineData("A", "a", false)]
    [InlineData("", "a", false)]
    [InlineData("x", "", false)]
    public void ACardNeedsAllTheTags(string wanted, string tags, bool matches) =>
        Assert.Equal(matches, new ZyrelMindNode { tags = tags }.MatchTag(wanted));
}
