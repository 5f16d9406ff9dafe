namespace Zyrel.Engine;

/// <summary>A picture that stands upright in the world like a sheet of cardboard.</summary>
public sealed class Sheet : PaintedGraphic
{
    private float parallax;

    /// <summary>For painted scenery: how fast it passes when the camera slides, compared with the stage plane.</summary>
    /// <remarks>
    /// It decides how far away the sheet stands and how large it is, so that from the home view it looks
    /// and lies exactly as in the drawing. At 0 the picture stands with its pivot at the object's own place.
    /// </remarks>
    public float Parallax { get => parallax; set => Set(ref parallax, value); }

    public override float FootDepth => base.FootDepth + Depth;

    private float Depth => parallax == 0 ? 0 : HomeView.Distance / parallax - HomeView.Distance;

    protected override void Build(Mesh mesh, Sprite sprite)
    {
        var size = sprite.Size / HomeView.UnitsPerMetre;
        if (parallax == 0)
        {
            mesh.AddQuad(new(-size * sprite.Pivot, size), new(0, 0, 1, 1), Color32.White);
            return;
        }
        var corner = sprite.Corner / HomeView.UnitsPerMetre / parallax + new Vector2(0, HomeView.EyeHeight);
        mesh.AddQuad(new(corner, size / parallax), new(0, 0, 1, 1), Color32.White);
        foreach (ref var vertex in mesh.Vertices) vertex.Position.Z = Depth;
    }
}
