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
        Conversation.Chosen += Note;
        talk.Play([new ActionConversation { Conversation = conversation }]);
    }

    public void Dispose()
    {
        Conversation.Chosen -= Note;
        talk.Dispose();
    }

    private void Note(Conversation conversation, int id) => chosen.Add(id);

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

    [Fact]
    public void WhoPressesOnSeesTheFirstAnswerBeforeChoosingIt()
    {
        talk.Press();
        talk.Press();
        Assert.Empty(chosen);
        talk.Game.RunSeconds(1);
        talk.Press();
        Assert.Equal([1], chosen);
    }

    [Fact]
    public void TheNextConversationUsesTheSameButtons()
    {
        talk.Press(Key.D1);
        conversation.HideOption(1);
        talk.Play([new ActionConversation { Conversation = conversation }]);
        Assert.Equal(["1 Take it, and bring it back. *", "2 Not yet."], Shown);
        Assert.Equal(3, Scenes.Find<DialogueOptionContainer>()!.Object.GetAllBelow<DialogueOptionBubble>(withInactive: true).Count);
    }

    [Fact]
    public void AnAnswerMayLeadToTheNextQuestion()
    {
        var next = talk.Game.Make("next").Add<Conversation>(next => next.Options = [new() { Id = 7, Label = "Sorry." }]);
        conversation.Options[0].List = talk.Game.Make("answer").Add<ActionList>(list => list.Actions.Add(new ActionConversation { Conversation = next }));
        talk.Press(Key.D1);
        Assert.Equal(["1 Sorry."], Shown);
        talk.Press(Key.D1);
        Assert.Equal([1, 7], chosen);
        Assert.Equal(GameState.Normal, StateHandler.State);
    }

    private void Hold(Key key)
    {
        talk.Game.Input = InputFrame.Empty with { Held = default(KeySet).With(key), Pressed = default(KeySet).With(key) };
        talk.Game.Run(2);
        talk.Game.Input = InputFrame.Empty;
        talk.Game.Run(2);
    }
}
