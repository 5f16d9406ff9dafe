namespace Zyrel.Tests;

public class MindMapScreenTests
{
    private static ZyrelMindMap_Save Board => ZData.Save.mindmapSave.Get(1, autoCreate: true)!;

    [Fact]
    public void ACardLandsWhereItIsSeenAndNotWhereTheHandHoldsIt()
    {
        using var screen = new TestScreen();
        var map = Open(screen);
        var card = map.shelf.GetPiece(3)!.rectTransform;
        var (corner, cell) = (card.ToScreen(new(70, -60)), map.grid.GetXYScreenPosition(new(1, 1)));
        Drag(screen, corner, cell + corner - card.ToScreen());
        Assert.Equal(new(1, 1), Board.Get(3, autoCreate: false)!.mapXy);
        Assert.Null(map.shelf.GetPiece(3));
    }

    [Theory, InlineData(Key.Right), InlineData(Key.Escape), InlineData(Key.X)]
    public void WhoeverTakesUpTheKeysInTheMiddleOfADragPutsTheCardBack(Key key)
    {
        using var screen = new TestScreen();
        var map = Open(screen);
        var card = map.shelf.GetPiece(3)!.rectTransform.ToScreen();
        Hold(screen, card, card, card + new Vector2(0, -300));
        screen.Hold(TestScreen.Keys(key) with { Mouse = Input.Current.Mouse });
        screen.Hold(InputFrame.Empty);
        Assert.False(Board.HasOnMap(3));
        Assert.NotNull(map.shelf.GetPiece(3));
        Assert.True(map.canvasGroup.Interactable, "the board goes as well");
    }

    [Theory, InlineData(Key.Space), InlineData(Key.Enter)]
    public void KeysTakeACardFromTheLineAndLayItDown(Key key)
    {
        using var screen = new TestScreen();
        Open(screen);
        var before = Board.Pieces.Count();
        screen.Hold(InputFrame.Empty);
        foreach (var press in (Key[])[Key.Tab, key, key])
        {
            screen.Press(TestScreen.Keys(press));
            screen.Hold(InputFrame.Empty);
        }
        Assert.True(Board.Pieces.Count() > before);
    }

    [Fact]
    public void WhileAThoughtIsToldNothingCanBeTaken()
    {
        using var screen = new TestScreen();
        var map = Open(screen, 3, 4);
        Board.Move(Board.Get(6, autoCreate: false)!.clusterId, new(0, 1));
        map.grid.Refresh();
        Drag(screen, PlaceOf(6), PlaceOf(5));
        Assert.True(Board.HasOnMap(7) && Board.HasOnMap(8));
        var before = Records.Write(Board);
        Drag(screen, PlaceOf(1), PlaceOf(1) + new Vector2(200, -200));
        Assert.Equal(before, Records.Write(Board));

        Vector2 PlaceOf(int id) => map.grid.GetPiece(id)!.rectTransform.ToScreen();
    }

    [Fact]
    public void WhoeverLeftInTheMidstOfTheCelebrationSeesTheConclusionThatCanStillBeUsed()
    {
        using var screen = new TestScreen();
        new StageIDPair(1, 2).GetOrCreateStageSave!.SetStoryEventActive(21, 0);
        Board.Place(8, new(8, 0));
        var map = Open(screen, 20);
        // First comes what was done without thinking.
        screen.Game.RunSeconds(7);
        // That is where guides point.
        var found = Scenes.FindAnywhere("QEDNode")!.Get<ZyrelMindmapPiece>()!;
        Assert.Equal((8, map.grid.GetXYScreenPosition(default)), (found.ID, found.rectTransform.ToScreen()));
    }

    [Fact]
    public void TheBoardFollowsTheHandAndStopsAtItsEnd()
    {
        using var screen = new TestScreen();
        var map = Open(screen, 3);
        var before = Board.Get(3, autoCreate: false)!.mapXy;
        var empty = map.grid.GetXYScreenPosition(new(0, 2));
        Drag(screen, empty, empty + ZyrelMindmapPieceCluster.GetXYPosition(new(1, -1)) * Canvas.ScaleFor(Canvas.StandardSize));
        Assert.Equal((before + new ZyrelMindmapXY(1, -1), new(1, -1)), (Board.Get(3, autoCreate: false)!.mapXy, Board.centerXy));
        for (var i = 0; i < 20; i++) map.grid.TryPan(new(1, 0));
        Assert.Equal(5, Board.centerXy.x);
    }

