namespace Zyrel.Tests;

public sealed class SpeechTests : IDisposable
{
    private readonly TestGame game = new();
    private readonly List<string> diary = [];

    public SpeechTests()
    {
        Speech.EventTokens = ["clear"];
        Speech.Started += NoteStart;
        Speech.ScrollEnded += NoteEnd;
        Speech.ScrollCompleted += NoteCompletion;
        Speech.Stopped += NoteStop;
        Speech.TokenReached += NoteToken;
    }

    public void Dispose()
    {
        Speech.Started -= NoteStart;
        Speech.ScrollEnded -= NoteEnd;
        Speech.ScrollCompleted -= NoteCompletion;
        Speech.Stopped -= NoteStop;
        Speech.TokenReached -= NoteToken;
        game.Dispose();
    }

    private void NoteStart(SpeechLine line) => diary.Add(line.Text);
    private void NoteEnd(SpeechLine line) => diary.Add("read out");
    private void NoteCompletion(SpeechLine line) => diary.Add("complete");
    private void NoteStop(SpeechLine line) => diary.Add("stop");
    private void NoteToken(SpeechLine line, string key, string value) => diary.Add($"{key}={value}");

    private ActionList Say(string text, bool isAuto = false)
    {
        var list = game.Make("talk").Add<ActionList>(list => list.Actions.Add(new ActionSay { Text = text, IsAuto = isAuto }));
        list.Run();
        return list;
    }

    private void Confirm()
    {
        game.Input = InputFrame.Empty with { Pressed = default(KeySet).With(Key.Space) };
        game.Run();
        game.Input = InputFrame.Empty;
        game.Run();
    }

    [Fact]
    public void ALineIsReadOutAndWaitsForThePlayer()
    {
        var list = Say("Forty-one[clear:1] gulls.[group:2]");
        game.RunSeconds(0.2);
        Assert.Equal(["Forty-one[clear:1] gulls.[group:2]"], diary);
        game.RunSeconds(5);
        Assert.Equal(["clear=1", "read out", "complete"], diary[1..]);
        Confirm();
        Assert.Equal("stop", diary[^1]);
        Assert.False(list.IsRunning);
    }

    [Fact]
    public void APlayerInAHurryNeedsTwoPressesAndAnEndedListTakesItsLineAlong()
    {
        Say("A hundred and twelve steps. I have asked for fewer.");
        game.RunSeconds(0.2);
        Confirm();
        Assert.Equal(["complete"], diary[1..]);
        Confirm();
        Assert.Equal(["complete", "stop"], diary[1..]);

        diary.Clear();
        var list = Say("One. Two. Three.");
        game.RunSeconds(0.2);
        list.Kill();
        game.RunSeconds(5);
        Assert.Equal(["One. Two. Three.", "stop"], diary);
    }

    [Fact]
    public void ALineBesideTheGameGoesOnByItself()
    {
        Say("[remain:2]Sorry.", isAuto: true);
        Confirm();
        Assert.Single(diary);
        game.RunSeconds(5);
        Assert.Equal(["read out", "complete", "stop"], diary[1..]);
    }
}
