namespace Zyrel.Tests;

public sealed class MachineTests : IDisposable
{
    private readonly TestStage stage = new();

    public void Dispose() => stage.Dispose();

    /// <summary>How a game was left, what is pressed then, and how it stands afterwards. What makes no sense counts as untouched.</summary>
    [Theory]
    [InlineData("switch", "p2", "Knob", "p3")]
    [InlineData("switch", "p3", "Knob", "p1")]
    [InlineData("switch", "p9", "Knob", "p2")]
    [InlineData("bush", "4/3/5", "Lever1", "5/4/5")]
    [InlineData("bush", "5/5/1", "Lever1 Lever3", "0/0/0")]
    [InlineData("bush", "0/0", "Lever2", "4/4/0")]
    [InlineData("player", "2/pause", "next", "0/pause")]
    [InlineData("player", "0/play", "prev pause", "2/pause")]
    [InlineData("player", "7/play", "play", "0/play")]
    [InlineData("circuit", "x/2-1/x", "Place2 Clockwise", "x/2-0/x")]
    [InlineData("circuit", "x/2-1/x", "Place2 Counterclockwise fuse Place3", "x/2-2/1-0")]
    [InlineData("circuit", "1-0/1-0/x", "coil Place1", "2-1/x/x")]
    [InlineData("circuit", "1-0/5-0/x", "fuse Place2 coil Place2 socket Place1", "3-0/1-0/x")]
    [InlineData("barbecue", "o/x/o/o/o/cold", "slat oar oar", "x/x/o/o/o/cold")]
    [InlineData("barbecue", "x/x/x/o/o/cold", "sign branch sign sign", "x/x/x/o/x/hot")]
    public void EachPressCounts(string key, string left, string presses, string expected)
    {
        foreach (var id in (int[])[101, 102, 103]) Inventory.Add(id);
        ZData.Runtime.stageSession.SetMinigameSave(key, left);
        var screen = stage.OpenMinigame(key, rewrite: key == "switch");
        foreach (var name in presses.Split(' '))
        {
            screen.GetAllBelow<MinigameUIElement>(withInactive: true).First(piece => piece.Object.Name == name).ForceClick();
            stage.Game.RunSeconds(2.2);
        }
        Assert.Equal(expected, ZData.Runtime.stageSession.GetMinigameSave(key)!.data);
    }

    /// <summary>The mouse has just put a part in, and has brought the buttons over it.</summary>
    [Theory, InlineData("Place2", "x/1-0/x"), InlineData("Clockwise", "x/1-3/x")]
    public void KeysGoOnFromThePartThatTheMouseHasPutIn(string pointed, string expected)
    {
        foreach (var id in (int[])[101, 102, 103]) Inventory.Add(id);
        var screen = stage.OpenMinigame("circuit");
        foreach (var name in (string[])["fuse", "Place2"]) Find(name).ForceClick();
        stage.Game.RunSeconds(0.5);
        var mouse = new MouseState { IsPresent = true, Position = Find(pointed).rectTransform.ScreenArea.Center };
        stage.Play(new() { Mouse = mouse });
        stage.Play(TestScreen.Keys(Key.Space) with { Mouse = mouse });
        stage.Game.Input = new() { Mouse = mouse };
        stage.Game.Run(2);
        Assert.Equal(expected, ZData.Runtime.stageSession.GetMinigameSave("circuit")!.data);
        Assert.Equal((Find("Place2"), true), (screen.Get<ZyrelUINaviGroup>()!.LocalSelected, Find("Place2").focusImage!.Enabled));

        MinigameUIElement Find(string name) => screen.GetAllBelow<MinigameUIElement>(withInactive: true).Single(piece => piece.Object.Name == name);
    }

