using System.Collections;

namespace Zyrel;

/// <summary>Some words of the line, typed letter by letter.</summary>
public sealed class DialogueLineInstructionText(string rawText) : DialogueLineInstruction
{
    public string rawText { get; } = rawText;

    public override bool ImmediateInstruction => false;

    protected override IEnumerator Play() => RefBubble?.ExecuteRevealAppendingRawText(rawText) ?? base.Play();

    // The bubble shows all of its text by itself when the line is skipped.
    protected override void Act()
    {
        if (RefBubble is { } bubble) bubble.RefreshTextDisplayMode();
        else Log.Error($"Unexpected virtual speech text: {rawText}");
    }
}

/// <summary>[emo:question] shows a picture in place of the words.</summary>
public sealed class DialogueLineInstructionEmoticon(string emoticonKey) : DialogueLineInstruction
{
    public override bool ImmediateInstruction => false;
    public override string? GetValidationInfo() => Config.Get<DialogueTextEmoticonConfig>().GetEmoticonInfo(emoticonKey) is null ? $"Emoticon not found: {emoticonKey}" : null;

    protected override IEnumerator Play() => RefBubble?.ExecuteShowEmoticon(emoticonKey) ?? base.Play();

    protected override void Act()
    {
        if (RefBubble is not { } bubble)
        {
            Log.Error($"Unexpected virtual speech emoticon: {emoticonKey}");
            return;
        }
        Routines.Drain(bubble.ExecuteShowEmoticon(emoticonKey));
        // Whoever wanted to see the whole line at once has not read its words yet.
        if (bubble.HasWords) bubble.RefreshTextDisplayMode();
    }
}

/// <summary>[wait:0.5] pauses.</summary>
public sealed class DialogueLineInstructionWait(float waitSec) : DialogueLineInstruction
{
    public override bool ImmediateInstruction => false;
    public override bool ExecuteOnSkip => false;

    protected override IEnumerator Play()
    {
        yield return RoutineYields.WaitForSeconds(waitSec);
    }
}

/// <summary>[textspeed:12] types the rest of the line with so many letters a second.</summary>
public sealed class DialogueLineInstructionTextSpeed(int textSpeed) : DialogueLineInstruction
{
    protected override void Act()
    {
        if (RefBubble is { } bubble) bubble.typewriterSpeed = textSpeed;
        else Log.Error("Unexpected textspeed instruction in virtual speech.");
    }
}

/// <summary>[typer:all] shows the whole text at once, [typer:skip] ends the line as a player in a hurry would.</summary>
public sealed class DialogueLineInstructionTyper(string typewriterParam) : DialogueLineInstruction
{
    public override bool ExecuteOnSkip => false;

    protected override void Act()
    {
        if (typewriterParam == "skip")
        {
            if (RefBubble is { } speaking) speaking.FinishBubble(forceSkipAutoplay: true);
            else Processor.Skip();
        }
        else if (typewriterParam == "all")
        {
            if (RefBubble is { } bubble) bubble.DoTypewriterShowAll();
            else Log.Error("Unexpected [typer:all] in virtual speech. Use [typer:skip] instead.");
        }
    }
}

/// <summary>[style:shout] puts the line on another kind of paper.</summary>
public sealed class DialogueLineInstructionStyle(string styleName) : DialogueLineInstruction
{
    public override string? GetValidationInfo() => Config.Get<DialogueTextEmoticonConfig>().GetBubbleStyleInfo(styleName) is null ? $"Bubble style not found: {styleName}" : null;

    protected override void Act()
    {
        if (RefBubble is { } bubble) bubble.SetBubbleStyle(styleName);
        else Log.Error("Unexpected style instruction in virtual speech.");
    }
}

/// <summary>[pivotx:0.8] lets the bubble hang to one side of its speaker.</summary>
public sealed class DialogueLineInstructionPivotX(float pivotX) : DialogueLineInstruction
{
    protected override void Act()
    {
        if (RefBubble is { } bubble) bubble.SetPivotX(pivotX);
        else Log.Error("Unexpected style instruction in virtual speech.");
    }
}

/// <summary>[subject:dunvey] lets the rest of the line be about somebody else than its speaker.</summary>
public sealed class DialogueLineInstructionSubject(string subject) : DialogueLineInstruction
{
    public override IEnumerable<string> GetTargetObjectKeys() => [subject];

    protected override void Act() => Processor.SetOverrideSubject(subject);
}

/// <summary>[endgroup:2] ends another talk that goes on beside this one.</summary>
public sealed class DialogueInstructionEndGroup(int groupID) : DialogueLineInstruction
{
    protected override void Act() => DialogueUIZyrel.Current?.FindContext(groupID)?.EndGroup();
}
