namespace Zyrel;

/// <summary>A question about a stage, answered step by step.</summary>
public sealed partial class ReasonTopic : IThinkingTopic
{
    [Id] public int id;
    public string title = "";
    public StageIDPair refStage;
    public ReasonTopicUnlockMode unlockMode;
    public ReasonStep[] steps = [];

    /// <summary>Only the first open step can be answered.</summary>
    [Written("forceFirstHint")]
    public bool FORCE_FIRST_HINT = true;

    private IEnumerable<ReasonStep> OpenSteps
    {
        get
        {
            var save = ZData.Save.reasonSave.GetReason(id, autoCreate: false);
            return steps.Where(step => save?.GetStep(step.id) is not { isStepEnd: true });
        }
    }

    string IThinkingTopic.Question => title;
    StageIDPair IThinkingTopic.RefStage => refStage;

    /// <summary>For now: a step may still wait for what follows from another thought.</summary>
    public bool IsThoughtThrough => ZData.Save.reasonSave.GetReason(id, autoCreate: false)?.steps is [.., { isStepEnd: true }] && CheckAllComplete();

    public bool IsRevealed() => unlockMode.IsReached(refStage, $"ReasonTopic#{id}");
    public ReasonStep? GetStep(int stepId) => Array.Find(steps, step => step.id == stepId);
    public ReasonStep? GetFirstIncompleteStep() => OpenSteps.FirstOrDefault();
    public ReasonStep? GetFirstHintStep() => GetFirstIncompleteStep();

    public ReasonStep? GetFirstAvailableStep(bool checkInputEventActive, IEnumerable<ReasonRefEventInfo>? inputs) =>
        OpenSteps.FirstOrDefault(step => step.CheckInputsAvailable(checkInputEventActive) && (inputs is null || step.MatchInputs(inputs, fullMatch: false)));

    /// <summary>The step that an answer goes to; null when it fits none.</summary>
    public ReasonStep? GetFirstAvailableStep(IEnumerable<ReasonRefEventInfo>? inputs)
    {
        if (!FORCE_FIRST_HINT) return GetFirstAvailableStep(checkInputEventActive: false, inputs);
        var first = GetFirstIncompleteStep();
        return inputs is null || first?.MatchInputs(inputs, fullMatch: false) == true ? first : null;
    }

    /// <summary>How many slots to show while the answer is not complete.</summary>
    public int GetPotentialInputCount(IEnumerable<ReasonRefEventInfo>? evs)
    {
        if (evs is null) return 1;
        if (FORCE_FIRST_HINT)
        {
            if (GetFirstIncompleteStep() is not { } first || !first.CheckInputsAvailable(checkActive: false)) return 1;
            var matched = first.GetInputMatchCount(evs);
            return matched < first.inputs.Length ? matched + 1 : 1;
        }
        var (most, count) = (0, 1);
        foreach (var step in OpenSteps.Where(step => step.CheckInputsAvailable(checkActive: false)))
        {
            var matched = step.GetInputMatchCount(evs);
            if (matched == step.inputs.Length) return matched;
            if (matched > most) (most, count) = (matched, step.inputs.Length);
        }
        return count;
    }

    /// <summary>Whether nothing is left that could still be answered.</summary>
    public bool CheckAllComplete() =>
        steps.Length > 0 && ZData.Save.reasonSave.GetReason(id, autoCreate: false) is not null && !OpenSteps.Any(step => step.IsTheoreticallyAvailable());
}
