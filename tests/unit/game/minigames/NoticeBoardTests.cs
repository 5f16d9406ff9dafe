namespace Zyrel.Tests;

public class NoticeBoardTests
{
    private static ZyrelCrewBBSUI Open(TestStage stage, int group)
    {
        var minigame = ZData.Config.minigameConfig.GetMinigameVar("board")!;
        var screen = minigame.asrefTemplate!.Make(StageUI.Current!.Object);
        var board = screen.GetBelow<ZyrelCrewBBSUI>(withInactive: true)!;
        board.testID = group;
        screen.Get<IMinigameScreen>()!.Open(minigame, rewrite: false, static (_, _) => { });
        screen.Get<MinigameUI_BBS>()!.OnClickEnter();
        stage.Game.RunSeconds(1.2);
        return board;
    }

    [Fact]
    public void EveryFaceLeadsToItsNotice()
    {
        using var stage = new TestStage();
        var board = Open(stage, 1);
        var count = ZData.Config.bbsConfig.GetGroup(1)!.posts.Count;
        Assert.Equal(count, board.Object.GetAllBelow<ZyrelCrewBBSAvatarIcon>().Count);
        for (var index = count - 1; index >= 0; index--)
        {
            board.view.ScrollToPostIndex(index);
            stage.Game.RunSeconds(0.6);
            Assert.Equal(index, board.view.GetCurrentScrollPostIndex());
        }
        // Three quick presses lead three notices further.
        for (var times = 0; times < 3; times++) board.view.ScrollToAdjacentPost(next: true);
        stage.Game.RunSeconds(0.6);
        Assert.Equal(3, board.view.GetCurrentScrollPostIndex());
        for (var times = 0; times < 9; times++) board.view.ScrollToAdjacentPost(next: true);
        stage.Game.RunSeconds(0.6);
        Assert.Equal(0, board.view.scroll.Position);
    }

    [Fact]
    public void OnABoardWithoutNoticesTheNextOneIsNowhere()
    {
        using var stage = new TestStage();
        var board = Open(stage, 999);
        board.view.ScrollToAdjacentPost(next: true);
        stage.Game.RunSeconds(0.6);
        Assert.Equal(1, board.view.scroll.Position);
    }

    [Fact]
    public void WhoeverNobodyKnowsIsKnownByTheBareName()
    {
        using var stage = new TestStage();
        var group = new ZyrelCrewBBSInfoGroup { id = 77, posts = [new() { fromRole = "a stranger", info = "Good evening.", replies = [new() { fromRole = "dunvey", toRole = "nobody", info = "To whom?" }] }] };
        ZData.Config.bbsConfig.groups.Add(group);
        Open(stage, group.id);
        ZData.Config.bbsConfig.groups.Remove(group);
        Assert.True(TestStage.Says("a stranger") && TestStage.Says("To whom?") && !TestStage.Says("nobody"));
    }
}
