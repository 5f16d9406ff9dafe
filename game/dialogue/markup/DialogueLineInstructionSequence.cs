namespace Zyrel;

/// <summary>A line, taken apart into what it shows and does.</summary>
public sealed class DialogueLineInstructionSequence
{
    private readonly List<DialogueLineInstruction> sequence = [];
    private int currentIndex;

    public IReadOnlyList<DialogueLineInstruction> Instructions => sequence;
    public bool HasPendingInstruction => currentIndex < sequence.Count;

    /// <summary>All that the line shows, tags for colour and size included.</summary>
    public string FullTextString { get; private set; } = "";

    /// <summary>What a line shows, for texts on which nothing happens.</summary>
    public static string WordsOf(string line)
    {
        var sequence = new DialogueLineInstructionSequence();
        sequence.AppendFromScript(line);
        return sequence.FullTextString;
    }

    /// <summary>The same for a certain text, of a line or its key. Where no tags are read, it stands as it is.</summary>
    public static string WordsFor(Text text, string line)
    {
        var words = L10N.Localize(line, inScene: false);
        return text.IsRich ? WordsOf(words) : words;
    }

    public void ClearSequence()
    {
        sequence.Clear();
        currentIndex = 0;
        FullTextString = "";
    }

    public void AppendFromScript(string line)
    {
        sequence.AddRange(DialogueLineInstructionBuilder.GetInstructionsFromLine(line));
        FullTextString = string.Concat(sequence.OfType<DialogueLineInstructionText>().Select(text => text.rawText));
    }

    public DialogueLineInstruction? GetCurrentInstruction() => HasPendingInstruction ? sequence[currentIndex] : null;

    public DialogueLineInstruction? Next()
    {
        if (HasPendingInstruction) currentIndex++;
        return GetCurrentInstruction();
    }
}
