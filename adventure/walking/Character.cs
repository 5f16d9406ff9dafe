namespace Zyrel.Adventure;

/// <summary>Somebody who stands, looks and walks about in a scene.</summary>
public sealed partial class Character : Component
{
    /// <summary>Nearer than this counts as being there.</summary>
    public const float Reach = 0.1f;

    /// <summary>How much faster or slower the feet get within a second.</summary>
    private const float Acceleration = 14;

    /// <summary>A glance this flat to the side does not turn a paper figure round.</summary>
    private const float LeastSide = 0.2f;

    private Figure? figure;
    private Vector3? lookDirection;
    private Vector3 velocity;
    private Vector3 steering;
    private bool looksMoving;

    /// <summary>Speeds in units a second.</summary>
    public float WalkSpeed = 2;
    public float RunSpeed = 3.4f;

    /// <summary>Multiplies both.</summary>
    public float WalkSpeedScale = 1;

    /// <summary>How much room the feet need on every side.</summary>
    public float Radius = 0.25f;

    /// <summary>Stays up where there is no floor. Nobody falls yet; whoever lifts people about sets it all the same.</summary>
    public bool IgnoresGravity;

    /// <summary>The player plays this one when the scene begins.</summary>
    public bool IsPlayer;

    /// <summary>Turns as a body of flesh would, for whoever has to know more than left and right.</summary>
    public SceneObject? Heading;

    /// <summary>Where the character looks, along the floor; at first as the figure stands.</summary>
    public Vector3 LookDirection => lookDirection ?? (Figure is { StartsLeft: true } ? -Vector3.UnitX : Vector3.UnitX);

    /// <summary>Turns along the floor; a figure of paper only knows left and right.</summary>
    public void SetLookDirection(Vector3 direction, bool instantly = false)
    {
        direction.Y = 0;
        if (direction.LengthSquared() < 1e-6f) return;
        lookDirection = Vector3.Normalize(direction);
        TurnHeading();
        var side = Vector3.Dot(LookDirection, Camera.Main?.Transform.Right ?? Vector3.UnitX);
        if (Figure is { } figure) figure.Face(MathF.Abs(side) > LeastSide ? side : figure.Side, instantly);
    }

    public void LookAt(Vector3 point, bool instantly = false) => SetLookDirection(point - Transform.Position, instantly);

    /// <summary>Puts the character elsewhere at once. A walk under way ends, or finds a new way from there.</summary>
    public void Teleport(Vector3 place, bool recalculatesPath = false)
    {
        Transform.Position = place;
        velocity = Vector3.Zero;
        if (recalculatesPath && IsMovingAlongPath) MoveToPoint(goal, runs);
        else Stay();
    }

    /// <summary>Stands still this instant.</summary>
    public void ResetMovingAnimation()
    {
        velocity = Vector3.Zero;
        ShowMoving(0);
    }

    /// <summary>Walks freely for this frame, at the given part of full speed along the floor.</summary>
    internal void Steer(Vector2 direction)
    {
        if (direction != Vector2.Zero) EndPath();
        steering = new(direction.X, 0, direction.Y);
    }

    protected override void OnEnable()
    {
        TurnHeading();
        // Whoever steps out of the scene for a moment does not take the part back.
        if (IsPlayer && Player.Current is null) Player.Current = this;
    }

    protected override void OnStart() => MakeBody();

    protected override void OnDisable() => EndPath();

    protected override void OnUpdate()
    {
        if (Player.Current == this) Player.Direct(this);
        if (Clock.Delta == 0) return;
        if (!StateHandler.MovementIsOn)
        {
            ResetMovingAnimation();
            return;
        }
        if (IsMovingAlongPath) FollowRoute();
        else if (steering != Vector3.Zero || velocity != Vector3.Zero) WalkFreely();
        ShowMoving(velocity.Length());
    }

    /// <summary>Whoever walks is noticed by volumes. A body made for that is itself a volume, which hides nothing from the pointer.</summary>
    private void MakeBody()
    {
        var body = Get<Collider>() ?? Object.Add<CapsuleCollider>(static post =>
            (post.Center, post.Height, post.Radius, post.IsTrigger) = (new(0, 0.95f, 0), 1.8f, 0.2f, true));
        body.IsMover = true;
    }

    private void WalkFreely()
    {
        velocity = Approach(velocity, steering * WalkSpeed * WalkSpeedScale);
        steering = Vector3.Zero;
        var from = Transform.Position;
        var step = velocity * Clock.Delta;
        var to = WalkMap.For(Radius)?.Slide(from, step) ?? Floor.Clamp(from + step);
        if (to == from)
        {
            velocity = Vector3.Zero;
            return;
        }
        Transform.Position = to;
        SetLookDirection(velocity);
        // Feet that a wall holds back walk as slowly as they get on.
        velocity = (to - from) / Clock.Delta;
    }

    private void TurnHeading()
    {
        // It hangs on the paper, which turns with the camera.
        if (Heading.Alive() is { } heading)
            heading.Transform.LocalAngles = new(0, MathF.Atan2(LookDirection.X, LookDirection.Z) * 180 / MathF.PI - Transform.LocalAngles.Y, 0);
    }

    private static Vector3 Approach(Vector3 speed, Vector3 wanted)
    {
        var change = wanted - speed;
        var most = Acceleration * Clock.Delta;
        return change.Length() <= most ? wanted : speed + Vector3.Normalize(change) * most;
    }

    private void ShowMoving(float speed)
    {
        var isMoving = speed > 0.05f;
        if (isMoving == looksMoving) return;
        looksMoving = isMoving;
        Figure?.Puppet.Play(isMoving ? "walk" : Figure.Clip);
    }

    private Figure? Figure => figure.Alive() ?? (figure = Object.GetBelow<Figure>(withInactive: true));
}
