namespace Zyrel.Adventure;

/// <summary>Keeps the player company while one plays: stops a step behind, so that nobody stands before what is being looked at.</summary>
public sealed class Companion : Component
{
    /// <summary>Nobody sets out for less than this.</summary>
    private const float Leeway = 0.45f;

    /// <summary>Whoever has fallen so far behind runs.</summary>
    private const float LongWay = 2.2f;

    /// <summary>How far behind, from one middle to the other.</summary>
    public float Distance = 1.05f;

    /// <summary>Sets out with the player, for whoever was switched off until then.</summary>
    [Callable]
    public void Join() => Enabled = true;

    protected override void OnUpdate()
    {
        if (!StateHandler.InGameplay || Get<Character>() is not { } self || Player.Current is not { } player || player == self) return;
        var goal = PlaceBeside(player, self.Radius);
        if (Vector3.Distance(self.Destination, goal) > Leeway) self.MoveToPoint(goal, run: Vector3.Distance(self.Transform.Position, goal) > LongWay);
        else if (!self.IsMovingAlongPath) self.SetLookDirection(player.LookDirection);
    }

    /// <summary>Behind the player's back, or before it where the floor ends.</summary>
    private Vector3 PlaceBeside(Character player, float radius)
    {
        var (place, step) = (player.Destination, MathF.CopySign(Distance, player.LookDirection.X));
        var behind = place with { X = place.X - step };
        return MathF.Abs(Nearest(behind).X - behind.X) < Character.Reach ? behind : Nearest(place with { X = place.X + step });

        Vector3 Nearest(Vector3 point) => WalkMap.For(radius)?.Nearest(point) ?? point;
    }
}
