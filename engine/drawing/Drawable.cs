namespace Zyrel.Engine;

/// <summary>A component that shows something. Its quads are remade only when what they show has changed.</summary>
[Look]
public abstract class Drawable : Component
{
    private readonly Mesh mesh = new();
    private bool isStale = true;

    /// <summary>Tints the whole thing; changing it remakes nothing.</summary>
    public virtual Color Color { get; set; } = Color.White;

    /// <summary>What the painter multiplies the corners by. Texts keep only the alpha here: their words may differ in colour.</summary>
    public virtual Color Tint => Color;

    /// <summary>The shader and its settings; null draws the texture as it is.</summary>
    public Material? Material { get; set; }

    /// <summary>The one texture that all quads show parts of; null draws plain colour.</summary>
    public abstract Texture? Texture { get; }

    /// <summary>Brings the quads into the world.</summary>
    public virtual Matrix4x4 Placement => Transform.World;

    /// <summary>The quads in the object's own space, up to date.</summary>
    public Mesh Mesh
    {
        get
        {
            LookForChanges();
            if (!isStale) return mesh;
            isStale = false;
            Remakes++;
            mesh.Clear();
            Guard.Run(this, static thing => thing.Remake());
            return mesh;
        }
    }

    /// <summary>How often the quads were remade.</summary>
    protected int Remakes { get; private set; }

    /// <summary>Has the quads remade before the next drawing.</summary>
    public void MarkMeshStale() => isStale = true;

    /// <summary>Called before each use, to mark the quads stale after changes that nobody reports.</summary>
    protected virtual void LookForChanges() { }

    protected abstract void Build(Mesh mesh);

    private void Remake()
    {
        Build(mesh);
        for (var i = 0; i < Object.Components.Count; i++)
            if (Object.Components[i] is IMeshEffect { IsActive: true } effect) effect.Change(mesh);
    }

    /// <summary>Sets a member that the quads depend on.</summary>
    protected void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        MarkMeshStale();
    }
}

/// <summary>A component that changes the quads of the drawables beside it: outlines, bent paper, typing.</summary>
public interface IMeshEffect
{
    bool IsActive { get; }
    void Change(Mesh mesh);
}
