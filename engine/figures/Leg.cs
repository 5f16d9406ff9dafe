namespace Zyrel.Engine;

/// <summary>Two bones that bend by themselves so that the lower one ends at a third, the foot, which clips put on the ground.</summary>
public sealed record Leg(int Upper, int Lower, int Foot, float LowerLength)
{
    internal void Bend(Bone[] bones)
    {
        var (upper, lower, foot) = (bones[Upper], bones[Lower], bones[Foot]);
        var (a, b) = (lower.Position.Length(), LowerLength);
        var parent = upper.Parent?.World ?? Matrix3x2.Identity;
        var hip = Vector2.Transform(upper.Position, parent);
        var way = foot.World.Translation - hip;
        var distance = Math.Clamp(way.Length(), Math.Abs(a - b) + 1, a + b);

        // The cosine rule; the joint always gives way to the front, as a knee does.
        var lift = MathF.Acos(Math.Clamp((a * a + distance * distance - b * b) / (2 * a * distance), -1, 1));
        var upperWay = Direction(way) + lift;
        var joint = hip + a * new Vector2(MathF.Cos(upperWay), MathF.Sin(upperWay));
        var end = hip + Vector2.Normalize(way) * distance;

        var upperTurn = upperWay - Direction(lower.Position);
        upper.Turn((upperTurn - Turn(parent)) * Skeleton.Degrees);
        // A lower bone is drawn pointing down.
        lower.Turn((Direction(end - joint) + MathF.PI / 2 - upperTurn) * Skeleton.Degrees);
        foot.World.Translation = end;
    }

    private static float Direction(Vector2 way) => MathF.Atan2(way.Y, way.X);
    private static float Turn(Matrix3x2 place) => MathF.Atan2(place.M12, place.M11);
}
