namespace Zyrel;

/// <summary>Sends what drifts out of the scene back to where it came from, or to somewhere about an anchor.</summary>
public sealed class SceneBorder : Component
{
    public SceneObject? floatObjectSpawnAnchorPoint;
    public float randomScale = 2;

    protected override void OnTriggerEnter(Collider other)
    {
        if (other.Get<AutoMoveObject>() is not { } drifting) return;
        if (floatObjectSpawnAnchorPoint.Alive() is not { } anchor)
        {
            drifting.ResetPosition();
            return;
        }
        // The root keeps the points from crowding in the middle.
        var (angle, distance) = (Chance.Between(0, MathF.Tau), MathF.Sqrt(Chance.Part()) * randomScale);
        var place = anchor.Transform.Position + new Vector3(MathF.Cos(angle), 0, MathF.Sin(angle)) * distance;
        drifting.ResetPosition(place with { Y = drifting.Transform.Position.Y });
    }
}
