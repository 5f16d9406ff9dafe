/*
 * Marks the mesh stale when the sprite is replaced or its texture comes or goes, and leaves the
 * shape to the subclass.
 */
namespace Zyrel.Engine;

/// <summary>Something in the world that shows one picture.</summary>
public abstract class PaintedGraphic : WorldGraphic
{
    private Sprite? sprite;
    /// <summary>
    /// As of the last Build, so that LookForChanges notices a texture that arrives after its sprite
    /// was set.
    /// </summary>
    private bool hadPicture;

    [Main]
    public Sprite? Sprite
    {
        get => sprite;
        set
        {
            if (Hold(ref sprite, value)) MarkMeshStale();
        }
    }

    public override Texture? Texture => sprite?.Texture;

    protected override void LookForChanges()
    {
        if (hadPicture != Texture is not null) MarkMeshStale();
    }

    protected sealed override void Build(Mesh mesh)
    {
        hadPicture = Texture is not null;
        if (hadPicture) Build(mesh, sprite!);
    }

    protected abstract void Build(Mesh mesh, Sprite sprite);
}
