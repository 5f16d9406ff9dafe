namespace Zyrel.Adventure;

/// <summary>The strip of ground on which people can be seen walking.</summary>
public static class Floor
{
    public const float Nearest = -0.8f;
    public const float Farthest = 1.6f;

    public static Vector3 Clamp(Vector3 place) => place with { Z = Math.Clamp(place.Z, Nearest, Farthest) };

    /// <summary>The place on the floor that a point of the screen means: what is above the floor means the floor before it.</summary>
    public static Vector3? At(Vector2 pixel)
    {
        if (Camera.Main is not { } camera) return null;
        var ray = camera.View.ToRay(pixel);
        if (ray.Meet(Vector3.Zero, Vector3.UnitY) is { Z: <= Farthest } place) return Clamp(place);
        return ray.Meet(new(0, 0, Farthest), Vector3.UnitZ) is { } wall ? wall with { Y = 0 } : null;
    }
}
