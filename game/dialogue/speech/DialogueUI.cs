namespace Zyrel;

/// <summary>Shows what people in a scene say, and what the player can answer.</summary>
public sealed partial class DialogueUI : Component
{
    public bool IsInConversation => Conversation.Current is not null;

    public void StartConversation(Conversation conversation) { }
    public void ClickConversation(Conversation conversation, int optionID) { }
    public void StartSpeech(SpeechLine line) { }
    public void CompleteSpeechScroll(SpeechLine line) { }
    public void StopSpeech(SpeechLine line) { }
    public void SpeechToken(SpeechLine line, string key, string value) { }
}
