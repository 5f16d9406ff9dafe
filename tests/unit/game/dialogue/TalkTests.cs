namespace Zyrel.Tests;

/// <summary>What is said, where it hangs, and what a press does.</summary>
public sealed class TalkTests : IDisposable
{
    private readonly Talk talk = new();

    public TalkTests() => talk.StandApart();

    public void Dispose()
    {
        Assert.Empty(talk.Game.Errors);
        talk.Dispose();
    }

    [Fact]
    public void OnePressCompletesALineAndTheNextOneGoesOn()
    {
        var list = talk.Play(">>plimm\nThe reef is there already.\n>>korrin\nIt's for emergencies.\n>>plimm/end\nGood.");
        var bubble = talk.Bubble("The reef is there already.");
        Assert.True(bubble.IsTypewriterInProgress());
        talk.Press();
        Assert.False(bubble.IsTypewriterInProgress());
        Assert.Equal(["The reef is there already."], talk.Bubbles);
        talk.Press();
        Assert.Equal(["The reef is there already.", "It's for emergencies."], talk.Bubbles);
        talk.Press();
        talk.Press();
        Assert.Equal(["It's for emergencies.", "Good."], talk.Bubbles);
        Assert.True(list.IsRunning);
        talk.Press();
        talk.Press();
        Assert.False(list.IsRunning);
        Assert.Equal(GameState.Normal, StateHandler.State);
        Assert.Empty(talk.Bubbles);
    }

    [Fact]
    public void PeopleSpeakOfTheKeysInHand()
    {
        L10N.SetDynamicString("key", "$<Daypart-3>");
        talk.Play(">>plimm\nPress @<key>, [wait:0.1]now.\n>>korrin/end\n$<Daypart-3>");
        Assert.Equal(["Press Evening, now."], talk.Bubbles);
        talk.Press();
        talk.Press();
        Assert.Equal(["Press Evening, now.", "Evening"], talk.Bubbles);
    }

    [Fact]
    public void APressJustAfterTheLastLetterPutsNothingAway()
    {
        talk.Play(">>plimm\nGood.\n>>korrin/end\nSorry.");
        var bubble = talk.Bubble("Good.");
        while (bubble.IsTypewriterInProgress()) talk.Game.Run();
        talk.Press();
        Assert.Equal(["Good."], talk.Bubbles);
        talk.Game.RunSeconds(0.25);
        talk.Press();
        Assert.Equal(["Good.", "Sorry."], talk.Bubbles);
    }

    [Fact]
    public void WhoeverCompletesALineInAPauseWaitsForNothing()
    {
        talk.Play(">>plimm\nGood.[wait:1] Very good.\n>>korrin/end\nSorry.");
        var bubble = talk.Bubble("Good. Very good.");
        while (!bubble.HasJustBeenTyped) talk.Game.Run();
        talk.Press();
        talk.Press();
        Assert.Equal(["Good. Very good.", "Sorry."], talk.Bubbles);
    }

    [Fact]
    public void WhatWasSaidGivesWayToWordsThatWouldCoverIt()
    {
        var people = SceneObjectDictionary.Instance!;
        people.GetSceneObject("plimm")!.Transform.Position = people.GetSceneObject("korrin")!.Transform.Position;
        talk.Play(">>plimm\nThe reef is there already.\n>>korrin/end\nIt's for emergencies.");
        talk.Press();
        talk.Press();
        Assert.Equal(["It's for emergencies."], talk.Bubbles);
    }

    [Fact]
    public void ALineThatGoesOnByItselfMayFollowAHurriedOne()
    {
        talk.Play(">>plimm\nOne.\n>>korrin/auto:0.1\nTwo.\n>>plimm\nThree.");
        talk.Press();
        talk.Press();
        talk.Game.RunSeconds(1);
        Assert.Equal(["Two.", "Three."], talk.Bubbles);
    }

