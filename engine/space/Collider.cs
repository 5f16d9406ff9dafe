namespace Zyrel.Engine;

/// <summary>Gives an object a body in the world, for rays, volumes and reach. It stops nobody by itself.</summary>
public abstract class Collider : Component
{
    private readonly List<Solid> solids = [];
    private Vector3 center;
    private Bounds bounds;
    private bool isStale = true;
    private bool isTrigger;
    private bool isMover;
    private bool blocksWay;
    private int used;

    /// <summary>Middle of the shape, seen from the object.</summary>
    public Vector3 Center { get => center; set => Set(ref center, value); }

    /// <summary>A volume to be inside of, rather than a body to bump into.</summary>
    public bool IsTrigger { get => isTrigger; set => Set(ref isTrigger, value); }

    /// <summary>Meets others as it moves. Two things that never move have nothing to tell each other.</summary>
    public bool IsMover { get => isMover; set => Set(ref isMover, value); }

    /// <summary>Walkers go round it.</summary>
    public bool BlocksWay
    {
        get => blocksWay;
        set
        {
            if (blocksWay == value) return;
            blocksWay = value;
            WalkMap.MarkStale();
        }
    }

    /// <summary>Set while the next round of meetings has to look at this collider.</summary>
    internal bool IsWatched { get; set; }

    internal Bounds Bounds
    {
        get
        {
            Refresh();
            return bounds;
        }
    }

    internal List<Solid> Solids
    {
        get
        {
            Refresh();
            return solids;
        }
    }

    /// <summary>From its first corner to the one farthest from it: the same however it is turned.</summary>
    internal float Length
    {
        get
        {
            var (corner, length) = (Solids[0].Points[0], 0f);
            foreach (var solid in Solids)
                foreach (var point in solid.Points) length = Math.Max(length, Vector3.Distance(corner, point) + 2 * solid.Rounding);
            return length;
        }
    }

    public bool Touches(Collider other)
    {
        if (!Bounds.Touches(other.Bounds)) return false;
        foreach (var own in Solids)
            foreach (var theirs in other.Solids)
                if (own.Touches(theirs)) return true;
        return false;
    }

    /// <summary>The nearest point of the collider; the point itself when it lies inside.</summary>
    public Vector3 ClosestPoint(Vector3 point)
    {
        var (closest, least) = (point, float.MaxValue);
        foreach (var solid in Solids)
        {
            var candidate = solid.ClosestPoint(point);
            var distance = Vector3.DistanceSquared(candidate, point);
            if (distance < least) (closest, least) = (candidate, distance);
        }
        return closest;
    }

    /// <summary>Describes the shape in the object's own space by calls of <see cref="AddSolid"/>.</summary>
    protected abstract void Shape();

    protected void AddSolid(ReadOnlySpan<Vector3> points, float rounding = 0)
    {
        if (used == solids.Count) solids.Add(new Solid());
        solids[used++].Place(points, rounding, Transform.World);
    }

    protected void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        MarkStale();
    }

    protected void MarkStale()
    {
        isStale = true;
        if (!IsActive) return;
        Meetings.Watch(this);
        if (blocksWay) WalkMap.MarkStale();
    }

    protected override void OnEnable()
    {
        Transform.Moved += MarkStale;
        Space.Add(this);
        MarkStale();
    }

    protected override void OnDisable()
    {
        Transform.Moved -= MarkStale;
        Space.Remove(this);
        if (blocksWay) WalkMap.MarkStale();
    }

    private void Refresh()
    {
        // Nobody says when a switched-off collider moves.
        if (!isStale && IsActive) return;
        isStale = false;
        used = 0;
        Shape();
        solids.RemoveRange(used, solids.Count - used);
        for (var i = 0; i < used; i++) bounds = i == 0 ? solids[0].Bounds : bounds.With(solids[i].Bounds);
    }
}
