namespace Zyrel.Engine;

/// <summary>Something in the world that shows one picture.</summary>
public abstract class PaintedGraphic : WorldGraphic
{
    private Sprite? sprite;
    private bool isTaken;
    private bool hadPicture;

    public Sprite? Sprite
    {
        get => sprite;
        set
        {
            if (sprite == value) return;
            if (isTaken)
            {
                value?.Take();
                sprite?.Release();
            }
            Set(ref sprite, value);
        }
    }

    public override Texture? Texture => sprite?.Texture;

    protected override void OnCreate()
    {
        isTaken = true;
        sprite?.Take();
    }

    protected override void OnDestroy()
    {
        isTaken = false;
        sprite?.Release();
    }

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
