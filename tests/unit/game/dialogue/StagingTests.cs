namespace Zyrel.Tests;

public sealed class StagingTests : IDisposable
{
    private readonly Talk talk = new();

    public void Dispose()
    {
        Assert.Empty(talk.Game.Errors);
        talk.Dispose();
    }

    private static SceneObject Thing(string key) => SceneObjectDictionary.Instance!.GetSceneObject(key)!;

    [Theory]
    [InlineData("[moveby:d2:1:wait][moveby:0,1,0:0.5:wait:in]", 2, 1)]
    [InlineData("[moveby:a2:1:wait][moveby:d2:1:wait]", 0, 0)]
    [InlineData("[moveby:d2:1][moveby:0,1,0:0.5]", 2, 1)]
    [InlineData("[moveby:@dunvey@1.5:1:wait]", 1.5f, 0)]
    [InlineData("[moveby:@dunvey:1:wait:out]", 4, 0)]
    [InlineData("[moveby:d2:1:wait][place:dunvey]", 4, 0)]
    public void AThingSlidesWhereItIsTold(string marks, float x, float y)
    {
        Thing("dunvey").Transform.Position = new(4, 0, 0);
        Thing("lantern").Add<Moveable>();
        foreach (var isSkipped in (bool[])[false, true])
        {
            Thing("lantern").Transform.Position = default;
            var list = talk.Play($">>_x\n[subject:lantern]{marks}", inBackground: true);
            if (isSkipped) list.Skip();
            talk.Game.RunSeconds(2.5);
            Assert.False(list.IsRunning);
            Assert.Equal(new Vector3(x, y, 0), Thing("lantern").Transform.Position);
        }
    }

    [Theory]
    [InlineData("[look:ddaZ:0.3]", 0, -1)]
    [InlineData("[moveto:lantern:wait][look:a]", 4, -1)]
    [InlineData("[moveto:lantern:wait][lookat:plimm]", 4, -1)]
    [InlineData("[lookat:@plimm][moveto:lantern:wait][lookat:default]", 4, -1)]
    [InlineData("[moveto:lantern:wait][deactivate:dunvey]", 4, 1)]
    [InlineData("[moveto:lantern:wait]Well.\n>>plimm/end\n[subject:dunvey][look:a]", 4, -1)]
    public void WhoeverCompletesALineFindsEverybodyWhereItWouldHaveLedThem(string marks, float x, float side)
    {
        var dunvey = Thing("dunvey").Add<Character>();
        dunvey.Object.Add<Figure>(static figure => figure.Art = Assets.Get<FigureArt>("korrin"));
        Thing("lantern").Add<Marker>().Transform.Position = new(4, 0, 0);
        foreach (var secondsToPress in (double[])[4, 0, 0.5])
        {
            dunvey.Object.Active = true;
            dunvey.Teleport(default);
            dunvey.SetLookDirection(Vector3.UnitX);
            talk.Play($">>plimm/end\n[wait:0.2][subject:dunvey]{marks}Good.");
            talk.Game.RunSeconds(secondsToPress);
            for (var i = 0; i < 4; i++) talk.Press();
            talk.Game.RunSeconds(4);
            Assert.Equal((x, side), (dunvey.Transform.Position.X, dunvey.LookDirection.X));
        }
    }

    [Theory]
    [InlineData("[look:a]")]
    [InlineData("[lookat:lantern]")]
    public void WhoeverWasTurnedLooksAsBeforeWhenTold(string marks)
    {
        var dunvey = Thing("dunvey").Add<Character>();
        dunvey.Object.Add<Figure>(static figure => figure.Art = Assets.Get<FigureArt>("korrin"));
        Thing("lantern").Transform.Position = new(-5, 0, 0);
        foreach (var (said, side) in new[] { (marks, -1), ("[lookat:default]", 1) })
        {
            talk.Play($">>_x\n[>:dunvey]{said}", inBackground: true);
            Assert.Equal(side, dunvey.LookDirection.X);
        }
    }

