namespace Zyrel;

/// <summary>Shows what people in a scene say outside of talks, what the player can answer, and the signs over things.</summary>
public sealed partial class DialogueUI : Component
{
    private DialogueOptionContainer? optionContainerInstance;

    public Template optionContainerTemplate;

    public bool IsInConversation => optionContainerInstance is { IsInConversation: true };

    public void StartConversation(Conversation conversation) => OptionContainer.SetReferenceConversation(conversation);
    public void ClickConversation(Conversation conversation, int optionID) => OptionContainer.EndConversation();

    /// <summary>Shows no answers any more, since the stage is over.</summary>
    public void DisableConversationUI()
    {
        optionContainerInstance?.EndConversation();
        optionContainerInstance?.Object.Active = false;
    }

    private DialogueOptionContainer OptionContainer =>
        optionContainerInstance ??= optionContainerTemplate.Make<DialogueOptionContainer>(Object);
}
