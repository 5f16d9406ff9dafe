using System.Collections;

namespace Zyrel.Tests;

/// <summary>Acts that go on beside each other, marks between the words, and what is left of both when somebody is in a hurry.</summary>
public sealed class ActTests : IDisposable
{
    private readonly Talk talk = new();

    public ActTests() => talk.StandApart();

    public void Dispose()
    {
        Assert.Empty(talk.Game.Errors);
        talk.Dispose();
    }

    [Fact]
    public void ActsGoOnBesideEachOther()
    {
        talk.Play("""
            >>plimm/auto:0.1
            A
            @>gulls
            >>plimm/auto:0.1
            B
            @@gulls
            >>plimm/auto:0.1
            C
            #:gulls
            >>dunvey/1/auto:1
            X
            >>dunvey/1/auto:1
            Y
            """);
        var seen = new List<string>();
        for (var i = 0; i < 200; i++)
        {
            talk.Game.Run();
            foreach (var text in talk.Bubbles.Except(seen)) seen.Add(text);
        }
        Assert.Equal("A,X,B,Y,C", string.Join(",", seen));
    }

    [Fact]
    public void AnActMayBeginMoreThanOnce()
    {
        var list = talk.Play("@>gulls\n@@gulls\n@>gulls\n@@gulls\n#:gulls\n>>dunvey/auto:0.1\nForty-one.");
        talk.Game.RunSeconds(1.5);
        Assert.False(list.IsRunning);
    }

    [Fact]
    public void WhatIsSaidBesideATalkDoesNotStayForEver()
    {
        talk.Play("@>gulls\n>>korrin/auto:0.1/end\nGood.\n#:gulls\n>>dunvey/1/auto:1\nForty-one.\n>>dunvey/1\nForty-two.");
        talk.Game.RunSeconds(1);
        Assert.Equal(["Forty-one."], talk.Bubbles);
        talk.Game.RunSeconds(1);
        Assert.Empty(talk.Bubbles);
    }

