namespace Zyrel.Adventure;

/// <summary>Runs another list, of the scene or from a file of its own.</summary>
[ShortForm("run {list}")]
[ShortForm("start {list}", "waits: false")]
public sealed class ActionRunList : ListAction
{
    public ActionList? List;
    public Template? File;

    /// <summary>Goes on only when that list has ended.</summary>
    public bool Waits = true;

    private ActionList? Target => List.Alive() ?? (File is null ? null : ActionList.Of(File));

    public override float Run()
    {
        if (!IsRunning) Target?.Run(ParentList?.Invoker);
        IsRunning = true;
        return Waits && Target is { GoesOn: true } ? NextFrame : Done;
    }

    public override void Skip()
    {
        if (!IsRunning) Run();
        if (Waits) Target?.Skip();
    }
}
