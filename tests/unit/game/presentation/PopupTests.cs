namespace Zyrel.Tests;

public class PopupTests
{
    [Fact]
    public void EveryQuestionTakesAPressOfItsOwn()
    {
        using var screen = new TestScreen();
        var told = new List<string>();
        UINavigator.ShowTopConfirm("Clear it?", () => told.Add("yes"), () => told.Add("no"), xl: false, textCenter: false);
        UINavigator.ShowTopConfirm("Really?", () => told.Add("really"), () => told.Add("rather not"), xl: false, textCenter: false);
        screen.Hold(InputFrame.Empty);
        screen.Press(TestScreen.Keys(Key.Escape));
        Assert.Equal(["rather not"], told);
        screen.Press(TestScreen.Keys(Key.Space));
        Assert.Equal(["rather not", "yes"], told);
    }

    [Fact]
    public void NoticesRaisedTogetherComeOneAfterAnother()
    {
        using var screen = new TestScreen();
        using var papers = new Papers().Write("templates/notice.json", "{ \"name\": \"Notice\", \"rect\": {}, \"PopupBox\": {} }");
        var queue = new DelegateQueue();
        var told = new List<string>();
        foreach (var name in new[] { "a", "b", "c" })
            PopupBox.EnqueueInstantiatePopup(new("notice"), queue, screen.Canvas, popup => told.Add($"{name} comes"), () => told.Add($"{name} went"));
        Assert.Equal(["a comes"], told);
        screen.Game.RunSeconds(3.2);
        Assert.Equal(["a comes", "b comes", "a went"], told);
        Assert.Single(Scenes.FindAll<PopupBox>());
        screen.Game.RunSeconds(6.5);
        Assert.Equal(["c comes", "b went", "c went"], told[3..]);
        Assert.Empty(Scenes.FindAll<PopupBox>());
    }
}
