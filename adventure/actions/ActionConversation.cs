namespace Zyrel.Adventure;

/// <summary>Lets the player choose an answer, and goes on when its list has ended.</summary>
[ShortForm("ask {conversation}")]
public sealed class ActionConversation : ListAction
{
    private OpenQuestion? question;

    public Conversation Conversation;

    public override float Run()
    {
        // One question at a time: whoever else has one waits for the answer.
        if (!IsRunning && Conversation.Current is not null) return NextFrame;
        if (!IsRunning) question = Conversation.Alive()?.Ask();
        IsRunning = true;
        return question is { IsRunning: true } ? NextFrame : Done;
    }

    protected internal override void Break() => Conversation.Alive()?.Close();
}
