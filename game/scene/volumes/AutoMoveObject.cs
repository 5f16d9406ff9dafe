namespace Zyrel;

/// <summary>Drifts on and on: evenly, or as a loose body that others can push off its way.</summary>
public sealed class AutoMoveObject : Component
{
    private float timeInterval;
    private Vector3 initPos;
    private LooseBody? rb;

    /// <summary>In units a second.</summary>
    public Vector3 moveSpeed;

    /// <summary>After so many seconds it begins again; 0 for never. A loose body only goes back at a border.</summary>
    public float resetTimeInterval;

    /// <summary>How hard a loose body is drawn back to its speed.</summary>
    public float applyForceFactor = 0.1f;

    public void ResetPosition() => ResetPosition(initPos);
    public void ResetPosition(Vector3 targetPosition) => Transform.Position = targetPosition;

    protected override void OnStart()
    {
        initPos = Transform.Position;
        // Borders stand still, so it has to notice them.
        Get<Collider>()?.IsMover = true;
        rb = Get<LooseBody>();
        rb?.Velocity += moveSpeed;
    }

    protected override void OnUpdate()
    {
        if (rb is not null) return;
        if (resetTimeInterval > 0 && (timeInterval += Clock.Delta) > resetTimeInterval)
        {
            timeInterval = 0;
            ResetPosition();
        }
        else Transform.Position += moveSpeed * Clock.Delta;
    }

    protected override void OnPhysicsStep()
    {
        if (rb.Alive() is { } body) body.AddForce((moveSpeed - body.Velocity) * applyForceFactor);
    }
}
