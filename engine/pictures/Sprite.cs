namespace Zyrel.Engine;

/// <summary>A picture by its key, such as "ui/pause".</summary>
public sealed class Sprite(string key) : Asset(key)
{
    /// <summary>Size in canvas units; in a stage 240 of them are one unit of the world.</summary>
    public Vector2 Size { get; private set; }

    /// <summary>The point that sits at the object's position, from 0,0 to 1,1.</summary>
    public Vector2 Pivot { get; private set; } = new(0.5f);

    /// <summary>Widths of the left, lower, right and upper edge that keep their size when the picture is stretched.</summary>
    public Vector4 Border { get; private set; }

    public Texture? Texture { get; private set; }

    protected override string Folder => "art";

    protected override void Load() { }
    protected override void Unload() => Texture?.Dispose();
}
