namespace Zyrel.Adventure;

/// <summary>Lets the player choose an answer, and goes on when its list has ended.</summary>
[ShortForm("ask {conversation}")]
public sealed class ActionConversation : ListAction
{
    public Conversation Conversation;

    public override float Run()
    {
        if (!IsRunning) Conversation.Alive()?.Show();
        IsRunning = true;
        return Conversation.Alive() is { IsRunning: true } ? NextFrame : Done;
    }

    protected internal override void Break() => Conversation.Alive()?.Close();
}