    /// <summary>What has fallen out of it stays out; any other valve is as it was turned last.</summary>
    [Theory, InlineData(true, "open"), InlineData(false, "closed")]
    public void AValveCanBeClosedAgain(bool staysOpen, string expected)
    {
        var valve = stage.OpenMinigame("valve").Get<MinigameUI_Valve>()!;
        valve.staysOpen = staysOpen;
        valve.TurnClockwise();
        stage.Game.RunSeconds(1.6);
        valve.TurnCounterclockwise();
        Assert.Equal(expected, ZData.Runtime.stageSession.GetMinigameSave("valve")!.data);
    }

    [Fact]
    public void KeysGoOnFromAnotherPartOnceOneHasComeOff()
    {
        ZyrelUI.ForceSetControllerMode();
        var pipe = stage.OpenMinigame("pipe", rewrite: true);
        var (cover, navi) = (pipe.Get<MinigameUI_Pipe>()!.btnCover, pipe.Get<ZyrelUINaviGroup>()!);
        navi.Select(cover);
        cover.ForceClick();
        stage.Game.RunSeconds(1.2);
        Assert.True(navi.LocalSelected is { IsInteractable: true });
    }

    [Fact]
    public void KeysLeadOnFromTheFireAlsoWhenAllOfTheWoodIsInIt()
    {
        ZyrelUI.ForceSetControllerMode();
        ZData.Runtime.stageSession.SetMinigameSave("barbecue", "x/x/x/o/o/cold");
        var fire = stage.OpenMinigame("barbecue").Get<MinigameUI_Barbecue>()!;
        foreach (var piece in fire.fuel[3..])
        {
            piece.element.ForceClick();
            stage.Game.RunSeconds(0.6);
            fire.confirmPut.ForceClick();
            stage.Game.RunSeconds(1.5);
            Assert.NotNull(ZyrelUINaviHandler.Instance.ActiveGroup!.LocalSelected?.Get<MinigameWayOut>());
        }
    }

    [Fact]
    public void ARingThatALeverNamesTwiceIsSeenToTurnTwice()
    {
        var screen = stage.OpenMinigame("bush");
        var hedge = screen.Get<MinigameUI_Fakebush>()!;
        hedge.leverInfos[0].controlRotaryIndices = [0, 0];
        hedge.leverInfos[0].lever.ForceClick();
        stage.Game.RunSeconds(1);
        Assert.Equal("0/3/5", ZData.Runtime.stageSession.GetMinigameSave("bush")!.data);
        Assert.Equal(0, MathF.IEEERemainder(hedge.bushRotaries[0].root.Angle, 360), 0.01f);
    }

    [Fact]
    public void ALeverThatSomebodyWaitsForLightsUpOnceItCanBePulled()
    {
        var levers = stage.OpenMinigame("bush").GetAllBelow<MinigameUIElement>();
        levers[0].ForceClick();
        stage.Game.RunSeconds(0.5);
        levers[1].NotifyHover(true);
        Assert.False(levers[1].focusImage!.Enabled);
        stage.Game.RunSeconds(1);
        Assert.True(levers[1].focusImage!.Enabled);
    }

    [Fact]
    public void ARingThatBelongsToTheHedgeStandsAsItWasDrawn()
    {
        ZData.Runtime.stageSession.SetMinigameSave("bush", "4/3/0");
        var hedge = stage.OpenMinigame("bush", author: static screen => screen.Get<MinigameUI_Fakebush>()!.bushRotaries[3].root.Angle = 60).Get<MinigameUI_Fakebush>()!;
        Assert.DoesNotContain(hedge.bushRotaries, static ring => ring.partHighlight.Enabled);
    }

    [Fact]
    public void ALineThatKnowsAnotherEndingCanBeTakenApart()
    {
        var endings = ZData.Config.minigameConfig.GetMinigameVar("circuit")!.logicInfo.ruleSets;
        endings.Add(new() { rule = "2-0/*/*" });
        ZData.Runtime.stageSession.SetMinigameSave("circuit", "2-0/x/x");
        var screen = stage.OpenMinigame("circuit");
        foreach (var name in (string[])["Place1", "Take out"]) screen.GetAllBelow<MinigameUIElement>(withInactive: true).First(piece => piece.Object.Name == name).ForceClick();
        endings.RemoveAt(1);
        Assert.Equal("x/x/x", ZData.Runtime.stageSession.GetMinigameSave("circuit")!.data);
    }

