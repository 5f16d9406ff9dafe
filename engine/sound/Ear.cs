namespace Zyrel.Engine;

/// <summary>The place from which the sounds of the world are heard; usually it hangs on the main camera.</summary>
public sealed class Ear : Component
{
    private const float WidestPan = 0.6f;

    /// <summary>The ear in use. Without one, sounds of the world are heard as if they were near.</summary>
    public static Ear? Current { get; private set; }

    protected override void OnEnable() => Current = this;

    protected override void OnDisable()
    {
        if (Current == this) Current = null;
    }

    /// <summary>How loud something arrives on the left and on the right. Gentle: a room on a screen, not a walk in the woods.</summary>
    internal static (float Left, float Right) Hear(Vector3 place, float near, float far)
    {
        if (Current is not { } ear) return (1, 1);
        var way = place - ear.Transform.Position;
        var distance = way.Length();
        if (distance < 1e-3f) return (1, 1);
        var loudness = 1 - Math.Clamp((distance - near) / Math.Max(far - near, 1e-3f), 0, 1);
        var pan = WidestPan * Vector3.Dot(way, ear.Transform.Right) / distance;
        return (loudness * Math.Min(1, 1 - pan), loudness * Math.Min(1, 1 + pan));
    }
}
