namespace Zyrel.Adventure;

/// <summary>The strip of ground on which people can be seen walking.</summary>
public static class Floor
{
    /// <summary>Where the strip begins and ends while nobody has drawn a floor.</summary>
    public const float Nearest = -0.8f;
    public const float Farthest = 1.6f;

    public static Vector3 Clamp(Vector3 place) => Clamp(place, WalkMap.StoreyUnder(place));

    /// <summary>The place on the floor before or below something.</summary>
    public static Vector3 Under(Vector3 place)
    {
        var storey = WalkMap.StoreyUnder(place);
        return Clamp(place with { Y = storey?.Height ?? 0 }, storey);
    }

    /// <summary>The place on the floor that a point of the screen means: what is above the floor means the floor before it.</summary>
    public static Vector3? At(Vector2 pixel)
    {
        if (Camera.Main is not { } camera) return null;
        var (ray, eye) = (camera.View.ToRay(pixel), camera.Transform.Position);
        foreach (var storey in WalkMap.Storeys)
            if (storey.Height < eye.Y && Meet(ray, storey.Height) is { } point && storey.Covers(point)) return point;

        var seen = WalkMap.StoreyUnder(eye);
        var (height, farthest) = (seen?.Height ?? 0, seen?.Farthest ?? Farthest);
        if (Meet(ray, height) is { } place && place.Z <= farthest) return Clamp(place, seen);
        return ray.Meet(new(0, 0, farthest), Vector3.UnitZ) is { } wall ? wall with { Y = height } : null;
    }

    private static Vector3? Meet(Ray ray, float height) => ray.Meet(new(0, height, 0), Vector3.UnitY);

    private static Vector3 Clamp(Vector3 place, Storey? storey) =>
        place with { Z = Math.Clamp(place.Z, storey?.Nearest ?? Nearest, storey?.Farthest ?? Farthest) };
}
