namespace Zyrel;

public sealed partial class ZyrelUINaviGroup
{
    private readonly HashSet<Selectable> visited = [];
    private (Selectable? At, Vector2 Direction, int Step) turn;

    /// <summary>Moves the selection one step. Where nothing is selected, a step selects something to go on from.</summary>
    internal void UpdateNavi(Vector2 direction)
    {
        if (isNaviUpdateLocked) return;
        AppliedNaviVector = Vector2.Zero;
        if (direction == Vector2.Zero) return;
        Gather();
        // Where nothing was lit, that is the whole step: nobody wants to turn the page yet.
        if ((LocalSelected is { } current ? FindSelectable(current, direction.X, direction.Y) : GetFirstAvailableSelectable()) is { } found)
        {
            AppliedNaviVector = direction;
            Select(found);
        }
        else Select(LocalSelected is { IsInteractable: true } still ? still : GetFirstAvailableSelectable() ?? LocalSelected);
    }

    public bool HasAnyAdjacentSelectable(float x, float y) =>
        LocalSelected is { } current && FindSelectable(current, x, y) is not null;

    /// <summary>The next one from here in a direction; null when there is no other.</summary>
    public Selectable? FindSelectable(Selectable from, float x, float y)
    {
        var direction = new Vector2(naviDimension == NaviDimension.Y ? 0 : x, naviDimension == NaviDimension.X ? 0 : y);
        if (direction == Vector2.Zero) return null;
        return naviRule switch
        {
            NaviRule.ListIndex => FindInList(from, StepInList(direction)),
            NaviRule.Ring => FindInRing(from, direction),
            _ => FollowLinks(from, direction) ?? FindNearest(from, direction),
        };
    }

    public Selectable? GetFirstAvailableSelectable()
    {
        if (designatedFirstSelectable.Alive() is { Interactable: true, Object.ActiveInTree: true } chosen && selectables.Contains(chosen)) return chosen;
        Selectable? first = null;
        foreach (var candidate in selectables)
            if (candidate.IsInteractable && (first is null || ComesBefore(candidate, first))) first = candidate;
        return first;
    }

    /// <summary>Controls come and go, so they are looked up before each step.</summary>
    internal void Gather()
    {
        if (!offersAll) return;
        selectables.Clear();
        selectables.AddRange(Object.GetAllBelow<Selectable>());
    }

    private bool ComesBefore(Selectable one, Selectable other)
    {
        var (a, b) = (one.Transform.Position, other.Transform.Position);
        return firstFrom switch
        {
            FirstFrom.Left => a.X < b.X,
            FirstFrom.Right => a.X > b.X,
            FirstFrom.Up => a.Y > b.Y,
            FirstFrom.Down => a.Y < b.Y,
            _ => false,
        };
    }

    private int StepInList(Vector2 direction) =>
        direction.X != 0 ? MathF.Sign(direction.X) : MathF.Sign(direction.Y) * (InvertNaviListIndexY ? -1 : 1);

    /// <summary>To the neighbour that lies more this way. Whoever presses the same way again goes on round the ring.</summary>
    private Selectable? FindInRing(Selectable from, Vector2 direction)
    {
        var step = turn.Step;
        if (turn.At != from || turn.Direction != direction)
            step = WayTo(FindInList(from, 1)) >= WayTo(FindInList(from, -1)) ? 1 : -1;
        var next = FindInList(from, step);
        turn = (next, direction, step);
        return next;

        float WayTo(Selectable? neighbour) => neighbour is null ? 0 : Vector2.Dot(direction, Middle(neighbour) - Middle(from));
    }

    private Selectable? FindInList(Selectable from, int step)
    {
        var count = selectables.Count;
        var index = Math.Max(0, selectables.IndexOf(from));
        for (var steps = 0; steps < count; steps++, index += step)
            if (selectables[(index % count + count) % count] is var next && next != from && next.IsInteractable) return next;
        return null;
    }

    /// <summary>Links that an author made count before places. The walk passes over what cannot be selected now.</summary>
    private Selectable? FollowLinks(Selectable from, Vector2 direction)
    {
        visited.Clear();
        for (var next = from; next is { Navigation: Navigation.Linked } && visited.Add(next);)
        {
            next = next.LinkTowards(direction);
            if (next is null || next == from) return null;
            if (next.IsInteractable && selectables.Contains(next)) return next;
        }
        return null;
    }

    /// <summary>What lies near counts for more than what lies straight ahead, unless only one direction matters.</summary>
    private Selectable? FindNearest(Selectable from, Vector2 direction)
    {
        Selectable? nearest = null;
        var best = 0f;
        foreach (var candidate in selectables)
        {
            if (candidate == from || !candidate.IsInteractable) continue;
            var way = Middle(candidate) - Middle(from);
            if (naviDimension != NaviDimension.XY) way *= Vector2.Abs(direction);
            var ahead = Vector2.Dot(direction, way);
            if (ahead <= 0 || ahead / way.LengthSquared() <= best) continue;
            (best, nearest) = (ahead / way.LengthSquared(), candidate);
        }
        return nearest;
    }

    private static Vector2 Middle(Selectable thing)
    {
        var place = thing.Object.Rect is { } rect ? rect.ToWorld(new(rect.Area.Center, 0)) : thing.Transform.Position;
        return new(place.X, place.Y);
    }
}
