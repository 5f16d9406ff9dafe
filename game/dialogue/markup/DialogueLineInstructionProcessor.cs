using System.Collections;

namespace Zyrel;

/// <summary>Plays a line: each thing in its order, so that a knock comes exactly between two words.</summary>
public sealed class DialogueLineInstructionProcessor(DialogueTextBubble? textBubble = null)
{
    /// <summary>A new one for each line: one that ends a talk may begin the next line before it is over itself.</summary>
    private DialogueLineInstructionSequence sequence = new();
    private ZyrelVoidDelegate? onSequenceEnd;

    /// <summary>The bubble that shows the line; null when nobody says it.</summary>
    public DialogueTextBubble? textBubble { get; } = textBubble;

    /// <summary>Whom the rest of the line is about, instead of its speaker.</summary>
    public SceneObject? OverrideSubject { get; private set; }

    /// <summary>The player is in a hurry: what would have come one after another now comes at once.</summary>
    public bool IsSkipping { get; private set; }

    public string FullRawText => sequence.FullTextString;
    public bool IsFinished => !sequence.HasPendingInstruction;

    public void Parse(string line)
    {
        (OverrideSubject, IsSkipping) = (null, false);
        sequence = new();
        sequence.AppendFromScript(line);
    }

    public void SetOverrideSubject(string key) => OverrideSubject = SceneObjectDictionary.Instance?.GetSceneObject(key);

    /// <summary>Called once, when the line has been played or skipped.</summary>
    public void SetSequenceEndCallback(Action? callback) => onSequenceEnd = callback;

    public IEnumerator ExecuteList()
    {
        var line = sequence;
        for (var instruction = line.GetCurrentInstruction(); instruction is not null; instruction = line.Next())
        {
            instruction.Processor = this;
            if (!instruction.ImmediateInstruction) yield return new GuardedSteps(instruction);
            else if (!instruction.isStarted) Guard.Run(instruction, static mark => mark.DoSkip());
        }
        if (line == sequence) NotifySequenceEndOnce();
    }

    /// <summary>Brings the rest of the line to its end at once, without its pauses.</summary>
    public void Skip()
    {
        IsSkipping = true;
        var line = sequence;
        for (var instruction = line.GetCurrentInstruction(); instruction is not null; instruction = line.Next())
        {
            instruction.Processor = this;
            Guard.Run(instruction, static mark => mark.Skip());
        }
        if (line == sequence) NotifySequenceEndOnce();
    }

    /// <summary>Lets nothing more of the line happen, and tells nobody.</summary>
    public void Drop()
    {
        onSequenceEnd = null;
        sequence.ClearSequence();
    }

    private void NotifySequenceEndOnce()
    {
        var callback = onSequenceEnd;
        onSequenceEnd = null;
        callback?.Invoke();
    }
}
