namespace Zyrel;

public sealed partial class ZyrelDoor
{
    /// <summary>How wide somebody is who does not say so.</summary>
    private const float UsualRadius = 0.25f;

    private readonly List<Vector3> sidecheckPath = [];

    public bool IsOutside(Transform subject) => !IsInside(subject);

    /// <summary>Asks the side checker first, then from where one can walk here, and last which marker is nearer.</summary>
    public bool IsInside(Transform subject)
    {
        switch (sideChecker.Alive()?.Check(subject))
        {
            case ZyrelDoorSideChecker.SideResult.Inside: return true;
            case ZyrelDoorSideChecker.SideResult.Outside: return false;
        }
        var (toInside, toOutside) = (CanWalk(subject, markerInside), CanWalk(subject, markerOutside));
        Log.Info($"ZyrelDoor SideCheck: IN:{toInside} | OUT:{toOutside}");
        if (toInside != toOutside) return toInside;
        Log.Warning("ZyrelDoor SideCheck Conflict", this);
        return DistanceTo(markerInside, subject) < DistanceTo(markerOutside, subject);
    }

    private Marker? NearMarker(Character ch) => (IsInside(ch.Transform) ? markerInside : markerOutside).Alive();

    private bool CanWalk(Transform subject, Marker? marker)
    {
        if (marker.Alive() is not { } goal) return false;
        return WalkMap.For(subject.Object.Get<Character>()?.Radius ?? UsualRadius)?.FindPath(subject.Position, goal.Transform.Position, sidecheckPath) ?? true;
    }

    private static float DistanceTo(Marker? marker, Transform subject) =>
        marker.Alive() is { } goal ? Vector3.Distance(goal.Transform.Position, subject.Position) : float.MaxValue;
}
