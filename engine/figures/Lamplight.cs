namespace Zyrel.Engine;

/// <summary>A lamp for those who walk: near it they look as painted, and their shadows point away from it.</summary>
public sealed class Lamplight : Component
{
    private static readonly List<Lamplight> all = [];

    /// <summary>At this distance along the floor nothing is left of its light.</summary>
    public float Reach { get; set; } = 6;

    /// <summary>What colours look like without it.</summary>
    public Color Dark { get; set; } = Color.Parse("#C2CAD8")!.Value;

    /// <summary>The colour of the light at a place; white when the scene has no lamps.</summary>
    public static Color At(Vector3 place) =>
        Nearest(place) is { } lamp ? Color.Mix(lamp.Dark, Color.White, lamp.StrengthAt(place)) : Color.White;

    /// <summary>The lamp that is strongest at a place.</summary>
    public static Lamplight? Nearest(Vector3 place)
    {
        Lamplight? nearest = null;
        for (var i = 0; i < all.Count; i++)
            if (nearest is null || all[i].StrengthAt(place) > nearest.StrengthAt(place)) nearest = all[i];
        return nearest;
    }

    /// <summary>From 1 below the lamp to 0 at the end of its reach.</summary>
    public float StrengthAt(Vector3 place)
    {
        var way = place - Transform.Position;
        var distance = new Vector2(way.X, way.Z).Length();
        return 1 - Eases.Smooth.At(distance / Reach);
    }

    protected override void OnEnable() => all.Add(this);
    protected override void OnDisable() => all.Remove(this);
}
