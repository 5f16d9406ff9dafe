namespace Zyrel.Tests;

public sealed class OptionTests : IDisposable
{
    private readonly Talk talk = new();
    private readonly List<int> chosen = [];
    private readonly Conversation conversation;

    public OptionTests()
    {
        conversation = talk.Game.Make("ask").Add<Conversation>(conversation => conversation.Options =
        [
            new() { Id = 1, Label = "Take it." },
            new() { Id = 2, Label = "Never.", CanShow = false },
            new() { Id = 3, Label = "*Take it, and bring it back." },
            new() { Id = 4, Label = "@Not yet." },
        ]);
        // What the test before has clicked and lit would still count.
        talk.Press();
        talk.Game.RunSeconds(1);
        Conversation.Chosen += Note;
        Ask(conversation);
    }

    public void Dispose()
    {
        Conversation.Chosen -= Note;
        talk.Dispose();
    }

    private void Note(Conversation conversation, int id) => chosen.Add(id);

    private static Vector2 FirstAnswer => Scenes.FindAll<DialogueOptionBubble>().First().button.Object.Rect!.ScreenArea.Center;

    private static CanvasGroup Look => Scenes.Find<DialogueOptionBubble>()!.Get<CanvasGroup>()!;

    private static string[] Shown => [.. Scenes.FindAll<DialogueOptionBubble>().Select(option =>
        $"{option.numberText!.Words} {option.optionText.Words}{(option.extraOptionIcon!.Enabled ? " *" : "")}")];

    [Fact]
    public void AnswersAreShownWithTheirMarks() =>
        Assert.Equal(["1 Take it.", "2 Take it, and bring it back. *", "3 Not yet."], Shown);

    [Theory]
    [InlineData(Key.D2, 3)]
    [InlineData(Key.Escape, 4)]
    public void KeysChooseAnAnswer(Key key, int id)
    {
        talk.Press(key);
        Assert.Equal([id], chosen);
        talk.Game.RunSeconds(0.2);
        Assert.Empty(Shown);
        Assert.Equal(GameState.Normal, StateHandler.State);
    }

    [Fact]
    public void TheSelectionWalksThroughTheAnswersAndRoundAgain()
    {
        foreach (var _ in Enumerable.Range(0, 4)) Hold(Key.Down);
        talk.Game.RunSeconds(1);
        talk.Press();
        Assert.Equal([1], chosen);
    }

    /// <summary>Four presses a second are none too many for whoever wants to see the end of a talk.</summary>
    [Theory]
    [InlineData("keys")]
    [InlineData("pad")]
    [InlineData("mouse")]
    [InlineData("finger")]
    public void OnlyAPressAfterAMomentWithoutAnyIsAnAnswer(string device)
    {
        // The first one still belongs to the talk.
        talk.Press(Key.Enter);
        for (var presses = 0; presses < 20; presses++)
        {
            PressWith(device);
            talk.Game.RunSeconds(0.2);
        }
        Assert.Empty(chosen);
        Assert.True(Look.Alpha < 1, "answers that cannot be taken look as if they could");
        talk.Game.RunSeconds(1);
        Assert.Equal(1, Look.Alpha);
        PressWith(device);
        Assert.Equal([1], chosen);
        Assert.True(Look.Alpha == 1, "answers turn pale by the press that takes one");
    }

    /// <summary>Whoever reads a line a second lights an answer before they see that there are any.</summary>
    [Theory]
    [InlineData("keys")]
    [InlineData("pad")]
    public void APressThatOnlyLitAnAnswerIsFollowedByTimeToReadIt(string device)
    {
        PressWith(device);
        talk.Game.RunSeconds(1);
        PressWith(device);
        Assert.Empty(chosen);
        // An arrow tells that somebody chooses.
        Hold(Key.Down);
        talk.Game.RunSeconds(0.7);
        PressWith(device);
        Assert.Equal([3], chosen);
    }

    [Fact]
    public void WhoeverHasReadTheAnswersWithAMouseInHandTakesOneWithTheSecondKey()
    {
        ZyrelUI.ZyrelInputMethod = ZyrelInputMethod.PC;
        for (var presses = 0; presses < 2; presses++)
        {
            talk.Game.RunSeconds(1);
            PressWith("keys");
        }
        Assert.Equal([1], chosen);
    }

    /// <summary>Once a second, and always in the same place.</summary>
    [Fact]
    public void AnAnswerThatComesUpUnderARestingMouseIsNotTakenByTheNextClick()
    {
        PressWith("mouse");
        Ask(conversation);
        PressWith("mouse");
        Assert.Equal([1], chosen);
        talk.Game.RunSeconds(1);
        PressWith("mouse");
        Assert.Equal([1, 1], chosen);
    }

