namespace Zyrel.Engine;

/// <summary>A picture by its key: "ui/pause" is the file content/art/ui/pause.svg, "room#wall" the group "wall" of room.svg. "room@2" has as many pixels as are needed to show it twice as large.</summary>
/// <remarks>
/// The root of the file, or the group, may say more: data-pivot="0.5 0" and data-border="left lower right upper";
/// data-box="x y width height" is the part of the drawing that a group takes up, everything if it is missing;
/// data-parallax="0.7" belongs to a layer of a stage, data-slide="500 0" to a row of waves that may slide on and on.
/// </remarks>
public sealed partial class Sprite(string key) : Asset(key)
{
    private const float MissingSize = 96;

    private bool isMissing;
    private string[] signs = [];

    /// <summary>Size in canvas units; in a stage 240 of them are one unit of the world.</summary>
    public Vector2 Size { get; private set; }

    /// <summary>The point that sits at the object's position, from 0,0 to 1,1.</summary>
    public Vector2 Pivot { get; private set; } = new(0.5f);

    /// <summary>Widths of the left, lower, right and upper edge that keep their size when the picture is stretched.</summary>
    public Vector4 Border { get; private set; }

    /// <summary>For a group: where its pivot lies in the whole drawing, from the upper left corner.</summary>
    public Vector2 Spot { get; private set; }

    /// <summary>For a layer of a stage: how fast it passes, compared with the stage plane, when the camera slides.</summary>
    public float? Parallax { get; private set; }

    /// <summary>Moved on by this much, right and down, the picture looks the same again.</summary>
    public Vector2 Slide { get; private set; }

    /// <summary>The pixels; replaced by others when the window grows, or the signs on it are read in another language.</summary>
    public Texture? Texture { get; private set; }

    public override bool Exists => Drawing.Exists(Key);

    protected override string Folder => "art";

    private string FileName => Drawing.FileOf(Key);

    protected override void Load()
    {
        Join();
        try
        {
            (var slip, Texture) = Paint(Key, detail);
            (Size, Pivot, Border) = (slip.size, slip.pivot, slip.border);
            (Spot, Parallax, Slide) = (slip.spot, slip.parallax > 0 ? slip.parallax : null, slip.slide);
            (signs, isMissing) = (slip.signs, false);
        }
        catch (Exception error)
        {
            Log.Warning($"Sprite {Key}: {FileName}: {(File.Exists(FileName) ? error.Message : "there is no such file")}");
            Size = new(MissingSize);
            Texture = MakeMissing();
            isMissing = true;
        }
    }

    protected override void Unload()
    {
        lock (loaded) loaded.Remove(this);
        Texture?.Dispose();
        Texture = null;
    }

    /// <summary>A crossed-out square that nobody overlooks.</summary>
    private static Texture MakeMissing()
    {
        const int side = 12;
        var pixels = new byte[side * side * 4];
        for (var y = 0; y < side; y++)
            for (var x = 0; x < side; x++)
            {
                var isInk = x is 0 or side - 1 || y is 0 or side - 1 || x == y || x + y == side - 1;
                (isInk ? SignalRed : Paper).CopyTo(pixels.AsSpan((y * side + x) * 4));
            }
        return new(side, side, pixels) { IsSmooth = false };
    }

    private static ReadOnlySpan<byte> SignalRed => [0xB5, 0x48, 0x2F, 0xFF];
    private static ReadOnlySpan<byte> Paper => [0xF3, 0xE8, 0xD0, 0xFF];
}
