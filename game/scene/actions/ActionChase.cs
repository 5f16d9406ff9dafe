namespace Zyrel;

/// <summary>Lets somebody walk after the player until they are close. Whoever finds no way gives up.</summary>
/// <remarks>Nobody is caught in the middle of a talk: a chase in the background waits for its end.</remarks>
[ShortForm("chase by {pursuer}")]
public sealed class ActionChase : ListAction
{
    private Character? chaser;
    private float sinceLook;

    public int pursuerParameterID = -1;
    public int pursuerID;
    public Character? pursuer;

    /// <summary>This near, the player is caught.</summary>
    public float triggerDistance = 1;

    /// <summary>How often one looks where the player is now, in seconds.</summary>
    public float pathfindRefreshInterval = 1;

    public override string Title => "CharacterChase";

    public override void AssignParameters(ActionList list) => chaser = list.Resolve(pursuerParameterID, pursuerID, pursuer);

    public override float Run()
    {
        if (chaser.Alive() is not { IsActive: true } hunter || Player.Current is not { } prey) return Done;
        if (ParentList is { InBackground: true } && !StateHandler.InGameplay)
        {
            // Once, for the talk may send them somewhere itself.
            if (IsRunning) hunter.EndPath();
            IsRunning = false;
            return NextFrame;
        }
        if (Vector3.Distance(hunter.Transform.Position, prey.Transform.Position) <= triggerDistance || IsRunning && !hunter.IsMovingAlongPath)
        {
            Hotspot.StopApproach();
            hunter.Stay();
            return Done;
        }
        // Nearly where the player was, one looks again at once, or whoever runs away is caught from afar.
        if (!IsRunning || (sinceLook += Clock.Delta) > pathfindRefreshInterval || hunter.WayLeft < triggerDistance)
        {
            sinceLook = 0;
            hunter.MoveToPoint(prey.Transform.Position);
        }
        IsRunning = true;
        return NextFrame;
    }
}
