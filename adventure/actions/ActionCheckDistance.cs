namespace Zyrel.Adventure;

/// <summary>Asks whether two things are near each other. Both are named by keys.</summary>
public sealed class ActionCheckDistance : ConditionAction
{
    public string One = "";
    public string Other = "";
    public float Within = 1;

    protected override bool Check() =>
        ObjectKeys.Find(One) is { } one && ObjectKeys.Find(Other) is { } other
        && Vector3.Distance(one.Transform.Position, other.Transform.Position) <= Within;
}
