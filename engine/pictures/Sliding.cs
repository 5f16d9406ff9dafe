namespace Zyrel.Engine;

/// <summary>Lets the sheet beside it slide on and on, as far as its picture repeats: waves, rain.</summary>
public sealed class Sliding : Component
{
    private Vector3 start;
    private float part;

    /// <summary>Canvas units a second, along the way that the picture names.</summary>
    public float Speed { get; set; } = 20;

    /// <summary>How far it rises and sinks meanwhile, in canvas units, and how long that takes.</summary>
    public float Swell { get; set; }
    public float SwellSeconds { get; set; } = 4;

    protected override void OnStart() => start = Transform.LocalPosition;

    protected override void OnAnimate()
    {
        if (Get<Sheet>()?.Sprite is not { Slide: var way } || way == Vector2.Zero) return;
        part = (part + Speed * Clock.Delta / way.Length()) % 1;
        var rise = Swell * (float)Math.Sin(Clock.SceneTime / SwellSeconds * Math.Tau);
        Transform.LocalPosition = start + new Vector3(way.X * part, rise - way.Y * part, 0) / HomeView.UnitsPerMetre * Transform.LocalScale;
    }
}
