namespace Zyrel.Engine;

/// <summary>How a picture fills its rectangle.</summary>
public enum ImageMode
{
    /// <summary>Stretched, but edges as wide as the sprite's border keep their size.</summary>
    Sliced,
    Stretched,
    Tiled,
}

/// <summary>A picture on a canvas, or plain colour when it has no sprite.</summary>
public sealed class Image : Graphic
{
    private Sprite? sprite;
    private bool hadPicture;
    private ImageMode mode;

    public Sprite? Sprite
    {
        get => sprite;
        set
        {
            if (!Hold(ref sprite, value)) return;
            // Where another picture was seen a moment ago, there is no gap.
            if (hadPicture) sprite?.Finish();
            MarkMeshStale();
        }
    }

    public ImageMode Mode { get => mode; set => Set(ref mode, value); }

    public override Texture? Texture => sprite?.Texture;

    /// <summary>Gives the rectangle the size of the picture.</summary>
    [Callable]
    public void UseNativeSize()
    {
        if (sprite is null || !sprite.Finish()) return;
        Rect.AnchorMax = Rect.AnchorMin;
        Rect.Size = sprite.Size;
    }

    protected override void LookForChanges()
    {
        base.LookForChanges();
        if (hadPicture != Texture is not null) MarkMeshStale();
    }

    protected override void Build(Mesh mesh)
    {
        hadPicture = Texture is not null;
        // A picture that is still loading is better not seen than seen as a white box.
        if (sprite is not null && !hadPicture) return;
        var area = Rect.Area;
        if (sprite is null || mode == ImageMode.Stretched) mesh.AddQuad(area, Area.Whole, Color32.White);
        else if (mode == ImageMode.Tiled) ImageMesh.Tile(mesh, area, sprite.Size);
        else ImageMesh.Slice(mesh, area, sprite.Size, sprite.Border);
    }
}
