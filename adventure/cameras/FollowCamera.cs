namespace Zyrel.Adventure;

/// <summary>Slides sideways after the player, as far as the stage is painted.</summary>
public sealed class FollowCamera : GameCamera
{
    /// <summary>Back walls pass this fast, so they are painted for so much of the way that the camera goes.</summary>
    private const float WallParallax = 0.7f;

    private Spring spring;

    /// <summary>The ends of its rail.</summary>
    public float Left;
    public float Right;

    /// <summary>How far the target may go from the middle of the picture before the camera comes along.</summary>
    public float Leeway = 0.3f;

    /// <summary>About how many seconds it lags behind.</summary>
    public float Delay = 0.35f;

    protected internal override float WholeWidth => PaintedWidth + Math.Max(0, Right - Left) * WallParallax;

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
            // A wide window sees farther to both sides, so there the rail is shorter.
            var seen = Math.Clamp(HomeView.Height * Screen.Width / Screen.Height, HomeView.Width, WholeWidth);
            var spare = (seen - HomeView.Width) / 2 / WallParallax;
            return place with { X = Math.Clamp(x, Left + spare, Math.Max(Left + spare, Right - spare)) };
        }
    }
}
