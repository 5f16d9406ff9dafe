using System.Collections;

namespace Zyrel.Adventure;

public sealed partial class Character
{
    /// <summary>A walk may take this many times as long as it should. Then it ends where it is.</summary>
    private const float Patience = 3;

    private readonly List<Vector3> route = [];
    private int nextCorner;
    private bool runs;
    private bool findsPath;
    private float timeLeft;
    private Vector3 goal;
    private bool isBlocked;

    /// <summary>The present walk is the wish of a talk or a list, which counts on where it leads.</summary>
    private bool isSent;
    private WalkMap? map;
    private Walk? walk;

    public bool IsMovingAlongPath => nextCorner < route.Count;

    /// <summary>The hand-drawn path that the character follows just now.</summary>
    public WalkPath? ActivePath { get; private set; }

    /// <summary>Where the present walk leads; the place itself of whoever stands still.</summary>
    public Vector3 Destination => IsMovingAlongPath ? goal : Transform.Position;

    /// <summary>Where they have been sent, if they are on the way there; the place itself of all others.</summary>
    public Vector3 Post => isSent ? Destination : Transform.Position;

    /// <summary>The way that is left of the present walk.</summary>
    public float WayLeft
    {
        get
        {
            var (length, place) = (0f, Transform.Position);
            for (var i = nextCorner; i < route.Count; place = route[i++]) length += Vector3.Distance(place, route[i]);
            return length;
        }
    }

    /// <summary>Sends somebody to a point, or as near as they can get. A walk always ends, if only because it takes too long.</summary>
    public Walk MoveToPoint(Vector3 point, bool run = false, bool findPath = true)
    {
        Stay();
        var begun = SetOut(point, run, findPath);
        isSent = true;
        return begun;
    }

    /// <summary>The same for whoever goes there by themselves: the player, and those who keep them company.</summary>
    public Walk SetOut(Vector3 point, bool run = false, bool findPath = true)
    {
        var begun = BeginRoute(run);
        goal = point;
        findsPath = findPath;
        PlanRoute();
        timeLeft = TimeFor(WayLeft);
        // Whoever stands there already keeps nobody waiting.
        if (WayLeft < 0.01f) Arrive();
        return begun;
    }

    /// <summary>Walks from point to point, whatever stands there.</summary>
    public Walk MoveAlongPoints(IEnumerable<Vector3> points, bool run = false)
    {
        var height = Transform.Position.Y;
        return Follow(points.Select(point => point with { Y = height }), run);
    }

    /// <summary>Follows a path drawn by hand, from wherever the character is.</summary>
    public Walk SetPath(WalkPath path)
    {
        var points = path.Points.Select(path.Transform.ToWorld);
        var begun = path.AffectsHeight ? Follow(points, path.Runs) : MoveAlongPoints(points, path.Runs);
        if (begun.End == WalkEnd.NotYet) ActivePath = path;
        return begun;
    }

    /// <summary>Does something to them where they have been sent, unless that walk is broken off; at once to all others.</summary>
    public void OnceThere(Action act)
    {
        if (isSent && walk is { IsDone: false } present) Start(Wait());
        else act();

        IEnumerator Wait()
        {
            yield return present;
            if (present.End != WalkEnd.Interrupted) act();
        }
    }

    /// <summary>Stops walking for good: whoever is sent somewhere stays there, and keeps nobody company any longer.</summary>
    public void Stay()
    {
        EndPath();
        Get<Companion>()?.Enabled = false;
    }

    /// <summary>Stops walking, with the half step that feet need.</summary>
    public void EndPath() => EndPath(WalkEnd.Interrupted);

    private void EndPath(WalkEnd how)
    {
        route.Clear();
        nextCorner = 0;
        ActivePath = null;
        walk?.Finish(how);
        walk = null;
    }

    private float TopSpeed => (runs ? RunSpeed : WalkSpeed) * WalkSpeedScale;
    private float TimeFor(float way) => Patience * way / Math.Max(0.01f, TopSpeed) + 1;

    private Walk Follow(IEnumerable<Vector3> points, bool run)
    {
        Stay();
        var begun = BeginRoute(run);
        isSent = true;
        route.AddRange(points);
        timeLeft = TimeFor(WayLeft);
        if (route.Count == 0) EndPath(WalkEnd.Arrived);
        else goal = route[^1];
        return begun;
    }

    private Walk BeginRoute(bool run)
    {
        EndPath();
        steering = Vector3.Zero;
        // Who is sent somewhere goes there, also when the same click meant a place on the floor.
        if (Player.Current == this) PlayerInput.ResetClick();
        runs = run;
        findsPath = isBlocked = isSent = false;
        return walk = new(this);
    }

    private void PlanRoute()
    {
        nextCorner = 0;
        map = findsPath ? WalkMap.For(Radius) : null;
        if (map is not null) isBlocked = !map.FindPath(Transform.Position, goal, route);
        else
        {
            route.Clear();
            route.Add(goal with { Y = Transform.Position.Y });
        }
    }

    private void FollowRoute()
    {
        timeLeft -= Clock.Delta;
        if (timeLeft < 0) EndPath(WalkEnd.OutOfTime);
        else if (findsPath && map != WalkMap.For(Radius)) PlanRoute();

        // Slow enough to stop at the end, but never so slow that the last bit takes for ever.
        var braking = Math.Max(0.2f, MathF.Sqrt(2 * Acceleration * WayLeft));
        var speed = Math.Min(braking, Math.Min(TopSpeed, velocity.Length() + Acceleration * Clock.Delta));
        var place = Transform.Position;
        for (var way = speed * Clock.Delta; way > 0 && IsMovingAlongPath;)
        {
            var corner = route[nextCorner];
            var distance = Vector3.Distance(place, corner);
            if (distance > 0) velocity = (corner - place) / distance * speed;
            if (distance <= way) nextCorner++;
            place = distance <= way ? corner : place + velocity * (way / speed);
            way -= distance;
        }
        SetLookDirection(velocity);
        Transform.Position = place;
        if (!IsMovingAlongPath) Arrive();
    }

    private void Arrive()
    {
        EndPath(isBlocked ? WalkEnd.Blocked : WalkEnd.Arrived);
        velocity = Vector3.Zero;
    }
}