    [Fact]
    public void WhoeverIsTalkedToAnswersToTheFace()
    {
        var dunvey = Thing("dunvey").Add<Character>();
        dunvey.Object.Add<Figure>(static figure => figure.Art = Assets.Get<FigureArt>("korrin"));
        Player.Current!.Teleport(new(-2, 0, 0));
        var answers = talk.Game.Make("answers").Add<ActionList>(static list => list.Actions = [new ActionZyrelTranscript { transcript = ">>dunvey\nOne.\n>>korrin\nTwo.\n>>dunvey/end\nThree." }]);
        dunvey.Object.Add<Hotspot>(hotspot => hotspot.Uses = [new() { PlayerAction = PlayerAction.Nothing, List = answers }]).RunUse();
        for (var line = 0; line < 3; line++)
        {
            talk.Game.RunSeconds(2);
            Assert.Equal(-1, dunvey.LookDirection.X);
            talk.Press();
        }
        talk.Game.RunSeconds(2);
        Assert.Equal(1, dunvey.LookDirection.X);
        // Nor does anybody turn who was talked to earlier.
        talk.Play(">>dunvey/end\nFour.");
        Assert.Equal(1, dunvey.LookDirection.X);
    }

    /// <summary>One talk sends somebody on from where another one has them look around.</summary>
    [Fact]
    public void ALookKeepsNobodyWhoIsSentOn()
    {
        var dunvey = Thing("dunvey").Add<Character>();
        Thing("lantern").Add<Marker>().Transform.Position = new(2, 0, 0);
        Thing("plimm").Add<Marker>().Transform.Position = new(4, 0, 0);
        talk.Play(">>_x\n[subject:dunvey][moveto:lantern:wait][moveto:plimm:wait]", inBackground: true);
        talk.Play(">>_x\n[subject:dunvey][look:a]", inBackground: true);
        for (var frame = 0; frame < 300; frame++)
        {
            talk.Game.Run();
            Assert.Equal(1, dunvey.LookDirection.X);
        }
        Assert.Equal(4, dunvey.Transform.Position.X);
    }

    [Theory]
    [InlineData("[moveto:lantern]")]
    [InlineData("[place:lantern]")]
    [InlineData("[moveby:d5:walk]")]
    [InlineData("[moveby:d5:1]")]
    [InlineData("walk to lantern, skipped")]
    public void WhoeverIsSentSomewhereFollowsNobodyUntilAskedTo(string how)
    {
        var dunvey = Thing("dunvey").Add<Character>();
        var company = dunvey.Object.Add<Companion>();
        Thing("lantern").Add<Marker>().Transform.Position = new(5, 0, 0);
        dunvey.Object.Add<Moveable>();
        if (how.StartsWith('[')) talk.Play($">>_x\n[subject:dunvey]{how}", inBackground: true);
        else talk.Play([new ActionWait { Seconds = 1 }, new ActionWalk { Who = dunvey, To = Thing("lantern") }], inBackground: true).Skip();
        talk.Game.RunSeconds(6);
        Assert.Equal(5, dunvey.Transform.Position.X, 0.1f);
        company.Join();
        talk.Game.RunSeconds(6);
        Assert.InRange(dunvey.Transform.Position.X, -2, 2);
    }

    [Fact]
    public void NobodyWaitsForSomebodyHidden()
    {
        var dunvey = Thing("dunvey").Add<Character>();
        Thing("lantern").Add<Marker>().Transform.Position = new(5, 0, 0);
        dunvey.Object.Active = false;
        var list = talk.Play([new ActionWalk { Who = dunvey, To = Thing("lantern") }, new ActionChase { pursuer = dunvey }, new ActionZyrelTranscript { marks = "[subject:dunvey][moveto:lantern:wait]" }]);
        talk.Game.Run(5);
        Assert.False(list.IsRunning);
        Assert.Equal(5, dunvey.Transform.Position.X);
    }

