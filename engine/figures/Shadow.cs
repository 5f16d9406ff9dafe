namespace Zyrel.Engine;

/// <summary>A shadow of cut paper on the floor. It points away from the nearest lamp and fades with its light.</summary>
public sealed class Shadow : PaintedGraphic
{
    public Shadow() => SortLayer = SortLayer.Furniture;

    /// <summary>How far it reaches, in units of the world.</summary>
    public float Length { get; set; } = 1.5f;

    public override Color Tint =>
        Color.Fade(Lamplight.Nearest(Transform.Position) is { } lamp ? Color.A * lamp.StrengthAt(Transform.Position) : 0);

    /// <summary>Lays the picture down, its lower edge at the feet.</summary>
    public override Matrix4x4 Placement
    {
        get
        {
            var place = Transform.World;
            var way = Lamplight.Nearest(place.Translation) is { } lamp ? place.Translation - lamp.Transform.Position : default;
            way.Y = 0;
            way = (way == Vector3.Zero ? -Vector3.UnitZ : Vector3.Normalize(way)) * Length;
            (place.M21, place.M22, place.M23) = (way.X, 0, way.Z);
            return place;
        }
    }

    protected override void Build(Mesh mesh, Sprite sprite)
    {
        var width = sprite.Size.X / HomeView.UnitsPerMetre;
        mesh.AddQuad(new(-width / 2, 0, width, 1), Area.Whole, Color32.White);
    }
}
