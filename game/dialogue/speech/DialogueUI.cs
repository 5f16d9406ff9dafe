namespace Zyrel;

/// <summary>Shows what people in a scene say outside of talks, what the player can answer, and the signs over things.</summary>
public sealed partial class DialogueUI : Component
{
    private DialogueOptionContainer? optionContainerInstance;

    public Template optionContainerTemplate;

    public bool IsInConversation => optionContainerInstance is { IsInConversation: true };

    public void StartConversation(Conversation conversation) => OptionContainer.SetReferenceConversation(conversation);
    public void ClickConversation(Conversation conversation, int optionID) => OptionContainer.EndConversation();

    /// <summary>Takes the answers away, since the stage is over. If it goes on all the same, more may be asked.</summary>
    public void DisableConversationUI() => optionContainerInstance?.EndConversation();

    private DialogueOptionContainer OptionContainer =>
        optionContainerInstance ??= optionContainerTemplate.Make<DialogueOptionContainer>(Object);
}