    [Fact]
    public void HoweverFarAwayTheQuestionWasLaidTheBoardCanStillBeMoved()
    {
        using var screen = new TestScreen();
        Board.Place(1, new(8, 0));
        var map = Open(screen, 3);
        Assert.True(map.grid.IsXYInDropSafeArea(Board.Get(1, autoCreate: false)!.mapXy));
        Assert.True(map.grid.TryPan(new(1, 0)));
    }

    [Fact]
    public void WithKeysTheBoardMovesUpAndDownWithoutSlidingSideways()
    {
        using var screen = new TestScreen();
        var map = Open(screen, 3);
        var before = map.grid.GetPiece(3)!.rectTransform.ToScreen().X;
        foreach (var key in (Key[])[Key.Up, Key.Down])
        {
            for (var i = 0; i < 12; i++)
            {
                screen.Press(TestScreen.Keys(key));
                screen.Hold(InputFrame.Empty);
            }
            Assert.NotEqual(0, Board.centerXy.y);
            Assert.InRange(map.grid.GetPiece(3)!.rectTransform.ToScreen().X - before, -ZyrelMindmapPieceCluster.UnitSize.X, ZyrelMindmapPieceCluster.UnitSize.X);
        }
    }

    [Fact]
    public void TheLongestWayToAConclusionFitsOnTheScreen()
    {
        using var screen = new TestScreen();
        var cards = Enumerable.Range(1, 20).ToList();
        var map = new ZyrelMindMap { qedChains = new(string.Join('-', cards)), nodes = cards.ConvertAll(static id => new ZyrelMindNode { id = id, info = "The first word that was said about it, and the last one" }) };
        var way = new Template("mindmap/conclusion").Make<ZyrelMindmapEndPopup>(screen.Canvas);
        way.Initialize();
        way.SetInfo(map, 20);
        foreach (var card in way.container.Object.Children) Assert.InRange(card.Rect!.ToScreen().X, 0, Canvas.StandardSize.X);

        // So do the words about its first and its last card.
        way.container.Object.Active = true;
        foreach (var card in (SceneObject[])[way.container.Object.Children[0], way.container.Object.Children[^1]])
        {
            screen.Hold(new() { Mouse = new() { IsPresent = true, Position = card.Rect!.ToScreen() } });
            screen.Game.RunSeconds(0.5);
            var words = way.infoBubble.Object.GetBelow<Image>()!.Rect.ScreenArea;
            Assert.True(words.Min.X >= 0 && words.Max.X <= Screen.Size.X, $"{words}");
        }
    }

    [Fact]
    public void AFingerReadsTheWayToAConclusionAndGoesOnBesideIt()
    {
        using var screen = new TestScreen();
        var isOver = false;
        PopupBox.InstantiatePopup(new("mindmap/conclusion"), screen.Canvas, static popup => ((ZyrelMindmapEndPopup)popup).SetInfo(ZData.Config.mindmapConfig.Get(1)!, 8), () => isOver = true);
        screen.Game.RunSeconds(3.4);
        screen.Tap(default);
        screen.Game.RunSeconds(2.5);

        var way = Scenes.Find<ZyrelMindmapEndPopup>()!;
        screen.Tap(way.container.Object.GetBelow<ZyrelMindmapPiece>()!.rectTransform.ScreenArea.Center);
        screen.Game.RunSeconds(0.5);
        Assert.True(way.infoBubble.Object.Active && !isOver);
        screen.Tap(default);
        screen.Game.RunSeconds(0.5);
        Assert.True(isOver);
    }

    [Fact]
    public void WhatACardTellsLeavesTheConclusionReadable()
    {
        using var screen = new TestScreen();
        PopupBox.InstantiatePopup(new("mindmap/conclusion"), screen.Canvas, static popup => ((ZyrelMindmapEndPopup)popup).SetInfo(ZData.Config.mindmapConfig.Get(1)!, 8), static () => { });
        screen.Game.RunSeconds(3.4);
        screen.Tap(default);
        screen.Game.RunSeconds(2.5);
        var way = Scenes.Find<ZyrelMindmapEndPopup>()!;
        // This one has two lines.
        screen.Tap(way.container.Object.GetAllBelow<ZyrelMindmapPiece>()[1].rectTransform.ScreenArea.Center);
        screen.Game.RunSeconds(0.5);
        var words = way.infoText.Rect.ScreenArea;
        Assert.InRange(way.infoBubble.Object.GetBelow<Image>()!.Rect.ScreenArea.Max.Y, 0, words.Center.Y - words.Size.Y / 4);
    }

