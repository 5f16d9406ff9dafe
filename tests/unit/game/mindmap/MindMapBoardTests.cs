namespace Zyrel.Tests;

/// <summary>Played on the game's own maps, without a screen.</summary>
public class MindMapBoardTests
{
    [Fact]
    public void EveryMapIsThoughtThroughInWhateverOrder()
    {
        using var player = new TestPlayer();
        foreach (var map in ZData.Config.mindmapConfig.maps)
        {
            // Nobody has ever thought what the box marked MAYBE asks for.
            int[] thoughts = [.. map.nodes.Where(static node => node is { IsInfer: true, info: not "" }).Select(static node => node.id)];
            foreach (var order in Orders.Of(thoughts))
            {
                ZData.Save.mindmapSave.maps.Clear();
                var board = LayOut(map.id, isReversed: order[0] != thoughts[0]);
                while (Array.Exists(order, thought => TryThink(board, thought))) { }
                var inTheWay = string.Join(", ", board.Overlaps().Select(static overlap => string.Join(" on ", overlap.cards)));
                Assert.True(board.IsMindmapFinished() && inTheWay == "", $"map {map.id}, after {string.Join(' ', order)}: {inTheWay}");
            }
        }
    }

    [Fact]
    public void OneCardCanMakeTwoThoughts()
    {
        using var player = new TestPlayer();
        var board = LayOut(5);
        foreach (var thought in (int[])[7, 17]) TryThink(board, thought);
        // Both scraps hang together now. The second question is laid as far from the first as they are from each other.
        var (scrap, question, second) = (Find(25), Find(26), Find(36));
        board.Move(second.clusterId, question.mapXy + Find(35).mapXy - scrap.mapXy - second.mapXy);
        board.Move(scrap.clusterId, question.mapXy - scrap.mapXy);
        var made = board.Think(board.Overlaps([scrap.id, 35]));
        Assert.Equal([27, 37], made.Order());
        Assert.Contains(8, board.Follow());
        Assert.True(board.IsMindmapFinished());
        Assert.Single(made.Select(thought => Find(thought).clusterId).Distinct());

        ZyrelMindNode_Save Find(int node) => board.Get(node, autoCreate: false)!;
    }

    [Theory]
    [InlineData(3, 5, 6, DropResponseType.Infer)]
    [InlineData(3, 5, 26, DropResponseType.Mismatch)]
    [InlineData(3, 6, 26, DropResponseType.Questions)]
    [InlineData(3, 5, 15, DropResponseType.Answers)]
    [InlineData(3, 4, 13, DropResponseType.Overlap)]
    [InlineData(8, 5, 15, DropResponseType.Mismatch)]
    public void TheBoardAnswersToWhatWasLaidDown(int map, int card, int onto, DropResponseType answer)
    {
        using var player = new TestPlayer();
        var board = LayOut(map);
        var (laid, below) = (board.Get(card, autoCreate: false)!, board.Get(onto, autoCreate: false)!);
        board.Move(laid.clusterId, below.mapXy - laid.mapXy);
        Assert.Equal(answer, Assert.Single(board.Overlaps([card])).answer);
        Assert.Empty(board.Overlaps([1]));
    }

    [Theory, InlineData("", "S3"), InlineData("S3", "")]
    public void AQuestionThatLeadsToNoThoughtIsNotAnswered(string key, string question)
    {
        using var player = new TestPlayer();
        var map = new ZyrelMindMap { id = 99, nodes =
        [
            new() { id = 1, type = ZyrelMindNodeType.Key, linkCode = key },
            new() { id = 2, type = ZyrelMindNodeType.Lock, linkCode = question },
            new() { id = 3, type = ZyrelMindNodeType.Infer },
        ] };
        ZData.Config.mindmapConfig.maps.Add(map);
        var board = ZData.Save.mindmapSave.Get(99, autoCreate: true)!;
        foreach (var card in (int[])[1, 2]) board.Place(card, new(0, 0));
        var answer = Assert.Single(board.Overlaps()).answer;
        ZData.Config.mindmapConfig.maps.Remove(map);
        Assert.Equal(DropResponseType.Mismatch, answer);
    }

    [Fact]
    public void ABoardIsAsItWasAfterTheGameWasKilled()
    {
        using var player = new TestPlayer();
        var board = LayOut(3);
        TryThink(board, 7);
        board.Pan(new(-2, 3));
        var before = Records.Write(board);
        ZyrelDataManager.Instance.SaveCurrentPlayerData();
        player.Start();
        board = ZData.Save.mindmapSave.Get(3, autoCreate: false)!;
        Assert.Equal(before, Records.Write(board));
        Assert.Empty(board.Follow());
        foreach (var thought in (int[])[17, 27, 37, 47]) Assert.True(TryThink(board, thought));
        Assert.True(board.IsMindmapFinished());
    }

    /// <summary>All cards of a map, far from one another.</summary>
    private static ZyrelMindMap_Save LayOut(int id, bool isReversed = false)
    {
        var (map, board) = (ZData.Config.mindmapConfig.Get(id)!, ZData.Save.mindmapSave.Get(id, autoCreate: true)!);
        board.Place(map.GetStartNode()!.id, map.startNodeXY);
        var cards = map.nodes.FindAll(static node => node.IsEvent);
        if (isReversed) cards.Reverse();
        for (var i = 0; i < cards.Count; i++) board.Place(cards[i].id, new(30 * (i + 1), 0));
        return board;
    }

    /// <summary>Lays an answer onto its question, if both are there.</summary>
    private static bool TryThink(ZyrelMindMap_Save board, int thought)
    {
        var map = ZData.Config.mindmapConfig.Get(board.id)!;
        if (board.Pieces.Where(piece => map.FindNode(piece.id)!.link.GetDirectionOutlink(0) == thought).ToList() is not [var one, .., var other] || one.clusterId == other.clusterId) return false;
        board.Move(one.clusterId, other.mapXy - one.mapXy);
        Assert.Equal([thought], board.Think(board.Overlaps([one.id])));
        Assert.Empty(board.Overlaps(board.Follow()));
        return true;
    }
}
