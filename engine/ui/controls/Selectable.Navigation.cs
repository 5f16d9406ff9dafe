namespace Zyrel.Engine;

/// <summary>How keys and pads find their way from one control to the next.</summary>
public enum Navigation { Automatic, None, Linked }

public partial class Selectable
{
    public Navigation Navigation { get; set; }

    /// <summary>The neighbours of a linked control.</summary>
    public Selectable? Up { get; set; }
    public Selectable? Down { get; set; }
    public Selectable? Left { get; set; }
    public Selectable? Right { get; set; }

    /// <summary>The control that lies in a direction, or null. Nothing is selected by asking.</summary>
    public Selectable? Next(Vector2 direction) => Navigation switch
    {
        Navigation.Linked => FollowLinks(direction),
        Navigation.Automatic => FindNearest(direction),
        _ => null,
    };

    /// <summary>Passes over locked neighbours; links may run in a circle.</summary>
    private Selectable? FollowLinks(Vector2 direction)
    {
        var next = LinkTowards(direction);
        for (var steps = all.Count; steps > 0 && next is not null && next != this; steps--)
        {
            if (next.IsInteractable) return next;
            next = next.LinkTowards(direction);
        }
        return null;
    }

    private Selectable? LinkTowards(Vector2 direction)
    {
        if (direction.X > 0 && Right.Alive() is { } right) return right;
        if (direction.X < 0 && Left.Alive() is { } left) return left;
        if (direction.Y > 0 && Up.Alive() is { } up) return up;
        return direction.Y < 0 ? Down.Alive() : null;
    }

    /// <summary>What lies near counts for more than what lies straight ahead.</summary>
    private Selectable? FindNearest(Vector2 direction)
    {
        Selectable? nearest = null;
        var best = 0f;
        foreach (var other in all)
        {
            if (other == this || other.Navigation == Navigation.None || !other.IsInteractable) continue;
            var way = other.Middle - Middle;
            var score = Vector2.Dot(direction, way) / Math.Max(way.LengthSquared(), 1);
            if (score > best) (best, nearest) = (score, other);
        }
        return nearest;
    }

    private Vector2 Middle => Object.Rect is { } rect ? rect.ToScreen(rect.Area.Center) : default;
}
