namespace Zyrel.Adventure;

/// <summary>Calls an operation of a component: "#Boat.SetOff".</summary>
[ShortForm("call {does}")]
public sealed class ActionCall : ListAction
{
    public Event Does;

    public override float Run()
    {
        Does.Invoke();
        return Done;
    }
}
