namespace Zyrel;

/// <summary>A camera that keeps its distance from somebody, and lags behind a little.</summary>
public sealed class CameraFollowTarget : GameCamera
{
    private Spring velocity;

    public float distance = 10;

    /// <summary>At 2 it gets there within about half a second.</summary>
    public float followSpeed = 2;

    /// <summary>Seen from the camera.</summary>
    public Vector3 localOffset;

    public void SetLocalOffset(Vector3 offset) => localOffset = offset;
    public void SetFollowTarget(SceneObject? target) => Target = target;

    /// <summary>Is there at once.</summary>
    [Callable]
    public void ForceSetTransform()
    {
        velocity.Rest();
        if (Goal is { } goal) Transform.Position = goal;
    }

    public override void Jump() => ForceSetTransform();

    protected override void Follow()
    {
        if (Goal is { } goal) Transform.Position = velocity.Follow(Transform.Position, goal, 1 / followSpeed);
    }

    private Vector3? Goal => TargetPlace - Transform.Forward * distance + Vector3.TransformNormal(localOffset, Transform.World);
}