    [Fact]
    public void TheNarratorsEmblemComesBeforeWhatIsToldAndGoesWithIt()
    {
        var emblem = talk.Screen.narrationBoxLRoleIcon!.Object;
        talk.Screen.ToggleNarratorRoleIcon(false, isTriggeredByStageHUD: true, animate: false);
        Assert.False(emblem.Active);
        talk.Play(">>_narrator1\nIt was dark.\n>>_narrator2/end\nIt often is.");
        var strip = talk.Bubble("It was dark.").Object.Get<CanvasGroup>()!;
        Assert.True(emblem.Active);
        Assert.Equal(0, strip.Alpha);
        talk.Game.RunSeconds(1);
        Assert.Equal(1, strip.Alpha);
        talk.Screen.ToggleNarratorRoleIcon(false, isTriggeredByStageHUD: true, animate: false);
        Assert.True(emblem.Active, "the HUD takes it away from a strip that is being read");
        talk.Press();
        talk.Press();
        Assert.Equal(["It often is."], talk.Bubbles);
        talk.Game.RunSeconds(0.5);
        Assert.False(emblem.Active);
    }

    [Fact]
    public void WhatANarratorGoesOnToTellStaysWhenOthersHaveFinished()
    {
        talk.Play(">>_narrator1/_narrator2/auto:0.1\nOne.\nTwo.\n@>gulls\n>>_narrator1\nThree.\n#:gulls\n>>dunvey/auto:0.1/end\nForty-one.");
        talk.Game.RunSeconds(2);
        Assert.Equal(["Three."], talk.Bubbles);
    }

    [Fact]
    public void WhatIsToldBesideTheGameStaysOnItsStripOfInk()
    {
        talk.Play(">>_narrator1/auto:0.1\nIt was dark.");
        var ink = talk.Bubble("It was dark.").bubbleImage.Sprite;
        talk.Play("<<auto:1\n>>_narrator1\nIt often is.");
        talk.Game.RunSeconds(1);
        Assert.Same(ink, talk.Bubble("It often is.").bubbleImage.Sprite);
    }

    [Fact]
    public void WhatIsOverheardGoesOnByItself()
    {
        var list = talk.Play("<<auto\n>>dunvey\nForty-one gulls.\n>>plimm/auto:0.2\nForty-two.", inBackground: true);
        Assert.Equal(GameState.Normal, StateHandler.State);
        talk.Press();
        Assert.True(talk.Bubble("Forty-one gulls.").IsTypewriterInProgress());
        talk.Game.RunSeconds(1.6);
        Assert.Equal(["Forty-one gulls.", "Forty-two."], talk.Bubbles);
        talk.Screen.ResetAllAutoBubbles();
        talk.Game.RunSeconds(0.5);
        Assert.Empty(talk.Bubbles);
        Assert.False(list.IsRunning);
    }

    [Fact]
    public void WhoeverIsAskedWhileTheyMutterAnswersOnTheUsualPaper()
    {
        talk.Play("<<auto\n>>dunvey\nForty-one gulls.", inBackground: true);
        talk.Play(">>dunvey/korrin\nForty.\nSorry.");
        Assert.Same(talk.Bubble("Sorry.").bubbleImage.Sprite, talk.Bubble("Forty.").bubbleImage.Sprite);
    }

    [Fact]
    public void PaperAndSignsLastForOneLine()
    {
        talk.Play(">>plimm\n[style:Thinking]Hm.\n>>plimm\n[emo:question]\n>>plimm\nGood.");
        var bubble = talk.Bubble("Hm.");
        var (thought, width) = (bubble.decorationImage!.Sprite, bubble.Object.Rect!.Width);
        talk.Press();
        talk.Press();
        Assert.True(bubble.emoticonImage!.Enabled);
        talk.Press();
        talk.Press();
        Assert.Equal("Good.", bubble.speechText.Words);
        Assert.False(bubble.emoticonImage.Enabled);
        Assert.NotEqual(thought, bubble.decorationImage.Sprite);
        Assert.InRange(bubble.Object.Rect.Width, width + 5, width + 60);
    }

    [Fact]
    public void NoSignTakesThePlaceOfWordsThatNobodyHasRead()
    {
        talk.Play(">>plimm/end\nThe reef is there already.[emo:song]");
        var bubble = talk.Bubble("The reef is there already.");
        talk.Press();
        Assert.True(bubble.speechText.Enabled);
        Assert.False(bubble.emoticonImage!.Enabled);
    }

