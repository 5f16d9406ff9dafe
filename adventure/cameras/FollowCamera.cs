namespace Zyrel.Adventure;

/// <summary>Slides sideways after the player, as far as the stage is painted.</summary>
public sealed class FollowCamera : GameCamera
{
    private Spring spring;

    /// <summary>The ends of its rail.</summary>
    public float Left;
    public float Right;

    /// <summary>How far the target may go from the middle of the picture before the camera comes along.</summary>
    public float Leeway = 0.3f;

    /// <summary>About how many seconds it lags behind.</summary>
    public float Delay = 0.35f;

    public override void Jump()
    {
        spring.Rest();
        Transform.Position = Goal;
    }

    protected internal override void Follow() => Transform.Position = spring.Follow(Transform.Position, Goal, Delay);

    private Vector3 Goal
    {
        get
        {
            var place = Transform.Position;
            var x = TargetPlace is { } target ? Math.Clamp(place.X, target.X - Leeway, target.X + Leeway) : place.X;
            return place with { X = Math.Clamp(x, Left, Math.Max(Left, Right)) };
        }
    }
}
