namespace Zyrel;

/// <summary>Stays as near to somebody as some colliders let it: a sound that walks along the water's edge.</summary>
public sealed class FollowClosestPointOnColliders : Component
{
    private const float Farthest = 9999;

    private Vector3 closestPoint;

    public List<Collider> colliders = [];
    public SceneObject? target;

    protected override void OnLateUpdate()
    {
        if (target.Alive() is not { } followed) return;
        var (place, best) = (followed.Transform.Position, Farthest);
        foreach (var collider in colliders)
        {
            if (collider.Alive() is null) continue;
            var point = collider.ClosestPoint(place);
            var distance = Vector3.Distance(point, place);
            if (distance < best) (closestPoint, best) = (point, distance);
        }
        Transform.Position = closestPoint;
    }
}