    [Fact]
    public void ABlankCardLooksTheSameOnBothSides()
    {
        ArcadeUIDuel table = null!;
        var screen = stage.OpenMinigame("duel", author: screen =>
        {
            table = screen.GetBelow<ArcadeUIDuel>()!;
            table.cardConfig = new() { hpPlayer = 1, hpEnemy = 1, playerDeck = table.cardConfig.playerDeck, enemyDeck = new() { cards = [new()] } };
        });
        screen.GetAllBelow<MinigameUIElement>().First(static card => card.Object.Name == "blank").ForceClick();
        Assert.Equal(table.acting.card.Sprite, table.enemyActing.card.Sprite);
        Assert.NotNull(table.acting.card.Sprite);
    }

    [Fact]
    public void AWinWithNoButtonToLeadOnDoesSoByItself()
    {
        var screen = stage.OpenMinigame("cooking", author: static screen =>
        {
            var table = screen.GetBelow<CardTable>(withInactive: true)!;
            // The guests have nothing left to complain about.
            table.cardConfig = new() { hpPlayer = 1, hpEnemy = -1, playerDeck = table.cardConfig.playerDeck, enemyDeck = table.cardConfig.enemyDeck };
            screen.Get<MinigameUI_QTE>()!.result.Object.Find("Go on")!.Destroy();
        });
        screen.Get<MinigameUI_QTE>()!.Decide();
        stage.Game.RunSeconds(4);
        Assert.False(screen.IsGone);
        stage.Game.RunSeconds(2);
        Assert.True(screen.IsGone);
    }

    /// <summary>It has beaten the last card, though the sheet does not say so yet.</summary>
    [Theory, InlineData("duel"), InlineData("arcade")]
    public void NobodyLeavesWithoutTheWin(string name)
    {
        var screen = stage.OpenMinigame(name, author: static screen =>
        {
            var table = screen.GetBelow<ArcadeUIDuel>(withInactive: true)!;
            table.cardConfig = new() { hpPlayer = 1, hpEnemy = 1, playerDeck = table.cardConfig.playerDeck, enemyDeck = new() { cards = [new()] } };
        });
        foreach (var key in (string[])["play", "lamp"]) screen.GetAllBelow<MinigameUIElement>().Find(piece => piece.key == key)?.ForceClick();
        screen.Get<MinigameUI_Cards>()!.OnClickLeave();
        stage.Game.RunSeconds(0.5);
        Assert.True(screen.IsGone && ZyrelSceneVariable.GetSceneVarBool($"mg_{name}"));
    }

    /// <summary>Also for whoever has had a card lit before the mouse played another one.</summary>
    [Fact]
    public void KeysBeginOnTheSheetOnceTheCardsRest()
    {
        ZyrelUI.ForceSetControllerMode();
        var screen = stage.OpenMinigame("duel", author: static screen =>
        {
            var table = screen.GetBelow<ArcadeUIDuel>()!;
            table.cardConfig = new() { hpPlayer = 1, hpEnemy = 1, playerDeck = table.cardConfig.playerDeck, enemyDeck = new() { cards = [new()] } };
        });
        stage.Game.RunSeconds(1);
        stage.Hit(Key.Right);
        ZyrelUI.ZyrelInputMethod = ZyrelInputMethod.PC;
        screen.GetAllBelow<MinigameUIElement>().First(static card => card.key == "lamp").ForceClick();
        stage.Game.RunSeconds(5);
        stage.Hit(Key.Down);
        Assert.Equal("Go on", screen.Get<ZyrelUINaviGroup>()!.LocalSelected?.Object.Name);
    }