    /// <summary>Once a second, after a mouse or a finger.</summary>
    [Theory, InlineData(ZyrelInputMethod.PC), InlineData(ZyrelInputMethod.Touch)]
    public void AnAnswerThatComesUpUnderARestingMouseIsNotTakenByTheNextKeysEither(ZyrelInputMethod before)
    {
        var resting = new InputFrame { Mouse = new() { IsPresent = true, Position = FirstAnswer } };
        PressWith("mouse");
        talk.Game.Input = resting;
        Ask(conversation);
        ZyrelUI.ZyrelInputMethod = before;
        for (var presses = 0; presses < 2; presses++)
        {
            Show(resting with { Pressed = TestScreen.Keys(Key.Space).Pressed });
            talk.Game.Input = resting;
            talk.Game.RunSeconds(1);
        }
        Assert.Equal([1], chosen);
    }

    [Fact]
    public void AWornButtonThatClicksTwiceAnswersOnce()
    {
        var mouse = new MouseState { IsPresent = true, Position = FirstAnswer };
        var down = mouse with { Pressed = MouseButtons.Left, Held = MouseButtons.Left };
        Show(new() { Mouse = down }, new() { Mouse = down with { Released = MouseButtons.Left } }, new() { Mouse = mouse with { Released = MouseButtons.Left } });
        Assert.Equal([1], chosen);
    }

    [Fact]
    public void WhatTheMouseHoldsDownIsNoAnswerOnceKeysLightAnotherOne()
    {
        var mouse = new MouseState { IsPresent = true, Position = FirstAnswer, Held = MouseButtons.Left };
        Show(new() { Mouse = mouse with { Pressed = MouseButtons.Left } }, TestScreen.Keys(Key.Down) with { Mouse = mouse }, new() { Mouse = mouse with { Held = default, Released = MouseButtons.Left } });
        Assert.Empty(chosen);
    }

    [Fact]
    public void AFingerAnswersThoughAnotherOneTouchesTheScreenToo()
    {
        Touch thumb = new(1, FirstAnswer, TouchPhase.Began), other = new(2, default, TouchPhase.Began);
        Show(new() { Touches = [thumb] }, new() { Touches = [thumb with { Phase = TouchPhase.Resting }, other] }, new() { Touches = [thumb with { Phase = TouchPhase.Ended }, other with { Phase = TouchPhase.Resting }] });
        Assert.Equal([1], chosen);
    }

    [Fact]
    public void WhoeverChoosesGetsTheAnswerThatStandsThere()
    {
        conversation.HideOption(1);
        talk.Press(Key.D2);
        Assert.Equal([3], chosen);
    }

    [Fact]
    public void TheTenthAnswerHasNoKey()
    {
        conversation.Options.AddRange(Enumerable.Range(5, 9).Select(static id => new ConversationOption { Id = id, Label = $"{id}" }));
        talk.Press(Key.D1);
        Ask(conversation);
        talk.Press(Key.Space);
        Assert.Equal([1], chosen);
    }

    [Fact]
    public void TheNextConversationUsesTheSameButtons()
    {
        talk.Press(Key.D1);
        conversation.HideOption(1);
        Ask(conversation);
        Assert.Equal(["1 Take it, and bring it back. *", "2 Not yet."], Shown);
        Assert.Equal(3, Scenes.Find<DialogueOptionContainer>()!.Object.GetAllBelow<DialogueOptionBubble>(withInactive: true).Count);
    }

    /// <summary>There is no HUD here, which would lead again.</summary>
    [Fact]
    public void WhoeverHasAnsweredReadsOn()
    {
        talk.Press(Key.D1);
        var list = talk.Play(">>plimm/end\nGood.");
        talk.Press();
        talk.Press();
        Assert.False(list.IsRunning);
    }

    [Fact]
    public void AnAnswerMayLeadToTheNextQuestion()
    {
        var next = talk.Game.Make("next").Add<Conversation>(next => next.Options = [new() { Id = 7, Label = "Sorry." }]);
        conversation.Options[0].List = talk.Game.Make("answer").Add<ActionList>(list => list.Actions.Add(new ActionConversation { Conversation = next }));
        talk.Press(Key.D1);
        Assert.Equal(["1 Sorry."], Shown);
        talk.Game.RunSeconds(1);
        talk.Press(Key.D1);
        Assert.Equal([1, 7], chosen);
        Assert.Equal(GameState.Normal, StateHandler.State);
    }

