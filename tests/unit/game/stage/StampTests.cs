namespace Zyrel.Tests;

public class StampTests
{
    private static StageEventStamp Make(TestScreen screen) =>
        Assets.Get<Template>("events/stamp").Make<StageEventStamp>(screen.Box("holder", 0, 0));

    [Theory]
    [InlineData(0, -1, 0, new int[0])]
    [InlineData(3, 1, 1, new[] { 0, 2, 3 })]
    [InlineData(3, -1, 3, new[] { 0, 1, 2 })]
    [InlineData(2, 0, 0, new[] { 1, 2 })]
    [InlineData(2, 5, 2, new[] { 0, 1 })]
    public void APileShowsOneOfItsCards(int count, int front, int facePlace, int[] boardPlaces)
    {
        using var screen = new TestScreen();
        var stamp = Make(screen);
        stamp.SetOverriddenBackboardCount(4, -1);
        stamp.SetOverriddenBackboardCount(count, front);
        Assert.Equal(stamp.overriddenOffset * facePlace, stamp.offsetRoot.Anchored);
        var places = new List<Vector2>();
        foreach (var board in stamp.coveredBoardsRoot.Object.Children) places.Add(board.Rect!.Anchored);
        Assert.Equal(boardPlaces.Select(place => stamp.overriddenOffset * place), places);
    }

    [Theory]
    [InlineData(StageEventStamp.StampType.Event, null)]
    [InlineData(StageEventStamp.StampType.ButterflyEffect, "RaysButterfly")]
    [InlineData(StageEventStamp.StampType.Quest, "RaysButterfly")]
    [InlineData(StageEventStamp.StampType.QuestStart, null)]
    [InlineData(StageEventStamp.StampType.QuestComplete, "RaysWon")]
    [InlineData(StageEventStamp.StampType.QuestFailed, "RaysLost")]
    public void OnlyWhatCanBeReadShines(StageEventStamp.StampType type, string? rays)
    {
        using var screen = new TestScreen();
        var stamp = Make(screen);
        stamp.SetType(type, EventStampIconStyle.Stack);
        stamp.SetGlow(true);
        Assert.Equal(rays, Shining());
        stamp.SetFlipped(true, false);
        stamp.SetGlow(true);
        Assert.Null(Shining());

        string? Shining() => new[] { stamp.glowWin, stamp.glowLose, stamp.glowButterfly }.SingleOrDefault(glow => glow.Object.Active)?.Object.Name;
    }

    [Fact]
    public void PartsOnOtherLayersStayWithTheirCard()
    {
        using var screen = new TestScreen();
        var (below, above) = (screen.Box("below", 0, 0), screen.Box("above", 0, 0));
        var stamp = Make(screen);
        stamp.SetSplitParent(below.Rect, above.Rect);
        stamp.SetAnchoredPosition(new(50, 20));
        stamp.AnimateShowUp(showup: false, pitchShift: 1);
        screen.Game.Run(2);
        Assert.Equal(1, stamp.canvasGroup.Alpha);
        screen.Game.RunSeconds(0.3);
        foreach (var part in new[] { stamp.Object, below.Children[0], above.Children[0] })
            Assert.Equal((new Vector2(50, 20), 0.6f, 0f), (part.Rect!.Anchored, part.Rect.LocalScale.X, part.Get<CanvasGroup>()!.Alpha));
        stamp.Object.Destroy();
        screen.Game.Run();
        Assert.Equal((0, 0), (below.Children.Count, above.Children.Count));
    }
}
