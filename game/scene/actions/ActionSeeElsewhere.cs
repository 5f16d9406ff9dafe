namespace Zyrel;

/// <summary>Lets the player see for three seconds what has become of a change, in the hour that needed it.</summary>
[ShortForm("see {hour}")]
public sealed class ActionSeeElsewhere : ListAction
{
    private SceneObject? shown;

    /// <summary>One of "elsewhere/".</summary>
    public Template hour;

    public override float Run()
    {
        if (!IsRunning) shown = hour.Make();
        IsRunning = true;
        return shown.Alive() is null ? Done : NextFrame;
    }

    /// <summary>Who is in a hurry sees it when they get there.</summary>
    public override void Skip() => Break();

    protected override void Break() => shown.Alive()?.Destroy();
}
