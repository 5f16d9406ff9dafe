namespace Zyrel;

/// <summary>What the player's character takes up of a canvas, so that signs can make room.</summary>
internal readonly record struct Silhouette(Vector2 Feet, float Height)
{
    /// <summary>Of a person who stands, in units of the world.</summary>
    private const float BodyHeight = 2;

    private Vector2 Head => Feet + new Vector2(0, Height * 0.82f);
    private float HeadRadius => Height * 0.24f;

    public static Silhouette Of(Character person, Vector2 canvasSize)
    {
        var feet = AttachPoint.WorldToCanvasPoint(person.Transform.Position, canvasSize);
        var top = AttachPoint.WorldToCanvasPoint(person.Transform.Position + new Vector3(0, BodyHeight, 0), canvasSize);
        return new(feet, top.Y - feet.Y);
    }

    public bool Covers(Vector2 point) =>
        MathF.Abs(point.X - Feet.X) < Height * 0.2f && point.Y > Feet.Y && point.Y < Feet.Y + Height * 1.05f;

    /// <summary>Moves a point that lies on the face up or down to the edge of the head.</summary>
    public Vector2 GoRoundHead(Vector2 point)
    {
        var away = point - Head;
        if (away.Length() >= HeadRadius) return point;
        return point with { Y = Head.Y + MathF.CopySign(MathF.Sqrt(HeadRadius * HeadRadius - away.X * away.X), away.Y) };
    }
}
