namespace Zyrel;

/// <summary>Conditions of which all, or any, must hold.</summary>
public sealed class ZyrelConditionGroup
{
    private bool isBeingAsked;

    [Id] public int groupID;
    public string comments = "";
    public ZyrelConditionGroupMode logicMode;
    public ZyrelCondition[] conditions = [];

    /// <summary>Other groups that count like a condition.</summary>
    public int[] subGroups = [];

    public static ZyrelConditionConfig Config => ZData.Config.conditionConfig;

    /// <summary>A group of one condition, "event:1-1:3"; an empty one for an empty code.</summary>
    public static ZyrelConditionGroup FromConditionCode(string? code) =>
        string.IsNullOrEmpty(code) ? new() : new() { conditions = [ZyrelCondition.FromConditionCode(code)] };

    public bool IsEmptyCondition() => conditions.Length == 0 && subGroups.Length == 0;

    /// <summary>The first stage that is asked about.</summary>
    public StageIDPair GetInferredRefStage() => Array.Find(conditions, static condition => !condition.stageIDPair.IsNull)?.stageIDPair ?? StageIDPair.Null;

    public bool Evaluate(bool emptyIsTrue)
    {
        if (IsEmptyCondition()) return emptyIsTrue;
        if (isBeingAsked)
        {
            Log.Error($"Condition group {groupID} depends on itself.");
            return false;
        }
        isBeingAsked = true;
        try
        {
            return logicMode switch
            {
                ZyrelConditionGroupMode.And => Answers().All(static holds => holds),
                ZyrelConditionGroupMode.Or => Answers().Any(static holds => holds),
                _ => false,
            };
        }
        finally
        {
            isBeingAsked = false;
        }
    }

    /// <summary>One after another, so that nothing is asked that no longer matters.</summary>
    private IEnumerable<bool> Answers()
    {
        foreach (var condition in conditions) yield return condition.Evaluate();
        foreach (var group in subGroups) yield return Config.EvaluateGroup(group);
    }
}

public enum ZyrelConditionGroupMode { And, Or }
