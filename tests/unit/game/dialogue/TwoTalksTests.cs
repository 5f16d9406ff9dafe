namespace Zyrel.Tests;

/// <summary>Talks that want the same people, or the player, at the same time.</summary>
public sealed class TwoTalksTests : IDisposable
{
    private readonly Talk talk = new();

    public TwoTalksTests() => talk.StandApart();

    public void Dispose()
    {
        Assert.Empty(talk.Game.Errors);
        talk.Dispose();
    }

    [Fact]
    public void WhoeverIsInterruptedByThemselvesGoesOnWithTheNewTalk()
    {
        var list = talk.Play(">>_x\n[wait:0.5]\n>>dunvey/end\nForty-one.\n>>plimm/end\nForty-two.");
        talk.Play(">>dunvey/auto:5/end\nOne, two, three.", inBackground: true);
        talk.Game.RunSeconds(1);
        Assert.Equal(["Forty-one."], talk.Bubbles);
        talk.Press();
        talk.Press();
        Assert.Equal(["Forty-two."], talk.Bubbles);
        talk.Press();
        talk.Press();
        Assert.False(list.IsRunning);
        Assert.Empty(talk.Bubbles);
    }

    [Fact]
    public void WhoeverCountsGullsMeanwhileHoldsNobodyUp()
    {
        var list = talk.Play(">>_x\n[wait:0.5]\n>>plimm/auto:0.1\nOne.\n>>korrin\nTwo.");
        talk.Play(">>dunvey/auto:3\nForty-one.", inBackground: true);
        talk.Game.RunSeconds(1.5);
        Assert.Equal(["Forty-one.", "One.", "Two."], talk.Bubbles);
        talk.Press();
        Assert.False(list.IsRunning);
    }

    [Fact]
    public void WhoeverIsTalkedOverStillComesToAnEnd()
    {
        var lists = new[] { talk.Play(">>plimm\nOne."), talk.Play(">>korrin\nTwo.") };
        Assert.Equal(["One.", "Two."], talk.Bubbles);
        talk.Game.RunSeconds(1);
        for (var presses = 0; presses < 3; presses++) talk.Press();
        Assert.All(lists, static list => Assert.False(list.IsRunning));
    }

    [Fact]
    public void ABrokenOffListTakesNobodyElsesLineAway()
    {
        var lantern = SceneObjectDictionary.Instance!.GetSceneObject("lantern")!;
        var open = talk.Play(">>plimm/end\nThe reef is there already.");
        var silent = talk.Play(">>_x\n[wait:0.5][deactivate:lantern]", inBackground: true);
        var spoken = talk.Play(">>dunvey\nForty-one.", inBackground: true);
        silent.Kill();
        spoken.Kill();
        talk.Game.RunSeconds(1);
        Assert.True(lantern.Active);
        Assert.True(open.IsRunning);
        Assert.Equal(["The reef is there already."], talk.Bubbles);
    }

    [Fact]
    public void SixWhoSpeakAtOnceLeaveNothingForTheCollector()
    {
        var words = string.Join(" ", Enumerable.Repeat("The Zyrel is due at half past nine.", 12));
        string[] speakers = ["korrin", "plimm", "dunvey", "lantern", "_narrator1", "_narrator2"];
        foreach (var (number, speaker) in speakers.Index()) talk.Play($">>{speaker}/{number}/auto:1\n{words}", inBackground: true);
        talk.Game.RunSeconds(1);
        Assert.Equal(6, talk.Bubbles.Length);
        Garbage.ExpectNone(() => talk.Game.RunSeconds(0.5));
        Assert.All(Scenes.FindAll<DialogueTextBubble>(), static bubble => Assert.True(bubble.IsTypewriterInProgress()));
    }

    [Fact]
    public void WhoIsWantedByTwoTalksSaysBothInTurn()
    {
        var first = talk.Play(">>plimm/end\nThe reef is there already.");
        var second = talk.Play(">>plimm/end\nIt's only dark.");
        Assert.Equal(["The reef is there already."], talk.Bubbles);
        talk.Press();
        talk.Press();
        Assert.False(first.IsRunning);
        Assert.Equal(["It's only dark."], talk.Bubbles);
        talk.Press();
        talk.Press();
        Assert.False(second.IsRunning);
        Assert.Empty(talk.Bubbles);
    }
}
