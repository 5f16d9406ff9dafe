namespace Zyrel;

/// <summary>What is said one after another. Acts of one talk may run beside each other.</summary>
/// <param name="Name">Null for the main act.</param>
public sealed record DialogueAct(string? Name, DialogueSpeech[] speeches)
{
    /// <summary>The groups whose bubbles come and go by themselves.</summary>
    public HashSet<int> GetAutoDialogueGroupIDs() =>
        [.. speeches.Where(speech => speech.useAutoBackgroundBubbleStyle).Select(speech => speech.RuntimeGroupID)];

    /// <summary>Says the same as another act, as long as the same people speak in it.</summary>
    public void TakeWords(DialogueAct other)
    {
        foreach (var (speech, translated) in speeches.Zip(other.speeches))
            if (!speech.TakeWords(translated)) return;
    }
}

/// <summary>How far an act has come.</summary>
public sealed class DialogueActContext(DialogueAct act)
{
    private int currentIndex;

    public DialogueAct Act => act;

    /// <summary>Whether its next entry waits to be played.</summary>
    internal bool IsDue { get; set; } = true;

    /// <summary>The act whose end it waits for.</summary>
    internal string? AwaitedAct { get; set; }

    public bool IsEnd => currentIndex >= act.speeches.Length;
    public DialogueSpeech? GetCurrentSpeech() => IsEnd ? null : act.speeches[currentIndex];

    /// <summary>Goes on by one entry; false when there is none left.</summary>
    public bool Continue()
    {
        if (!IsEnd) currentIndex++;
        return !IsEnd;
    }
}
