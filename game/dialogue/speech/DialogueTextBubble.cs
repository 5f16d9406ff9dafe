using System.Collections;

namespace Zyrel;

/// <summary>The bubble of a talk. It plays its line, and whatever happens between the words.</summary>
public sealed partial class DialogueTextBubble : SpeechPaper
{
    private DialogueLineInstructionProcessor instructionProcessor;
    private ZyrelVoidDelegate? onAutoplayEnd;
    private float extraDelay;

    /// <summary>Whose bubble it was last.</summary>
    [Runtime] public string? reuseIdentifier { get; set; }

    /// <summary>The talk that it belongs to; none while it is free.</summary>
    [Runtime] public int? currentContextGroup { get; set; }

    /// <summary>What it says, or has said last.</summary>
    [Runtime] public DialogueSpeech? speech { get; set; }

    /// <summary>Whether somebody still waits for the end of a line that goes on by itself.</summary>
    public bool IsAutoplayPending => onAutoplayEnd is not null;

    /// <summary>Part of a talk beside the game, which makes no sound.</summary>
    public bool isBackground { get; private set; }

    protected override float EndIndicatorDelay => 0.1f;
    protected override bool IsSilent => isBackground;

    public SceneObject? GetSubject() => followObject.Alive();

    /// <summary>Begins a line, and tells once when one that goes on by itself is over.</summary>
    public void SetSpeechLine(string textString, bool isAutoplay, bool isBackground, float extraDelay, ZyrelVoidDelegate? onAutoplayEnd)
    {
        (this.isAutoplay, this.isBackground, this.extraDelay) = (isAutoplay, isBackground, extraDelay);
        this.onAutoplayEnd = isAutoplay ? onAutoplayEnd : null;
        if (!isAutoBackgroundStyle) SetBubbleStyle("");
        StopIndicator();
        instructionProcessor.Parse(Read(textString));
        ShowText(instructionProcessor.FullRawText);
        RefreshTextDisplayMode();
        if (GetSubject() is { } speaker && HasWords) Gaze.Attract(speaker);
        StartTyping(PlayLine());
    }

    /// <summary>Says the same in another language: all at once, since what was typed already has been read. The marks of the line go on.</summary>
    public void Translate(string textString)
    {
        var words = DialogueLineInstructionSequence.WordsOf(Read(textString));
        if (words == speechText.Words) return;
        ShowAllLetters();
        speechText.Words = words;
        if (displayMode == DisplayMode.Text) FitText();
    }

    /// <summary>Brings the line to its end at once. What goes on by itself does not let itself be hurried, only be forced.</summary>
    public void FinishBubble(bool forceSkipAutoplay)
    {
        if (isAutoplay && !forceSkipAutoplay)
        {
            Log.Info("DialogueTextBubble: attempt to finish an autoplay bubble.");
            return;
        }
        ShowAllText();
        StartIndicator();
        instructionProcessor.Skip();
        NotifyAutoplayEndOnce();
    }

    public override void ResetBubble()
    {
        base.ResetBubble();
        (reuseIdentifier, currentContextGroup, speech, onAutoplayEnd) = (null, null, null, null);
        isBackground = isAutoBackgroundStyle = false;
        SetBubbleStyle("");
        Show(DisplayMode.Invisible);
    }

    /// <summary>Shows the next words of the line, letter by letter.</summary>
    public IEnumerator ExecuteRevealAppendingRawText(string rawText)
    {
        RefreshTextDisplayMode();
        return Reveal(Math.Min(typewriterHelper.ShownRawCount + rawText.Length, typewriterHelper.RawLength));
    }

    /// <summary>Shows the whole text, while the line goes on as written.</summary>
    public void DoTypewriterShowAll()
    {
        ShowAllLetters();
        Tick();
    }

    protected override void OnInitialize()
    {
        base.OnInitialize();
        instructionProcessor = new(this);
        defaultBubbleSprite = bubbleImage.Sprite;
        defaultHandleSprite = decorationImage?.Sprite;
    }

    private string Read(string text) => speechText.Mend(L10N.Localize(text, inScene: true));

    private IEnumerator PlayLine()
    {
        yield return instructionProcessor.ExecuteList();
        if (!isAutoplay) StartIndicator();
        else
        {
            // Whoever overhears it may be reading something else just now, and whoever is asked whether to leave may stay.
            while (DialogueUIZyrel.IsBehindQuestion || isBackground && (Foreground.IsCovered || DialogueUIZyrel.Current is { IsBehindSomething: true })) yield return null;
            if (extraDelay > 0) yield return RoutineYields.WaitForSeconds(extraDelay);
            NotifyAutoplayEndOnce();
        }
    }

    private void NotifyAutoplayEndOnce()
    {
        var callback = onAutoplayEnd;
        onAutoplayEnd = null;
        callback?.Invoke();
    }
}
