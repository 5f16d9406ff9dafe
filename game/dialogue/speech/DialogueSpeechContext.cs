namespace Zyrel;

/// <summary>One talk among those that go on at the same time: who speaks now, and whose bubbles are still to be seen.</summary>
/// <param name="getBubble">Takes out the bubble of a speaker.</param>
/// <param name="recycleBubble">Puts it away.</param>
public sealed partial class DialogueSpeechContext(Func<string?, int, DialogueTextBubble?> getBubble, Action<DialogueTextBubble> recycleBubble)
{
    public enum ContextState { Idle, Active, Background }

    private readonly List<DialogueSpeech> lines = [];

    /// <summary>All that are on the screen, the latest last.</summary>
    private readonly List<DialogueTextBubble> bubbles = [];
    private readonly List<DialogueTextBubble> bubblesForCurrentLine = [];

    /// <summary>Those that the player has to confirm. Others may go on by themselves meanwhile.</summary>
    private readonly List<DialogueSpeech> waiting = [];

    /// <summary>Whose bubbles are just being taken out. One who has only marks to play may be done before the next one has begun.</summary>
    private DialogueSpeech? attaching;
    private bool isProcessingEndGroup;

    public int GroupID { get; set; }
    public ContextState state { get; private set; }
    public bool IsIdle => state == ContextState.Idle;

    /// <summary>Something is said that does not go on by itself.</summary>
    public bool IsForThePlayer => bubblesForCurrentLine.Exists(static bubble => !bubble.isAutoplay) || waiting.Exists(static speech => !speech.isSpeechEnd);

    public void AddSpeech(DialogueSpeech speech, bool isBackground)
    {
        if (IsHeldUp(speech))
        {
            postponed.Add((speech, isBackground));
            return;
        }
        isBeginning = true;
        try
        {
            Begin(speech, isBackground);
        }
        finally
        {
            (attaching, isBeginning) = (null, false);
        }
        if (bubblesForCurrentLine.Count == 0) HandleSpeechEnd(speech);
        else if (speech.autoContinue || isBackground) EndIfAllAreDone(speech);
        SayPostponed();
    }

    /// <summary>The player wants to go on: first the letters that are still to come, then what comes next.</summary>
    /// <param name="isInHurry">Does not want to read anything either.</param>
    public void Next(bool isInHurry)
    {
        if (waiting.FindLast(static speech => !speech.isSpeechEnd) is not { } speech) return;
        var typing = bubbles.FindAll(static bubble => bubble is { isAutoplay: false } && bubble.IsTypewriterInProgress());
        foreach (var bubble in typing) bubble.FinishBubble(forceSkipAutoplay: false);
        if (typing.Count > 0 || !isInHurry && bubbles.Exists(bubble => bubble.speech == speech && bubble.HasJustBeenTyped)) return;
        HandleSpeechEnd(speech);
    }

    public void HandleSpeechEnd(DialogueSpeech speech)
    {
        foreach (var bubble in bubbles)
            if (bubble.speech == speech) bubble.StopIndicator();
        speech.CallOnSpeechEndOnlyOnce();
        if (speech.isEndOfGroup) EndGroupUpTo(speech);
        else SayPostponed();
    }

    /// <summary>Puts all bubbles away, and tells everybody who still waits for an end.</summary>
    public void EndGroup()
    {
        if (isProcessingEndGroup)
        {
            Log.Info($"EndGroup{GroupID} Recursive");
            return;
        }
        isProcessingEndGroup = true;
        PutAway(static _ => true);
        foreach (var speech in lines.ToArray()) speech.CallOnSpeechEndOnlyOnce();
        bubblesForCurrentLine.Clear();
        lines.Clear();
        waiting.Clear();
        state = ContextState.Idle;
        isProcessingEndGroup = false;
        SayPostponed();
    }

    /// <summary>Another group takes the bubble over.</summary>
    public void LetGo(DialogueTextBubble bubble) => bubbles.Remove(bubble);

    public void RefreshWords()
    {
        foreach (var bubble in bubbles) bubble.Translate(bubble.speech!.WordsOf(bubble.reuseIdentifier));
    }

    /// <summary>Puts away whatever goes on by itself, whether it has been read or not.</summary>
    public void ResetAllAutoBubbles()
    {
        foreach (var bubble in bubbles.FindAll(static bubble => bubble.isAutoplay))
        {
            bubble.FinishBubble(forceSkipAutoplay: true);
            if (bubbles.Contains(bubble)) Recycle(bubble);
        }
    }

    private void Begin(DialogueSpeech speech, bool isBackground)
    {
        // Before it joins, or the end of the old line could take the new one with it.
        foreach (var bubble in bubbles.FindAll(bubble => speech.HasSubject(bubble.reuseIdentifier))) bubble.FinishBubble(forceSkipAutoplay: true);
        state = isBackground ? ContextState.Background : ContextState.Active;
        lines.Add(speech);
        if (!speech.autoContinue && !isBackground) waiting.Add(speech);
        // What was said last stays for comparison, what was said before that goes.
        foreach (var bubble in bubbles.FindAll(static bubble => bubble.speech is { isSpeechEnd: true }))
            // But the narrators share one place.
            if (bubblesForCurrentLine.Contains(bubble) && (GroupID != DialogueSpeech.NarrationGroupID || speech.HasSubject(bubble.reuseIdentifier))) bubble.SetHighlight(false);
            else Recycle(bubble);
        bubblesForCurrentLine.Clear();

        attaching = speech;
        if (speech.IsSingle) AttachBubble(speech, speech.targetObjectKey, speech.lineText);
        else foreach (var line in speech.lines) AttachBubble(speech, line.key, line.line);

        // Of words half covered there is nothing to compare.
        foreach (var bubble in bubbles.FindAll(static bubble => bubble.speech is { isSpeechEnd: true }))
            if (bubblesForCurrentLine.Exists(bubble.IsCoveredBy)) Recycle(bubble);
    }

    private void AttachBubble(DialogueSpeech speech, string? key, string text)
    {
        if (getBubble(key, GroupID) is not { } bubble) return;
        (bubble.currentContextGroup, bubble.speech) = (GroupID, speech);
        bubbles.Remove(bubble);
        bubbles.Add(bubble);
        bubblesForCurrentLine.Add(bubble);
        if (speech.useAutoBackgroundBubbleStyle) bubble.SetAutoBackgroundBubbleStyle();

        var isBackground = state == ContextState.Background;
        var autoplay = speech.autoContinue || isBackground;
        bubble.SetSpeechLine(text, autoplay, isBackground, speech.autoContinue ? speech.extraDelay : DialogueSpeech.DefaultAutoplayExtraDelay, () => EndIfAllAreDone(speech));
        bubble.SetHighlight(true);
    }

    private void EndIfAllAreDone(DialogueSpeech speech)
    {
        if (speech != attaching && !speech.isSpeechEnd && !bubbles.Exists(other => other.speech == speech && other.IsAutoplayPending)) HandleSpeechEnd(speech);
    }

    private void Recycle(DialogueTextBubble bubble)
    {
        bubbles.Remove(bubble);
        recycleBubble(bubble);
    }
}
