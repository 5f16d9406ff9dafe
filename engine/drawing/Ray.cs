namespace Zyrel.Engine;

/// <summary>A straight line that begins somewhere and goes on for ever.</summary>
public readonly record struct Ray(Vector3 Origin, Vector3 Direction)
{
    public Vector3 At(float distance) => Origin + Direction * distance;

    /// <summary>Where it meets a plane given by a point and its normal; null when it never does.</summary>
    public Vector3? Meet(Vector3 point, Vector3 normal)
    {
        var slope = Vector3.Dot(Direction, normal);
        if (Math.Abs(slope) < 1e-6f) return null;
        var distance = Vector3.Dot(point - Origin, normal) / slope;
        return distance < 0 ? null : At(distance);
    }
}
