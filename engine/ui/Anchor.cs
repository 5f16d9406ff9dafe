namespace Zyrel.Engine;

/// <summary>The common ways to pin a rectangle to its parent.</summary>
public enum Anchor
{
    BottomLeft, Bottom, BottomRight,
    Left, Center, Right,
    TopLeft, Top, TopRight,
    /// <summary>As wide as the parent, at its lower edge.</summary>
    BottomEdge,
    TopEdge,
    LeftEdge,
    RightEdge,
    /// <summary>As large as the parent.</summary>
    Fill,
}

/// <summary>What the names of anchors stand for, as shares of a rectangle.</summary>
public static class Anchors
{
    public static (Vector2 Min, Vector2 Max, Vector2 Pivot) Places(this Anchor anchor)
    {
        if (anchor <= Anchor.TopRight)
        {
            var point = new Vector2((int)anchor % 3, (int)anchor / 3) / 2;
            return (point, point, point);
        }
        return anchor switch
        {
            Anchor.BottomEdge => (new(0, 0), new(1, 0), new(0.5f, 0)),
            Anchor.TopEdge => (new(0, 1), new(1, 1), new(0.5f, 1)),
            Anchor.LeftEdge => (new(0, 0), new(0, 1), new(0, 0.5f)),
            Anchor.RightEdge => (new(1, 0), new(1, 1), new(1, 0.5f)),
            _ => (new(0, 0), new(1, 1), new(0.5f)),
        };
    }
}
