namespace Zyrel.Adventure;

/// <summary>Ends another list where it is.</summary>
[ShortForm("stop {list}")]
public sealed class ActionStopList : ListAction
{
    public ActionList List;

    public override float Run()
    {
        List.Alive()?.End(asker: ParentList);
        return Done;
    }
}