    [Fact]
    public void AnAnswerMayLeadBackToItsQuestion()
    {
        conversation.Options[0].List = talk.Game.Make("answer").Add<ActionList>(list => list.Actions = [new ActionConversation { Conversation = conversation }, new ActionWait { Seconds = 1 }]);
        talk.Press(Key.D1);
        talk.Game.RunSeconds(1);
        talk.Press(Key.Escape);
        Assert.Equal([1, 4], chosen);
        // Whoever asked first waits for all that came of the answer.
        Assert.Equal(2, ActionList.Running.Count);
    }

    [Fact]
    public void AnAnswerMayCutARemarkShortThatAsksSomethingElse()
    {
        var other = talk.Game.Make("other").Add<Conversation>(static other => other.Options = [new() { Id = 7, Label = "Later." }]);
        var ask = talk.Game.Make("ask").Add<ActionList>(list => list.Actions = [new ActionConversation { Conversation = other }]);
        SceneObjectDictionary.Instance!.SetRuntimeKeyValue("ask", ask.Object);
        talk.Play(">>dunvey/auto\nForty-one.[wait:9][cutscene:ask]", inBackground: true);
        talk.Press(Key.D1);
        Assert.Equal(["1 Later."], Shown);
    }

    [Fact]
    public void ASecondQuestionWaitsForTheAnswerToTheFirst()
    {
        var other = talk.Game.Make("other").Add<Conversation>(static other => other.Options = [new() { Id = 7, Label = "Later." }]);
        Ask(other);
        Assert.Same(conversation, Conversation.Current);
        talk.Press(Key.Escape);
        talk.Game.Run(2);
        Assert.Same(other, Conversation.Current);
    }

    [Fact]
    public void AQuestionGoesWithItsScene()
    {
        conversation.Object.Destroy();
        talk.Game.RunSeconds(0.2);
        Assert.Empty(Shown);
        Assert.True(StateHandler.InGameplay);
    }

    [Fact]
    public void AnswersGoWithTheListThatAsked()
    {
        talk.Press(Key.D1);
        var list = talk.Play([new ActionConversation { Conversation = conversation }]);
        talk.Game.RunSeconds(1);
        list.Kill();
        talk.Game.RunSeconds(0.2);
        Assert.Empty(Shown);
        foreach (var key in (Key[])[Key.Escape, Key.D2, Key.Escape]) talk.Press(key);
        Assert.Equal([1], chosen);
        Assert.Empty(talk.Game.Errors);
    }

    [Fact]
    public void AQuestionInFrontKeepsItsLight()
    {
        talk.Press(Key.D2);
        var stay = talk.Game.Make("stay").Add<Button>();
        stay.Object.Add<ZyrelUINaviGroup>(static group => (group.priority, group.activateOnEnable) = (ZyrelUINaviGroup.Priority_Prompt, true));
        talk.Game.Run(2);
        stay.Get<ZyrelUINaviGroup>()!.Select(stay);
        Ask(conversation);
        Assert.Equal(stay.Object, UIEvents.Selected);
    }

    /// <summary>Asks, and leaves time to read.</summary>
    private void Ask(Conversation question)
    {
        talk.Play([new ActionConversation { Conversation = question }]);
        talk.Game.RunSeconds(1);
    }

    private void Hold(Key key)
    {
        talk.Game.Input = TestScreen.Keys(key);
        talk.Game.Run(2);
        talk.Game.Input = InputFrame.Empty;
        talk.Game.Run(2);
    }

    /// <summary>Confirms with keys or pad, or points at the first answer.</summary>
    private void PressWith(string device)
    {
        var mouse = new MouseState { IsPresent = true, Position = FirstAnswer };
        Show(device switch
        {
            "keys" => [TestScreen.Keys(Key.Space)],
            "pad" => [TestScreen.Pad(PadButtons.South)],
            "mouse" => [new() { Mouse = mouse with { Pressed = MouseButtons.Left, Held = MouseButtons.Left } }, new() { Mouse = mouse with { Released = MouseButtons.Left } }],
            _ => [new() { Touches = [new(1, FirstAnswer, TouchPhase.Began)] }, new() { Touches = [new(1, FirstAnswer, TouchPhase.Ended)] }],
        });
    }

    private void Show(params InputFrame[] frames)
    {
        foreach (var frame in frames)
        {
            talk.Game.Input = frame;
            talk.Game.Run();
        }
        talk.Game.Input = InputFrame.Empty;
        talk.Game.Run();
    }
}