    [Fact]
    public void WhoeverComesBackWithKeysReadsAboutTheCardUnderTheCursor()
    {
        using var screen = new TestScreen();
        screen.Press(TestScreen.Keys(Key.Down));
        Board.Place(3, default);
        var map = Open(screen);
        map.OnClickClose();
        screen.Game.RunSeconds(1);
        map.Open(ZData.Config.mindmapConfig.Get(1), static () => { });
        Assert.False(map.infoCard.Object.Active);
        screen.Game.RunSeconds(1.5);
        Assert.Equal(3, map.infoCard.mainPiece.ID);
    }

    /// <param name="lit">The card that the mouse is on, on the line or on the mat; 0 for none.</param>
    [Theory, InlineData(false, 0), InlineData(true, 0), InlineData(true, 4), InlineData(false, 1)]
    public void TheFirstKeyTakesWhatTheMouseHasLitOrElseReadsAboutTheCardUnderTheCursor(bool wasAtTheLine, int lit)
    {
        using var screen = new TestScreen();
        Board.Place(3, default);
        var map = Open(screen);
        screen.Hold(InputFrame.Empty);
        if (wasAtTheLine) screen.Press(TestScreen.Keys(Key.Tab));
        Hold(screen, (map.shelf.GetPiece(lit) ?? map.grid.GetPiece(lit))?.rectTransform.ToScreen() ?? new(9, 300));
        screen.Press(TestScreen.Keys(Key.Space));
        screen.Game.RunSeconds(0.5);
        Assert.Equal((true, lit == 0 ? 3 : lit), (map.infoCard.Object.Active, map.infoCard.mainPiece.ID));
        Assert.Equal(lit != 0, map.shelf.IsHolding || map.grid.IsHolding);
    }

    /// <summary>Such as while a thought is told.</summary>
    [Fact]
    public void TheFirstKeyTakesNothingFromALockedBoard()
    {
        using var screen = new TestScreen();
        var map = Open(screen);
        Hold(screen, map.shelf.GetPiece(4)!.rectTransform.ToScreen());
        map.canvasGroup.Interactable = false;
        screen.Press(TestScreen.Keys(Key.Space));
        Assert.False(map.shelf.IsHolding);
    }

    [Fact]
    public void TheCrossThatTheMouseHasLitCanBeConfirmed()
    {
        using var screen = new TestScreen();
        var map = Open(screen);
        var mouse = new MouseState { IsPresent = true, Position = map.closeButton.Object.Rect!.ScreenArea.Center };
        screen.Hold(new() { Mouse = mouse });
        screen.Hold(TestScreen.Keys(Key.Space) with { Mouse = mouse });
        Assert.False(map.canvasGroup.Interactable);
    }

    [Fact]
    public void AFingerReadsWhatItHasPutBackUntilItTapsElsewhere()
    {
        using var screen = new TestScreen();
        var map = Open(screen);
        var (card, beside) = (map.shelf.GetPiece(3)!.rectTransform.ToScreen(), new Vector2(9));
        foreach (var (place, phase) in ((Vector2, TouchPhase)[])[(card, TouchPhase.Began), (beside, TouchPhase.Moved), (beside, TouchPhase.Ended)])
            screen.Hold(new() { Touches = [new(1, place, phase)] });
        Assert.Equal((true, 3), (map.shelf.GetPiece(3)!.IsLookedAt, map.infoCard.mainPiece.ID));
        screen.Tap(beside);
        screen.Game.RunSeconds(0.5);
        Assert.False(map.infoCard.Object.Active);
    }

    [Theory, InlineData(4), InlineData(3)]
    public void AQuickHandReadsWhatItCarriesAndNotWhatLiesBelow(int card)
    {
        using var screen = new TestScreen();
        var map = Open(screen, 3);
        var place = (map.shelf.GetPiece(card) ?? map.grid.GetPiece(card)!).rectTransform.ToScreen();
        Hold(screen, place, place, map.grid.GetPiece(2)!.rectTransform.ToScreen(), map.grid.GetPiece(1)!.rectTransform.ToScreen());
        Assert.Equal(card, map.infoCard.mainPiece.ID);
    }

