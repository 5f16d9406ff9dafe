namespace Zyrel;

/// <summary>Shows all talks of a scene: who speaks has a bubble, the narrators have a box each.</summary>
public sealed partial class DialogueUIZyrel : Component
{
    private readonly List<DialogueSpeechContext> contexts = [];

    /// <summary>Lines that nobody says, and who plays them.</summary>
    private readonly OrderedDictionary<DialogueSpeech, DialogueLineInstructionProcessor> lineProcessors = [];

    /// <summary>That of the scene; null where nobody talks.</summary>
    public static DialogueUIZyrel? Current => FrameworkEventHandler.Instance?.DialogueUIZyrel;

    /// <summary>Lets a speech begin.</summary>
    /// <param name="isBackground">Goes on beside the game, whatever the player does.</param>
    public void AddSpeechLine(DialogueSpeech speech, bool isBackground)
    {
        if (speech.IsVirtual) ProcessVirtualSpeech(speech);
        else GetContext(speech.RuntimeGroupID).AddSpeech(speech, isBackground);
    }

    public DialogueSpeechContext? FindContext(int groupID) => contexts.Find(context => context.GroupID == groupID);

    /// <summary>The talk of a group; one that is over may take the number of another.</summary>
    public DialogueSpeechContext GetContext(int groupID)
    {
        var context = FindContext(groupID) ?? contexts.Find(static context => context.IsIdle);
        if (context is null) contexts.Add(context = new(DequeueSpeechBubble, RecycleSpeechBubble));
        context.GroupID = groupID;
        return context;
    }

    /// <summary>Puts away whatever goes on by itself.</summary>
    public void ResetAllAutoBubbles()
    {
        foreach (var context in contexts.ToArray()) context.ResetAllAutoBubbles();
    }

    /// <summary>Lets all bubbles say what their lines say now, since the language has changed.</summary>
    public void RefreshWords()
    {
        foreach (var context in contexts) context.RefreshWords();
    }

    /// <summary>Brings everything that is being said to its end at once.</summary>
    public void SkipAll()
    {
        foreach (var context in contexts.ToArray()) context.EndGroup();
        foreach (var processor in lineProcessors.Values.ToArray()) processor.Skip();
    }

    /// <summary>Takes back what a talk was just saying when it was broken off. What others say stays.</summary>
    public void Withdraw(DialogueSpeech speech)
    {
        if (!speech.IsVirtual) FindContext(speech.RuntimeGroupID)?.Withdraw(speech);
        else if (lineProcessors.Remove(speech, out var processor)) processor.Drop();
    }

    /// <summary>Plays a line that nobody says: it only makes things happen.</summary>
    public void ProcessVirtualSpeech(DialogueSpeech speech)
    {
        var processor = new DialogueLineInstructionProcessor();
        lineProcessors[speech] = processor;
        processor.Parse(speech.lineText);
        processor.SetSequenceEndCallback(() =>
        {
            lineProcessors.Remove(speech);
            speech.CallOnSpeechEndOnlyOnce();
        });
        Start(processor.ExecuteList());
    }

    protected override void OnDisable() => SetFFInput(false);

    protected override void OnStart()
    {
        PrepareLetters();
        showRoleIconWhenIdle = !ZData.Config.nonStageSceneConfig.IsCurrentSceneNonStage();
        ToggleNarratorRoleIcon(!isStageHUDHidden, isTriggeredByStageHUD: false, animate: false);
    }

    protected override void OnCreate()
    {
        WhileEnabled(() => L10N.OnLocaleChanged += PrepareLetters, () => L10N.OnLocaleChanged -= PrepareLetters);
        if (Get<Canvas>() is { } canvas) ZyrelUI.RegisterCanvasScaler(canvas);
        bubblePool.InitDelegates(() => speechBubbleTemplate.Make<DialogueTextBubble>(Object), null);
    }

    /// <summary>Draws the letters of all talks beside the game, so that no bubble has to wait for its own.</summary>
    private void PrepareLetters()
    {
        if (L10N.currentTranscriptBundle is not { } talks || Get<Canvas>() is not { } canvas) return;
        var words = speechBubbleTemplate.Get<DialogueTextBubble>()!.speechText;
        Glyphs.Prepare(talks.Transcripts, words.SettingsFor(words.Rect.Size) with { Scale = canvas.Scale });
    }
}
