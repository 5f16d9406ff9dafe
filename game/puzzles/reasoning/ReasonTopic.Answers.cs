namespace Zyrel;

/// <summary>What a thought says to an answer in the making.</summary>
/// <param name="InputCount">Places to show.</param>
/// <param name="IsInferrable">Something follows from it.</param>
/// <param name="IsChaos">What lies there leads nowhere.</param>
public readonly record struct ReasonVerdict(int InputCount, bool IsInferrable, bool IsChaos);

public sealed partial class ReasonTopic
{
    /// <summary>How the player goes on from last time, or begins. What had to wait for another thought may be open now.</summary>
    public ReasonSave Resume()
    {
        var save = ZData.Save.reasonSave.GetReason(id, autoCreate: true)!;
        if (save.steps is [.., { isStepEnd: false }] || IsThoughtThrough) return save;
        // There will be another end to celebrate.
        save.isEnd = false;
        save.AppendStep(ReasonSave.WorkingStepID);
        return save;
    }

    /// <summary>The hours that its steps ask about.</summary>
    public IEnumerable<StageIDPair> EnumerateStages() =>
        steps.SelectMany(static step => step.inputs).SelectMany(static input => input.EnumerateIsotopes()).Select(static ev => ev.stage);

    public ReasonVerdict Judge(ReasonRefEventInfo[] answer)
    {
        if (GetFirstAvailableStep(answer) is not { } step) return new(GetPotentialInputCount(answer), IsInferrable: false, IsChaos: true);
        if (step.MatchInputs(answer, fullMatch: true)) return new(step.inputs.Length, IsInferrable: true, IsChaos: false);
        return new(Array.FindIndex(answer, ev => !step.ContainsInput(ev)) + 1, IsInferrable: false, IsChaos: false);
    }

    /// <summary>Writes a whole answer down, with what follows from it, and opens the next step. Null when it does not hold.</summary>
    public ReasonStep? Infer(ReasonRefEventInfo[] answer)
    {
        var save = Resume();
        if (save.steps[^1] is not { isStepEnd: false } working
            || GetFirstAvailableStep(answer) is not { } step || !step.MatchInputs(answer, fullMatch: true)) return null;
        working.stepID = step.id;
        working.SetEvents(answer);
        working.isStepEnd = true;
        step.GenerateOutputs();
        if (!CheckAllComplete()) save.AppendStep(ReasonSave.WorkingStepID);
        return step;
    }
}
