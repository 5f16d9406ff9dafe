namespace Zyrel.Adventure;

/// <summary>Answers to choose from. The game shows them; this knows what they lead to.</summary>
public sealed class Conversation : Component
{
    private static Conversation? current;
    private OpenQuestion? question;

    public List<ConversationOption> Options = [];

    /// <summary>Raised when a choice begins, and when the option with an id was chosen.</summary>
    public static event Action<Conversation>? Started;
    public static event Action<Conversation, int>? Chosen;

    /// <summary>The one that waits for an answer.</summary>
    public static Conversation? Current => StateHandler.ShowsOptions ? current.Alive() : null;

    /// <summary>What the player chooses from, whatever becomes of the options meanwhile.</summary>
    public IReadOnlyList<ConversationOption> Shown { get; private set; } = [];

    [Callable]
    public void Show() => Ask();

    /// <summary>Answers how to find out what becomes of it; null when there is nothing to choose from.</summary>
    public OpenQuestion? Ask()
    {
        Shown = Options.FindAll(static option => option.CanShow);
        if (Shown.Count == 0) return null;
        current = this;
        var asked = question = new(this);
        StateHandler.ShowsOptions = true;
        Started?.Invoke(this);
        return asked;
    }

    /// <summary>Gives up waiting for an answer.</summary>
    [Callable]
    public void Close()
    {
        if (Current == this) StateHandler.ShowsOptions = false;
    }

    /// <summary>Chooses an option by its place among those that are shown.</summary>
    public void RunOption(int shownSlot)
    {
        if (Current != this || Shown.ElementAtOrDefault(shownSlot) is not { } chosen) return;
        question?.Take(chosen.List);
        // Before play goes on, which may lead to the next question at once.
        Chosen?.Invoke(this, chosen.Id);
        StateHandler.ShowsOptions = false;
        chosen.List.Alive()?.Run();
    }

    [Callable]
    public void ShowOption(int id) => Options.Find(option => option.Id == id)?.CanShow = true;

    [Callable]
    public void HideOption(int id) => Options.Find(option => option.Id == id)?.CanShow = false;

    /// <summary>A scene that closes takes its questions along.</summary>
    protected override void OnDestroy()
    {
        if (current == this) StateHandler.ShowsOptions = false;
    }
}

/// <summary>One time that something was asked: what it is answered with may lead back to the same question.</summary>
public sealed class OpenQuestion(Conversation conversation)
{
    private bool isAnswered;
    private ActionList? answer;

    /// <summary>Waits for an answer, or does what was answered, if only in a list that took over.</summary>
    public bool IsRunning => isAnswered ? answer.Alive() is { GoesOn: true } : Conversation.Current == conversation;

    internal void Take(ActionList? list) => (isAnswered, answer) = (true, list);
}

public sealed class ConversationOption
{
    [Id] public int Id;
    public string Label = "";
    public bool CanShow = true;
    public ActionList? List;
}
