namespace Zyrel.Adventure;

/// <summary>Sends somebody somewhere; the player's character unless another is named.</summary>
[ShortForm("walk to {to}")]
public sealed class ActionWalk : ListAction
{
    public Character? Who;
    public SceneObject To;
    public bool Runs;

    /// <summary>Goes on only when the walk is over.</summary>
    public bool Waits = true;

    private Walk? walk;

    public override float Run()
    {
        if (!IsRunning && (Who.Alive() ?? Player.Current) is { } walker) walk = walker.MoveToPoint(To.Transform.Position, Runs);
        IsRunning = true;
        return Waits && walk is { IsDone: false } ? NextFrame : Done;
    }

    public override void Skip() => (Who.Alive() ?? Player.Current)?.Teleport(To.Transform.Position);
}
