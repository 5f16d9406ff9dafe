namespace Zyrel.Adventure;

/// <summary>Ends another list where it is.</summary>
public sealed class ActionStopList : ListAction
{
    public ActionList List;

    public override float Run()
    {
        List.Alive()?.Kill();
        return Done;
    }
}