    [Fact]
    public void ABubbleHangsWhereALineHasHungItUntilItIsPutAway()
    {
        var list = talk.Play(">>plimm\n[pivotx:0.8]One.\n>>plimm/end\nTwo, and that is rather more than one.");
        var bubble = talk.Bubble("One.");
        talk.Press();
        talk.Press();
        Assert.True(list.IsRunning);
        Assert.Equal(0.8f, bubble.Object.Rect!.Pivot.X, 0.01f);
        talk.Press();
        talk.Press();
        talk.Game.RunSeconds(0.5);
        talk.Play(">>plimm/end\nThree, and that is more than two.");
        Assert.NotEqual(0.8f, bubble.Object.Rect.Pivot.X, 0.01f);
    }

    [Fact]
    public void ABubbleMakesRoomForALamp()
    {
        talk.StandApart();
        var plimm = SceneObjectDictionary.Instance!.GetSceneObject("plimm")!;
        plimm.Transform.Position = new(-1.4f, 1.6f, 0);
        talk.Game.Make("Lamp").Add<KeptInSight>(lamp => lamp.Painted = Assets.Get<PaintedPart>("scenes/far-rail#lamp"));
        talk.Play(">>plimm/end\nThe reef is there already.");
        var paper = talk.Bubble("The reef is there already.").Object.Rect!;
        var (canvas, size) = (talk.Screen.Get<Canvas>()!, paper.Area.Size);
        var place = paper.ScreenArea.Min / canvas.Scale;
        Assert.True(KeptInSight.HiddenBy(new(place, size), canvas) < 0.8f * KeptInSight.HiddenBy(new(place + (paper.Pivot - new Vector2(0.5f, paper.Pivot.Y)) * size, size), canvas));
    }

    [Fact]
    public void LinesOutsideOfTalksHaveBubblesToo()
    {
        var korrin = SceneObjectDictionary.Instance!.GetSceneObject("korrin")!.Get<Character>();
        talk.Play([new ActionSay { Who = korrin, Text = "[remain:0.5]Sorry.[clear:all]" }, new ActionSay { Text = "Nobody had." }]);
        talk.Game.RunSeconds(1);
        string[] Shown() => [.. Scenes.FindAll<DialogueSpeechBubble>().Select(bubble => bubble.speechText.Words)];
        Assert.Equal(["Sorry."], Shown());
        Assert.Contains(talk.Game.Lines, static line => line.Text == "SpeechToken: korrin: clear:all");
        talk.Press();
        Assert.Equal(["Sorry.", "Nobody had."], Shown());
        talk.Game.RunSeconds(1);
        Assert.Equal(["Nobody had."], Shown());
    }

    [Fact]
    public void WhoeverSpeaksAgainKeepsTheGroupOnTheScreen()
    {
        var screen = Scenes.Find<DialogueUI>()!;
        var korrin = new SpeechLine(SceneObjectDictionary.Instance!.GetSceneObject("korrin")!.Get<Character>(), "Sorry.");
        var plimm = new SpeechLine(SceneObjectDictionary.Instance.GetSceneObject("plimm")!.Add<Character>(), "No.");
        screen.StartSpeech(korrin);
        screen.StartSpeech(plimm);
        screen.StopSpeech(korrin);
        screen.StopSpeech(plimm);
        screen.StartSpeech(korrin);
        talk.Game.RunSeconds(0.5);
        Assert.Equal(2, Scenes.FindAll<DialogueSpeechBubble>().Count());
        screen.StartSpeech(korrin with { });
        screen.StopSpeech(korrin);
        talk.Game.RunSeconds(0.5);
        Assert.Equal(2, Scenes.FindAll<DialogueSpeechBubble>().Count());
    }

    [Fact]
    public void OnlyAQuestionEndsTheHurry()
    {
        talk.Game.Input = InputFrame.Empty with { Held = default(KeySet).With(Key.LeftShift) };
        talk.Game.Make("credits").Add<ZyrelUINaviGroup>(screen => (screen.priority, screen.activateOnEnable) = (ZyrelUINaviGroup.Priority_Prompt + 1, true));
        talk.Game.Run(2);
        Assert.True(ZyrelTimeCenter.IsFastForward());
        talk.Game.Make("question").Add<ZyrelUINaviGroup>(screen => (screen.priority, screen.activateOnEnable) = (ZyrelUINaviGroup.Priority_Prompt + 2, true)).Object.Add<ConfirmMaskLayer>();
        talk.Game.Run(2);
        Assert.False(ZyrelTimeCenter.IsFastForward());
    }

