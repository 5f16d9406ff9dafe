using System.Collections;

namespace Zyrel;

/// <summary>The bubble of what is said outside of talks.</summary>
public class DialogueSpeechBubble : SpeechPaper
{
    private string said = "";

    /// <summary>The last letter brings the mark that all has been said; otherwise whoever completes the line does.</summary>
    public bool autoShowIndicatorOnTypewriterEnd = true;

    /// <summary>The text may be a key, and carry the marks of talks, of which only the words are shown.</summary>
    public void SetSpeechText(string text)
    {
        StopIndicator();
        ShowText(Read(said = text));
        bubbleImage.Object.Active = HasWords;
        StartTyping(Speak());

        IEnumerator Speak()
        {
            if (L10N.typewriterSpeed <= 0 || !AttachPoint.IsRectVisibleFrom(rtransform)) ShowAllLetters();
            else
                yield return Reveal(typewriterHelper.RawLength);
            if (autoShowIndicatorOnTypewriterEnd) StartIndicator();
        }
    }

    protected override void OnCreate() => WhileEnabled(() => L10N.OnLocaleChanged += Translate, () => L10N.OnLocaleChanged -= Translate);

    private void Translate()
    {
        if (speechText.Words == "" || Read(said) is var words && words == speechText.Words) return;
        ShowAllLetters();
        speechText.Words = words;
        FitText();
    }

    private string Read(string text) => speechText.Mend(DialogueLineInstructionSequence.WordsFor(speechText, text));

    /// <summary>Shows all of the text at once.</summary>
    /// <param name="isEnd">Nobody has to confirm it any more.</param>
    public void FinishBubble(bool isEnd)
    {
        ShowAllText();
        if (isEnd) StopIndicator();
        else StartIndicator();
    }
}

/// <summary>A strip of ink with something told on it. It stays where it was laid.</summary>
public sealed class DialogueNarrationBubble : DialogueSpeechBubble
{
    public DialogueNarrationBubble() => textSoundEventName = "narration";

    /// <summary>From its anchor to its pivot.</summary>
    public void SetAnchoredPosition(float x, float y) => rtransform.Anchored = new(x, y);

    /// <summary>The part of the screen that it is tied to, from 0,0 to 1,1.</summary>
    public void SetAnchor(float x, float y) => rtransform.AnchorMin = rtransform.AnchorMax = new(x, y);

    public override void SetFollowObject(SceneObject? target) { }
    public override void SetHighlight(bool isOn) { }
}
