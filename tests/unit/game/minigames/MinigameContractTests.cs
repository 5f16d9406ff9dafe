namespace Zyrel.Tests;

public sealed class MinigameContractTests : IDisposable
{
    private readonly TestStage stage = new();
    private readonly List<string> told = [];

    /// <summary>A shelf with one jar. A press lifts the jar, the next one lets it fall, which takes a while.</summary>
    private sealed class Shelf : MinigameUI_Base
    {
        private bool isFalling;
        private bool isDown;

        public bool IsHeld => selectedElement is not null;
        public CanvasGroup Group => canvasGroup;
        protected override string CurrentData => isDown ? "down" : "up";
        public override bool StepBack()
        {
            var isHeld = IsHeld;
            SetSelectedElement(null);
            return isHeld;
        }

        public void PutDown()
        {
            isDown = true;
            SaveData();
        }

        public void Win() => Close(() => Note!("cutscene"));
        public Action<string>? Note;

        protected override void InitWithData(string data) => isDown = data == "down";
        protected override void FinishMoves()
        {
            if (!isFalling) return;
            (isFalling, isDown) = (false, true);
            SaveData();
        }

        protected override void OnClickElement(MinigameUIElement element)
        {
            if (!IsHeld) SetSelectedElement(element);
            else (isFalling, canvasGroup.Interactable) = (true, false);
        }
    }

    public void Dispose() => stage.Dispose();

    private (Shelf Shelf, MinigameUIElement Jar) Open(bool rewrite = false, string variable = "mg_shelf", double looksFor = 0.7)
    {
        var screen = Assets.Get<Template>("minigames/frame").Make(StageUI.Current!.Object);
        var jar = Assets.Get<Template>("minigames/part").Make(screen.Find("Panel")!);
        jar.Rect!.Size = new(100, 100);
        var shelf = screen.Add<Shelf>(shelf => shelf.Note = told.Add);
        shelf.Open(new()
        {
            name = "shelf", sceneVarKey = variable, initData = "up",
            logicInfo = new() { ruleSets = variable == "" ? [] : [new() { name = "fallen", rule = "down" }] },
        }, rewrite, (changed, result) => told.Add($"{changed} {result?.name}"));
        stage.Game.RunSeconds(looksFor);
        return (shelf, jar.Get<MinigameUIElement>()!);
    }

    [Fact]
    public void WhatStillMovesIsKeptByWhoeverLeavesEarly()
    {
        var (shelf, jar) = Open(rewrite: true);
        jar.ForceClick();
        jar.ForceClick();
        shelf.CloseInRewriteMode();
        shelf.CloseInRewriteMode();
        stage.Game.RunSeconds(0.4);
        Assert.Equal(["True fallen"], told);
        Assert.Equal("down", ZData.Runtime.stageSession.GetMinigameSave("shelf")!.data);
        Assert.True(ZyrelSceneVariable.GetSceneVarBool("mg_shelf"));
    }

    [Fact]
    public void BackPutsDownWhatIsHeldBeforeItLeaves()
    {
        var (shelf, jar) = Open();
        jar.ForceClick();
        stage.Hit(Key.Escape);
        Assert.False(shelf.IsHeld);
        stage.Game.RunSeconds(0.4);
        Assert.NotNull(shelf.Alive());
        stage.Hit(Key.Escape);
        stage.Game.RunSeconds(0.4);
        Assert.Null(shelf.Alive());
        Assert.Equal(["False "], told);
    }

    [Theory, InlineData(Key.Space), InlineData(Key.Enter)]
    public void WhoeverClickedThroughATalkOnceTooOftenHasChosenNothing(Key key)
    {
        var (shelf, jar) = Open(looksFor: 0.2);
        shelf.Get<ZyrelUINaviGroup>()!.Select(jar);
        foreach (var pause in (double[])[0.5, 0.5, 0.7])
        {
            stage.Hit(key);
            Assert.False(shelf.IsHeld);
            stage.Game.RunSeconds(pause);
        }
        stage.Hit(key);
        Assert.True(shelf.IsHeld);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void OnceItIsSolvedTheWayBackLeadsOn(bool rewrite)
    {
        var (shelf, jar) = Open(rewrite);
        var navi = shelf.Get<ZyrelUINaviGroup>()!;
        Assert.DoesNotContain("$<Btip-GoOn>", navi.ShownTips);
        shelf.PutDown();
        // The past has a button of its own for that.
        Assert.Equal(!rewrite, navi.ShownTips.Contains("Cancel:$<Btip-GoOn>"));
        // What is in hand is put back first.
        jar.ForceClick();
        Assert.DoesNotContain("$<Btip-GoOn>", navi.ShownTips);
    }

    /// <summary>Only the screen of the past has a button for that.</summary>
    [Fact]
    public void WhatAListOpensForThePastCanBeLeft()
    {
        var (shelf, _) = Open(rewrite: true);
        stage.Hit(Key.Escape);
        stage.Game.RunSeconds(0.4);
        Assert.Null(shelf.Alive());
    }

    [Fact]
    public void AGameWithoutEndingsLeavesItsVariableAlone()
    {
        ZyrelSceneVariable.SetSceneVarBool("mg_shelf", true);
        var (shelf, _) = Open(variable: "");
        shelf.Win();
        stage.Game.RunSeconds(0.4);
        Assert.True(ZyrelSceneVariable.GetSceneVarBool("mg_shelf"));
        Assert.Equal(["False ", "cutscene"], told);
    }

    [Fact]
    public void OnePressWithKeysIsOneAct()
    {
        var (shelf, jar) = Open();
        stage.Hit(Key.D);
        shelf.Get<ZyrelUINaviGroup>()!.Select(jar);
        stage.Hit(Key.Space);
        Assert.True(shelf.IsHeld);
        Assert.True(shelf.Group.Interactable);
    }
}
