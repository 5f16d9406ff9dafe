using System.Collections;

namespace Zyrel;

/// <summary>The bubble of what is said outside of talks.</summary>
public class DialogueSpeechBubble : SpeechPaper
{
    public void SetSpeechText(string text)
    {
        StopIndicator();
        ShowText(speechText.Mend(text));
        StartTyping(Speak());

        IEnumerator Speak()
        {
            yield return Reveal(typewriterHelper.RawLength);
            StartIndicator();
        }
    }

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
    public override void SetFollowObject(SceneObject? target) { }
    public override void SetHighlight(bool isOn) { }
}
