namespace Zyrel.Engine;

/// <summary>Shows a texture that the game made itself, or a part of it.</summary>
public sealed class RawImage : Graphic
{
    private Texture? texture;
    private Area part = Area.Whole;
    private bool keepsShape;

    public Texture? Picture { get => texture.Alive(); set => Set(ref texture, value); }

    /// <summary>What is shown of the texture, as parts of its size.</summary>
    public Area Part { get => part; set => Set(ref part, value); }

    /// <summary>It is never stretched: where its rectangle has another shape, edges are left out.</summary>
    public bool KeepsShape { get => keepsShape; set => Set(ref keepsShape, value); }

    public override Texture? Texture => Picture;

    protected override void Build(Mesh mesh)
    {
        // What has no picture yet shows nothing.
        if (Picture is { } picture) mesh.AddQuad(Rect.Area, keepsShape ? PartInShape(picture.Size) : part, Color32.White);
    }

    private Area PartInShape(Vector2 picture)
    {
        var scale = Rect.Area.Size / (part.Size * picture);
        var size = part.Size * scale / Math.Max(scale.X, scale.Y);
        return new(part.Center - size / 2, size);
    }
}