    [Fact]
    public void ARemarkThatAQuestionCutsShortHoldsNobodyUp()
    {
        var question = talk.Game.Make("question").Add<Conversation>(static ask => ask.Options = [new() { Label = "Yes." }]);
        var ask = talk.Game.Make("ask").Add<ActionList>(list => list.Actions = [new ActionConversation { Conversation = question }]);
        SceneObjectDictionary.Instance!.SetRuntimeKeyValue("ask", ask.Object);
        var list = talk.Play("@>gulls\n>>dunvey/auto:2\nForty-one.\n#:gulls\n>>_x\n[wait:0.1]\n>>plimm/auto:0\n[cutscene:ask]Well?");
        talk.Game.RunSeconds(0.5);
        question.RunOption(0);
        talk.Game.RunSeconds(0.5);
        Assert.False(list.IsRunning);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ASkippedLineLeavesTheSceneAsAPlayedOne(bool isSkipped)
    {
        var lantern = SceneObjectDictionary.Instance!.GetSceneObject("lantern")!;
        talk.Play(">>plimm\nOne.[wait:1][deactivate:lantern] Two.[wait:1][>:lantern][place:dunvey][camera:]\n>>_x\n[wait:1][activate:lantern]");
        Assert.True(lantern.Active);
        SceneObjectDictionary.Instance.GetSceneObject("dunvey")!.Transform.Position = new(3, 0, 0);
        if (isSkipped) talk.Press();
        else talk.Game.RunSeconds(3);
        Assert.False(lantern.Active);
        Assert.Equal(new(3, 0, 0), lantern.Transform.Position);
        talk.Press();
        talk.Game.RunSeconds(1.2);
        Assert.True(lantern.Active);
        Assert.Equal(GameState.Normal, StateHandler.State);
    }

    [Fact]
    public void ASkippedListBringsItsWholeTalkToAnEnd()
    {
        var lantern = SceneObjectDictionary.Instance!.GetSceneObject("lantern")!;
        var list = talk.Play(">>plimm\nOne.\n>>korrin\n[wait:9]Two.[deactivate:lantern]\n>>_x\n[wait:9]\n>>plimm\nThree.");
        list.Skip();
        Assert.False(list.IsRunning);
        Assert.False(lantern.Active);
        talk.Game.Run(2);
        Assert.Empty(talk.Bubbles);
    }

    [Theory]
    [InlineData("@>one\n@>two\n@@one\n#:one\n>>_x\n[wait:0.1]\n@@two\n#:two\n>>_x\n[wait:0.1]\n@@one", 0)]
    [InlineData("@>one\n@@one\n#:one\n@@one\n>>_x\n[wait:0.1]", 0)]
    [InlineData("@>one\n@@one\n#:one\n@>one", 1)]
    public void ActsThatWaitForEachOtherGoOnAllTheSame(string transcript, int errors)
    {
        var list = talk.Play(transcript);
        talk.Game.RunSeconds(0.5);
        Assert.False(list.IsRunning);
        Assert.Equal(errors, talk.Game.Errors.Count());
        talk.Game.Lines.Clear();
    }

    [Fact]
    public void AnEndedGroupEndsEverySpeechOfItOnce()
    {
        var ends = new List<string>();
        DialogueSpeech Speech(string text, string who, bool isEnd = false)
        {
            var speech = new DialogueSpeech { targetObjectKey = who, lineText = text, groupID = 4, isEndOfGroup = isEnd, onSpeechEnd = speech => ends.Add(speech.lineText) };
            talk.Screen.AddSpeechLine(speech, isBackground: false);
            return speech;
        }
        Speech("One.", "plimm");
        Speech("Two.", "korrin", isEnd: true);
        talk.Press();
        talk.Press();
        Assert.Equal(["Two.", "One."], ends);
        Assert.True(talk.Screen.FindContext(4)!.IsIdle);
        talk.Screen.FindContext(4)!.EndGroup();
        Assert.Equal(2, ends.Count);
    }

    [Theory]
    [InlineData(">>_x\n[wait:0.1][fails:][deactivate:lantern]", "")]
    [InlineData(">>plimm/auto:0/end\n[fails:]One.[fails:late][deactivate:lantern]", "")]
    [InlineData(">>plimm/end\n[fails:late]One.[fails:][deactivate:lantern]", "One.")]
    public void AMarkThatFailsEndsOnlyItself(string line, string waiting)
    {
        DialogueLineInstructionBuilder.tokenKeyDict["fails"] = static value => new Failing(value);
        var list = talk.Play(line);
        talk.Game.RunSeconds(1);
        Assert.Equal(waiting == "" ? [] : [waiting], talk.Bubbles);
        if (waiting != "") talk.Press();
        Assert.False(list.IsRunning);
        Assert.Equal(GameState.Normal, StateHandler.State);
        Assert.False(SceneObjectDictionary.Instance!.GetSceneObject("lantern")!.Active);
        Assert.NotEmpty(talk.Game.Errors);
        talk.Game.Lines.Clear();
        DialogueLineInstructionBuilder.tokenKeyDict.Remove("fails");
    }

    private sealed class Failing(string when) : DialogueLineInstruction
    {
        public override bool ImmediateInstruction => when == "";
        protected override void Act() => throw new InvalidOperationException("a mark that fails");

        protected override IEnumerator Play()
        {
            yield return null;
            Act();
        }
    }

    [Fact]
    public void WhoOnlyHasMarksWaitsForThoseWhoSpeakWithThem()
    {
        talk.Play(">>plimm/korrin/auto:0\n[deactivate:lantern]\nIt's for emergencies.\n>>plimm/end\nGood.");
        talk.Game.RunSeconds(0.3);
        Assert.Equal(["It's for emergencies."], talk.Bubbles);
        talk.Game.RunSeconds(1);
        Assert.Contains("Good.", talk.Bubbles);
    }
}
