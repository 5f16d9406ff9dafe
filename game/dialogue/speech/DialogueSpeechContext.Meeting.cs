namespace Zyrel;

/// <remarks>Two talks may meet in one group, or want the same person. Nobody's words are lost by that.</remarks>
public sealed partial class DialogueSpeechContext
{
    /// <summary>Said as soon as those who say it have been heard out.</summary>
    private readonly List<(DialogueSpeech Speech, bool IsBackground)> postponed = [];
    private bool isBeginning;

    /// <summary>Takes back one speech. The group ends with it, unless somebody else still has something to say.</summary>
    public void Withdraw(DialogueSpeech speech)
    {
        if (postponed.RemoveAll(next => next.Speech == speech) > 0) return;
        if (!lines.Exists(other => other != speech && !other.isSpeechEnd))
        {
            EndGroup();
            return;
        }
        PutAway(bubble => bubble.speech == speech);
        speech.CallOnSpeechEndOnlyOnce();
    }

    /// <summary>Whether somebody in it still waits for the player to have read something else.</summary>
    private bool IsHeldUp(DialogueSpeech speech) =>
        waiting.Exists(other => !other.isSpeechEnd && (speech.IsSingle ? other.HasSubject(speech.targetObjectKey) : speech.lines.Exists(line => other.HasSubject(line.key))));

    private void SayPostponed()
    {
        var place = postponed.FindIndex(next => !IsHeldUp(next.Speech));
        // Not in the midst of an end, which would take it along, nor while somebody else begins.
        if (place < 0 || isProcessingEndGroup || isBeginning) return;
        var (speech, isBackground) = postponed[place];
        postponed.RemoveAt(place);
        AddSpeech(speech, isBackground);
    }

    /// <summary>Ends the group, but for those who have begun since and whom nobody has heard out yet.</summary>
    private void EndGroupUpTo(DialogueSpeech speech)
    {
        var count = lines.IndexOf(speech) + 1;
        if (lines.FindIndex(count, static later => !later.isSpeechEnd) < 0)
        {
            EndGroup();
            return;
        }
        var former = lines.GetRange(0, count);
        lines.RemoveRange(0, count);
        foreach (var other in former) other.CallOnSpeechEndOnlyOnce();
        PutAway(bubble => former.Contains(bubble.speech!));
        SayPostponed();
    }

    private void PutAway(Predicate<DialogueTextBubble> which)
    {
        foreach (var bubble in bubbles.FindAll(which))
        {
            bubble.FinishBubble(forceSkipAutoplay: true);
            Recycle(bubble);
        }
    }
}
