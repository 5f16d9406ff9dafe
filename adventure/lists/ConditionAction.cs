namespace Zyrel.Adventure;

/// <summary>An action that asks a question, and goes on in one of two ways.</summary>
public abstract class ConditionAction : ListAction
{
    public Ending Yes = new();
    public Ending No = new();

    public override float Run() => Done;
    public override Ending End() => Check() ? Yes : No;

    protected abstract bool Check();
}

/// <summary>An action that goes on in one of many ways.</summary>
public abstract class BranchAction : ListAction
{
    public List<Ending> Endings = [];

    public override float Run() => Done;

    public override Ending End()
    {
        var choice = Choose();
        if (choice >= 0 && choice < Endings.Count) return Endings[choice];
        Log.Warning($"{ParentList}: {Title} has no ending {choice}", ParentList);
        return Ending.Continue;
    }

    /// <summary>The number of the ending, counted from 0.</summary>
    protected abstract int Choose();
}
