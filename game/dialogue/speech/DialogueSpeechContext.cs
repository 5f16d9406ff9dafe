namespace Zyrel;

/// <summary>One talk among those that go on at the same time: who speaks now, and whose bubbles are still to be seen.</summary>
/// <param name="getBubble">Takes out the bubble of a speaker.</param>
/// <param name="recycleBubble">Puts it away.</param>
public sealed class DialogueSpeechContext(Func<string?, int, DialogueTextBubble?> getBubble, Action<DialogueTextBubble> recycleBubble)
{
    public enum ContextState { Idle, Active, Background }

    private readonly List<DialogueSpeech> lines = [];

    /// <summary>All that are on the screen, the latest last.</summary>
    private readonly List<DialogueTextBubble> bubbles = [];
    private readonly List<DialogueTextBubble> bubblesForCurrentLine = [];
    private DialogueSpeech? current;
    private int autoplayingBubbleCount;
    private bool isProcessingEndGroup;

    public int GroupID { get; set; }
    public ContextState state { get; private set; }
    public bool IsIdle => state == ContextState.Idle;

    public void AddSpeech(DialogueSpeech speech, bool isBackground)
    {
        state = isBackground ? ContextState.Background : ContextState.Active;
        lines.Add(speech);
        current = speech;
        // What was said last stays for comparison, what was said before that goes.
        for (var i = bubbles.Count - 1; i >= 0; i--)
            if (!bubblesForCurrentLine.Contains(bubbles[i])) Recycle(bubbles[i]);
        bubblesForCurrentLine.Clear();
        foreach (var bubble in bubbles) bubble.SetHighlight(false);

        if (speech.IsSingle) AttachBubble(speech, speech.targetObjectKey, speech.lineText);
        else foreach (var line in speech.lines) AttachBubble(speech, line.key, line.line);
        if (bubblesForCurrentLine.Count == 0) HandleSpeechEnd(speech);
    }

    /// <summary>The player wants to go on: first the letters that are still to come, then what comes next.</summary>
    public void Next()
    {
        if (current is not { autoContinue: false } speech || state == ContextState.Background) return;
        var isUsed = false;
        foreach (var bubble in bubbles)
            if (bubble is { isAutoplay: false } && bubble.IsTypewriterInProgress())
            {
                bubble.FinishBubble(forceSkipAutoplay: false);
                isUsed = true;
            }
        if (!isUsed && autoplayingBubbleCount <= 0) HandleSpeechEnd(speech);
    }

    public void HandleSpeechEnd(DialogueSpeech speech)
    {
        foreach (var bubble in bubbles) bubble.StopIndicator();
        speech.CallOnSpeechEndOnlyOnce();
        if (speech.isEndOfGroup) EndGroup();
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
        current = null;
        foreach (var bubble in bubbles.ToArray())
        {
            bubble.FinishBubble(forceSkipAutoplay: true);
            Recycle(bubble);
        }
        foreach (var speech in lines.ToArray()) speech.CallOnSpeechEndOnlyOnce();
        bubblesForCurrentLine.Clear();
        lines.Clear();
        autoplayingBubbleCount = 0;
        state = ContextState.Idle;
        isProcessingEndGroup = false;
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

    private void AttachBubble(DialogueSpeech speech, string? key, string text)
    {
        if (getBubble(key, GroupID) is not { } bubble) return;
        bubble.currentContextGroup = GroupID;
        bubbles.Remove(bubble);
        bubbles.Add(bubble);
        bubblesForCurrentLine.Add(bubble);
        if (speech.useAutoBackgroundBubbleStyle) bubble.SetAutoBackgroundBubbleStyle();

        var isBackground = state == ContextState.Background;
        var autoplay = speech.autoContinue || isBackground;
        if (autoplay) autoplayingBubbleCount++;
        bubble.SetSpeechLine(text, autoplay, isBackground, speech.autoContinue ? speech.extraDelay : DialogueSpeech.DefaultExtraDelay, () =>
        {
            if (--autoplayingBubbleCount == 0) HandleSpeechEnd(speech);
        });
        bubble.SetHighlight(true);
    }

    private void Recycle(DialogueTextBubble bubble)
    {
        bubbles.Remove(bubble);
        recycleBubble(bubble);
    }
}
