namespace Zyrel;

/// <summary>Says a single thing that is written in the action itself, as text or as a key.</summary>
public sealed class ActionZyrelDialog : TalkAction
{
    private DialogueSpeech? speech;

    public DialogueSpeakerType speakerType;

    /// <summary>Who says what, when several speak.</summary>
    public List<DialogueSpeechLine> multipleLinePairs = [];
    public string speakerKey = "";
    public string lineText = "";
    public int dialogGroup;
    public bool isEndOfGroup;
    public bool autoContinue;
    public float extraDelay = DialogueSpeech.DefaultAutoplayExtraDelay;

    public override string Title => "_Zyrel Dialog";
    public override string Description => "Zyrel dialogue actions.";

    public override float Run()
    {
        if (!IsRunning) Say();
        IsRunning = true;
        return speech is { isSpeechEnd: false } ? NextFrame : Done;
    }

    protected override void Break()
    {
        if (speech is not null) DialogueUIZyrel.Current?.Withdraw(speech);
    }

    private void Say()
    {
        speech = null;
        if (DialogueUIZyrel.Current is not { } screen) return;
        speech = new(new DialogueSpeech
        {
            speakerType = speakerType,
            targetObjectKey = speakerKey,
            lineText = L10N.Localize(lineText, inScene: true),
            lines = multipleLinePairs.ConvertAll(static pair => new DialogueSpeechLine { key = pair.key, line = L10N.Localize(pair.line, inScene: true) }),
            groupID = dialogGroup,
            isEndOfGroup = isEndOfGroup,
            autoContinue = autoContinue,
            extraDelay = extraDelay,
        });
        screen.AddSpeechLine(speech, ParentList is { InBackground: true });
    }
}
