namespace Zyrel;

/// <summary>Hands what is said and asked in the adventure to the screen that shows it.</summary>
public sealed class FrameworkEventHandler_Dialogue
{
    private static DialogueUI? DialogueUI => FrameworkEventHandler.Instance?.DialogueUI;

    public void Register(FrameworkEventHandler bridge)
    {
        bridge.WhileEnabled(() => Conversation.Started += OnStartConversation, () => Conversation.Started -= OnStartConversation);
        bridge.WhileEnabled(() => Conversation.Chosen += OnClickConversation, () => Conversation.Chosen -= OnClickConversation);
        bridge.WhileEnabled(() => Speech.Started += OnStartSpeech, () => Speech.Started -= OnStartSpeech);
        bridge.WhileEnabled(() => Speech.ScrollCompleted += OnCompleteSpeechScroll, () => Speech.ScrollCompleted -= OnCompleteSpeechScroll);
        bridge.WhileEnabled(() => Speech.Stopped += OnStopSpeech, () => Speech.Stopped -= OnStopSpeech);
        bridge.WhileEnabled(() => Speech.TokenReached += OnSpeechToken, () => Speech.TokenReached -= OnSpeechToken);
    }

    private static void OnStartConversation(Conversation conversation) => DialogueUI?.StartConversation(conversation);
    private static void OnClickConversation(Conversation conversation, int optionID) => DialogueUI?.ClickConversation(conversation, optionID);
    private static void OnStartSpeech(SpeechLine line) => DialogueUI?.StartSpeech(line);
    private static void OnCompleteSpeechScroll(SpeechLine line) => DialogueUI?.CompleteSpeechScroll(line);
    private static void OnStopSpeech(SpeechLine line) => DialogueUI?.StopSpeech(line);
    private static void OnSpeechToken(SpeechLine line, string key, string value) => DialogueUI?.SpeechToken(line, key, value);
}
