namespace Zyrel.Adventure;

/// <summary>Keeps the player company while one plays: stays a step behind, so that nobody stands before what is being looked at.</summary>
public sealed class Companion : Component
{
    /// <summary>Nobody sets out for less than this.</summary>
    private const float Leeway = 0.45f;

    /// <summary>Whoever has fallen so far behind runs.</summary>
    private const float LongWay = 2.2f;

    /// <summary>Somebody who only steps back has not turned round yet; in seconds.</summary>
    private const float TurnTime = 0.5f;

    private float side = 1;
    private float sinceTurn;

    /// <summary>How far behind, from one middle to the other.</summary>
    public float Distance = 1.05f;

    /// <summary>Sets out with the player, for whoever was switched off until then, or sent somewhere.</summary>
    [Callable]
    public void Join() => Enabled = true;

    protected override void OnEnable() => WhileEnabled(() => Hotspot.Interacted += GiveWay, () => Hotspot.Interacted -= GiveWay);

    protected override void OnUpdate()
    {
        // Talks and lists send people where they need them.
        if (!StateHandler.InGameplay || Player.Current is not { } player) return;
        var turned = player.LookDirection.X < 0 ? -1 : 1;
        sinceTurn = turned == side ? 0 : sinceTurn + Clock.Delta;
        if (sinceTurn > TurnTime) side = turned;
        StandBehind(player, player.Destination);
    }

    private void GiveWay(Hotspot thing, UseButton? use)
    {
        if (Player.Current is not { } player) return;
        var place = thing.PlaceFor(player);
        side = thing.Middle.X < place.X ? -1 : 1;
        StandBehind(player, place);
    }

    private void StandBehind(Character player, Vector3 place)
    {
        if (Get<Character>() is not { } self || self == player) return;
        var goal = place with { X = place.X - side * Distance };
        // Where the floor ends there is room on the other side only.
        if (MathF.Abs(Nearest(goal).X - goal.X) > Character.Reach) goal = Nearest(place with { X = place.X + side * Distance });
        if (Vector3.Distance(self.Destination, goal) > Leeway) self.SetOut(goal, run: Vector3.Distance(self.Transform.Position, goal) > LongWay);
        else if (!self.IsMovingAlongPath) self.SetLookDirection(player.LookDirection);

        Vector3 Nearest(Vector3 point) => WalkMap.For(self.Radius)?.Nearest(point) ?? point;
    }
}