    [Fact]
    public void WhoeverIsHitStandsStillAgain_AlsoWhenSomebodyElseIsHitMeanwhile()
    {
        var fight = stage.OpenMinigame("battle").Get<MinigameUI_QTE>()!;
        var place = fight.scoreEnemy.sign!.Rect.Anchored;
        fight.ShowHit(isWon: true, (1, 0.9f));
        stage.Game.RunSeconds(0.1);
        fight.ShowHit(isWon: false, (0.9f, 0.9f));
        stage.Game.RunSeconds(1);
        Assert.Equal(place, fight.scoreEnemy.sign.Rect.Anchored);
    }

    [Fact]
    public void WhatIsOnTheBoardIsInNobodysPocket()
    {
        Inventory.Add(101);
        var screen = stage.OpenMinigame("circuit");
        Press("fuse", "Place2");
        Assert.Null(Inventory.Find(101));
        Press("Take out");
        Assert.NotNull(Inventory.Find(101));

        void Press(params string[] names)
        {
            foreach (var name in names) screen.GetAllBelow<MinigameUIElement>().First(piece => piece.Object.Name == name).ForceClick();
        }
    }

    [Fact]
    public void WhoeverPressesAKeyTwiceToBeginHasNotPlayedACard()
    {
        ZyrelUI.ForceSetControllerMode();
        var screen = stage.OpenMinigame("arcade");
        screen.GetAllBelow<MinigameUIElement>().First(static piece => piece.Object.Name == "play").ForceClick();
        stage.Game.Run(2);
        Assert.DoesNotContain(screen.GetAllBelow<MinigameUIElement>(), static card => card.IsInteractable);
    }

    /// <summary>The clock's time opens it, also for whoever was wrong before, dialled one figure too many, or dials faster than figures roll.</summary>
    [Theory, InlineData(false), InlineData(true)]
    public void TheLockOpensForOneNumberOnly(bool byKeys)
    {
        var isClosed = false;
        var screen = stage.OpenMinigame("lock", onClose: (_, _) => isClosed = true);
        Dial("21503");
        while (screen.GetAllBelow<DigitSlot>().Exists(window => window.focusImage.Enabled)) stage.Game.RunSeconds(0.1);
        // It still shakes its head at the last one.
        Dial("2151");
        stage.Game.RunSeconds(6);
        // The same figure can be read twice in it.
        Assert.Equal(3, screen.GetAllBelow<DigitSlot>().DistinctBy(static window => window.strip.Anchored.Y).Count());
        stage.Game.RunSeconds(6);
        Assert.True(isClosed);

        void Dial(string number)
        {
            foreach (var figure in number)
            {
                if (byKeys) stage.Hit(Key.D0 + (byte)(figure - '0'));
                else screen.GetAllBelow<MinigameUIElement>().First(button => button.Object.Name == figure.ToString()).ForceClick();
                stage.Game.RunSeconds(0.1);
            }
        }
    }

    [Theory]
    [InlineData("0", Key.Right, 10)]
    [InlineData("7", Key.Down, -10)]
    [InlineData("2", Key.Down, 1)]
    [InlineData("5", Key.Right, -1)]
    public void ArrowsGoRoundTheDialToWhatLiesThatWay(string from, Key arrow, int steps)
    {
        var screen = stage.OpenMinigame("lock");
        var figures = screen.GetAllBelow<MinigameUIElement>();
        stage.Game.RunSeconds(0.5);
        // Whoever had the mouse in hand takes up the keys.
        stage.Hit(arrow);
        stage.Game.Run();
        var navi = screen.Get<ZyrelUINaviGroup>()!;
        navi.SelectIndex(int.Parse(from));
        var way = MathF.Sign(steps);
        for (var step = way; step != steps + way; step += way)
        {
            stage.Hit(arrow);
            stage.Game.Run();
            Assert.Equal(figures[(int.Parse(from) + step + 10) % 10], navi.LocalSelected);
        }
    }
}