    [Fact]
    public void ALineWaitsForTheAnswerToWhatIsAskedInIt()
    {
        var question = talk.Game.Make("question").Add<Conversation>(static ask => ask.Options = [new() { Label = "Yes." }]);
        var ask = talk.Game.Make("ask").Add<ActionList>(list => list.Actions = [new ActionConversation { Conversation = question }]);
        var lead = talk.Game.Make("lead").Add<ActionList>(list => list.Actions = [new ActionCheckExecuteCount { Endings = [new() { Runs = ask }] }]);
        SceneObjectDictionary.Instance!.SetRuntimeKeyValue("lead", lead.Object);
        talk.Play(">>plimm\nOne.[cutscene:lead:wait] Two.");
        talk.Game.RunSeconds(1);
        talk.Press();
        Assert.Same(question, Conversation.Current);
        Assert.True(talk.Bubble("One. Two.").IsTypewriterInProgress());
    }

    [Fact]
    public void ALineWaitsForItsExplanationAndNothingElseIsHurried()
    {
        talk.Play(">>plimm\nOne.[infotip:Two.][wait:5] Three.");
        talk.Game.RunSeconds(3);
        var tip = Scenes.Find<SceneObjectInfoTip>()!;
        talk.Press();
        Assert.True(tip.IsInDismiss);
        Assert.True(talk.Screen.FindContext(0)!.IsIdle is false && Scenes.FindAll<DialogueTextBubble>().Single(bubble => bubble.speechText.Words != "").IsTypewriterInProgress());
        talk.Game.RunSeconds(1);
        Assert.Null(Scenes.Find<SceneObjectInfoTip>());
        talk.Press();
        Assert.Null(Scenes.Find<SceneObjectInfoTip>());
    }

    [Fact]
    public void WhoeverPutsAnExplanationAwayHasNotReadOn()
    {
        talk.Play(">>plimm\nOne.[infotip:Two.] Three.\n>>plimm/end\nFour.");
        talk.Press();
        talk.Game.RunSeconds(1);
        talk.Press();
        Assert.True(Scenes.Find<SceneObjectInfoTip>()!.IsInDismiss);
        Assert.Equal(["One. Three."], talk.Bubbles);
        talk.Press();
        Assert.Equal(["Four."], talk.Bubbles);
    }

    [Theory]
    [InlineData("[blackoff:2][blackon:0.5]", 1)]
    [InlineData("[blackon:0.5][blackoff:2]", 0)]
    [InlineData("[blackon:2][blackfade:0.5:0.6]", 0.6f)]
    public void OfTwoFadesTheLaterOneCounts(string marks, float darkness)
    {
        Assets.Get<Template>("hud").Make();
        talk.Play($">>plimm\nOne.[wait:1]{marks}");
        talk.Press();
        talk.Game.RunSeconds(2.5);
        var dark = ZyrelBlackoutCanvasHelper.GetBlackoutImageInstance(StageUI.Current!.defaultBlackoutCanvas)!;
        Assert.Equal(darkness, dark.Enabled ? dark.Color.A : 0);
    }

    [Fact]
    public void WhatIsLetGoStaysWhereItIsWhenItsBearerWalksOn()
    {
        var hand = new SceneObject("hand", Thing("plimm"));
        hand.Add<AttachPoint>(point => point.LocalOffset = new(0, 1, 0));
        SceneObjectDictionary.Instance!.SetRuntimeKeyValue("hand", hand);
        talk.Play(">>_x\n[attachnew:lantern->hand:second][attach:lantern->hand]");
        Thing("plimm").Transform.Position = new(2, 0, 0);
        Assert.Equal(new(2, 1, 0), Thing("lantern").Transform.Position);
        Assert.Equal(new(2, 1, 0), Thing("second").Transform.Position);
        talk.Play(">>_x\n[detach:hand]");
        Thing("plimm").Transform.Position = new(5, 0, 0);
        Assert.Equal(new(2, 1, 0), Thing("lantern").Transform.Position);
        Assert.Equal(0, hand.Children.Count);
    }
}
