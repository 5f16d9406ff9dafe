namespace Zyrel.Engine;

/// <summary>Shows a texture that the game made itself, or a part of it.</summary>
public sealed class RawImage : Graphic
{
    private Texture? texture;
    private Area part = Area.Whole;

    public Texture? Picture { get => texture.Alive(); set => Set(ref texture, value); }

    /// <summary>What is shown of the texture, as parts of its size.</summary>
    public Area Part { get => part; set => Set(ref part, value); }

    public override Texture? Texture => Picture;

    protected override void Build(Mesh mesh) => mesh.AddQuad(Rect.Area, part, Color32.White);
}
