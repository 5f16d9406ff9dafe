namespace Zyrel.Adventure;

/// <summary>Lets some game time pass.</summary>
[ShortForm("wait {seconds}")]
public sealed class ActionWait : ListAction
{
    public float Seconds = 1;

    public override float Run()
    {
        if (IsRunning || Seconds <= 0) return Done;
        IsRunning = true;
        return Seconds;
    }

    public override void Skip() { }
}