    /// <summary>A quick hand is past the card before that has moved at all.</summary>
    [Theory, InlineData(0.1f), InlineData(1)]
    public void WhatWasPutBackIsNeitherLookedForBeyondTheEdgeNorReadAbout(float firstBit)
    {
        using var screen = new TestScreen();
        var map = Open(screen, 3);
        Drag(screen, map.grid.GetPiece(3)!.rectTransform.ToScreen(), new(9, 300), firstBit);
        screen.Game.RunSeconds(0.3);
        Assert.DoesNotContain(map.grid.gridTracer, static arrow => arrow.Enabled);
        Assert.False(map.infoCard.Object.Active);
    }

    [Fact]
    public void WhoeverLetsGoOverTheLineReadsWhatHangsThere()
    {
        using var screen = new TestScreen();
        var map = Open(screen, 3);
        var card = map.shelf.EnumeratePieces().First();
        Drag(screen, map.grid.GetPiece(3)!.rectTransform.ToScreen(), card.rectTransform.ToScreen());
        screen.Game.RunSeconds(0.3);
        Assert.Equal((true, card.ID), (map.infoCard.Object.Active, map.infoCard.mainPiece.ID));
    }

    /// <summary>The one beside it would still be seen.</summary>
    [Theory, InlineData(3, -1), InlineData(5, -3)]
    public void NoCardIsLaidOutOfSight(int card, int x)
    {
        using var screen = new TestScreen();
        var map = Open(screen, 3);
        var place = map.grid.GetPiece(card)!.rectTransform.ToScreen();
        Drag(screen, place, place + map.grid.GetXYScreenPosition(new(-2, 0)) - map.grid.GetXYScreenPosition(default));
        Assert.Equal(new(x, 0), Board.Get(3, autoCreate: false)!.mapXy);
    }

    /// <summary>Nobody there is told that it is over.</summary>
    [Fact]
    public void AConclusionKnowsTheHourThatIsPlayedAlsoTheSecondTime()
    {
        using var screen = new TestScreen();
        var map = Open(screen, 8);
        var hour = map.grid.refMap.GetNode(8)!.qedJumpToStage;
        hour.GetOrCreateStageSave!.SetStageStatus(StageSaveStatus.Success, forceSet: true);
        ZData.Runtime.SetStageSessionIDP(hour, ZyrelRuntimeData.CheckpointIDNull);
        map.grid.onQEDNodeJump!(8);
        Assert.Contains(Scenes.FindAll<Text>(), static text => text.Words == "$<UI-Mindmap-Here>");
    }

    /// <summary>The first map, with some of its cards on the mat.</summary>
    private static ZyrelMindmapUI Open(TestScreen screen, params int[] cards)
    {
        var stage = new StageIDPair(1, 1);
        stage.GetOrCreateStageSave!.SetQuestEventActive(1);
        foreach (var happened in (int[])[1, 8]) stage.StageSave!.SetStoryEventActive(happened, 0);
        for (var i = 0; i < cards.Length; i++) Board.Place(cards[i], new(i * 2 - 1, i));
        var map = new Template("mindmap/board").Make<ZyrelMindmapUI>(screen.Canvas);
        map.Open(ZData.Config.mindmapConfig.Get(1), static () => { });
        screen.Game.RunSeconds(1.5);
        return map;
    }

    private static void Drag(TestScreen screen, Vector2 from, Vector2 to, float firstBit = 0.1f)
    {
        Hold(screen, from, from, Vector2.Lerp(from, to, firstBit), to);
        screen.Hold(new() { Mouse = new() { IsPresent = true, Position = to, Released = MouseButtons.Left } });
        screen.Hold(new() { Mouse = new() { IsPresent = true, Position = to } });
    }

    private static void Hold(TestScreen screen, params Vector2[] way)
    {
        screen.Hold(new() { Mouse = new() { IsPresent = true, Position = way[0] } });
        for (var i = 0; i < way.Length; i++)
            screen.Hold(new() { Mouse = new() { IsPresent = true, Position = way[i], Held = MouseButtons.Left, Pressed = i == 0 ? MouseButtons.Left : 0 } });
    }
}