    /// <summary>It would be one on whatever lies there by then: the floor, the next line, news.</summary>
    [Theory, InlineData(0.2, true), InlineData(1, false)]
    public void LettingGoAfterAHurryIsNoClick(double seconds, bool isClick)
    {
        StateHandler.BeginCutscene(this);
        ZyrelTimeCenter.SetRuntimeFFAvailable(true, refreshIndicator: false);
        var mouse = new MouseState { IsPresent = true, Held = MouseButtons.Left };
        talk.Game.Input = new() { Mouse = mouse with { Pressed = MouseButtons.Left } };
        talk.Game.Run();
        talk.Game.Input = new() { Mouse = mouse };
        talk.Game.RunSeconds(seconds);
        talk.Game.Input = new() { Mouse = mouse with { Held = 0, Released = MouseButtons.Left } };
        talk.Game.Run();
        Assert.Equal(isClick, ZyrelUI.CheckPointerUp());
        StateHandler.EndCutscene(this);
        ZyrelTimeCenter.SetRuntimeFFAvailable(false, refreshIndicator: false);
    }

    /// <summary>It was meant for the film that has ended meanwhile, or for the floor before the keys were taken up.</summary>
    [Theory, InlineData(true), InlineData(false)]
    public void APressIsNoClickOnWhatCameLater(bool isFilm)
    {
        if (isFilm) StateHandler.BeginCutscene(this);
        var mouse = new MouseState { IsPresent = true, Held = MouseButtons.Left };
        talk.Game.Input = new() { Mouse = mouse with { Pressed = MouseButtons.Left } };
        talk.Game.Run();
        talk.Game.Input = new() { Mouse = mouse, Pressed = isFilm ? default : default(KeySet).With(Key.F) };
        StateHandler.EndCutscene(this);
        talk.Game.Run(3);
        talk.Game.Input = new() { Mouse = mouse with { Held = 0, Released = MouseButtons.Left } };
        talk.Game.Run();
        Assert.False(ZyrelUI.CheckMouseButtonJustReleased());
    }

    /// <summary>On a pad, the button that leaves a question hurries, too.</summary>
    [Fact]
    public void WhoeverComesBackToATalkIsInNoHurry()
    {
        Hold(PadButtons.East);
        StateHandler.BeginCutscene(this);
        Hold(default);
        Assert.False(ZyrelTimeCenter.IsFastForward());
        Hold(PadButtons.East);
        Assert.True(ZyrelTimeCenter.IsFastForward());
        StateHandler.EndCutscene(this);

        void Hold(PadButtons pressed)
        {
            talk.Game.Input = new() { Pads = [new("", PadButtons.East, pressed, default, default, default)] };
            talk.Game.Run();
        }
    }

    [Fact]
    public void WhoeverIsAskedWhetherToLeaveMissesNoWord()
    {
        talk.Play(">>plimm/auto:0.1\nOne.\n>>korrin/auto:0.1\nTwo.\n>>plimm/auto:0.1/end\nThree.");
        var question = UINavigator.ShowTopConfirm("Home?", null, null, xl: false, textCenter: false)!;
        talk.Game.RunSeconds(2);
        Assert.Equal(["One."], talk.Bubbles);
        question.Object.Destroy();
        talk.Game.RunSeconds(0.3);
        Assert.Equal(["One.", "Two."], talk.Bubbles);
    }

    [Fact]
    public void TypingKeepsItsPaceAndAllocatesNothing()
    {
        talk.Play(">>plimm\n" + string.Join(" ", Enumerable.Repeat("The Zyrel is due at half past nine.", 12)));
        var bubble = Scenes.FindAll<DialogueTextBubble>().Single();
        var progress = bubble.speechText.Get<UITextTypewriterEffect>()!;
        talk.Game.RunSeconds(1);
        var shown = progress.TypewriterProgress;
        talk.Game.RunSeconds(4);
        var letters = bubble.speechText.Words.Length * (progress.TypewriterProgress - shown);
        Assert.InRange(letters, 4 * 45 - 4, 4 * 45 + 4);
        Garbage.ExpectNone(() => talk.Game.RunSeconds(0.5));
        Assert.True(progress.TypewriterProgress < 1);
    }
}
