namespace Zyrel;

/// <summary>Tells by volumes on which side of a door somebody is.</summary>
public sealed class ZyrelDoorSideChecker : Component
{
    public enum SideResult { Undefined, Inside, Outside }

    public List<Collider> insides = [];
    public List<Collider> outsides = [];

    public SideResult Check(Transform? tf)
    {
        if (tf is null) return SideResult.Undefined;
        var result = IsInAny(insides, tf.Position) ? SideResult.Inside
            : IsInAny(outsides, tf.Position) ? SideResult.Outside
            : SideResult.Undefined;
        Log.Info($"ZyrelDoorSideChecker: {result}");
        return result;
    }

    private static bool IsInAny(List<Collider> colliders, Vector3 place) =>
        colliders.Exists(collider => collider.Alive() is { } volume && Vector3.Distance(volume.ClosestPoint(place), place) < 0.01f);
}
