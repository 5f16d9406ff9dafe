namespace Zyrel.Engine;

/// <summary>A picture for the graphics card. Any thread may make and write it; it is sent over when first drawn.</summary>
/// <remarks>Four bytes a pixel, colour already multiplied by alpha, lowest row first.</remarks>
public sealed partial class Texture : IMortal, IDisposable
{
    private static int live;
    private readonly Func<Pixels>? make;
    private Task<Pixels>? coming;

    /// <summary>An empty picture, or a copy of these pixels.</summary>
    public Texture(int width, int height, ReadOnlySpan<byte> pixels = default) : this(width, height, new Pixels(width, height))
    {
        ChangedRows = default;
        if (!pixels.IsEmpty) Write(0, 0, width, height, pixels);
    }

    /// <summary>Takes the pixels over, and gives them back once they are sent.</summary>
    internal Texture(int width, int height, Pixels pixels) : this(new Vector2(width, height)) =>
        (Pixels, ChangedRows) = (pixels, (0, height));

    /// <summary>Has its pixels made when it is first drawn: much of a scene is seen late, or never.</summary>
    internal Texture(int width, int height, Func<Pixels> make) : this(new Vector2(width, height)) => this.make = make;

    private Texture(Vector2 size)
    {
        (Width, Height) = ((int)size.X, (int)size.Y);
        Interlocked.Increment(ref live);
    }

    /// <summary>A texture that the graphics card fills itself; until then it holds anything.</summary>
    internal static Texture ForDrawing(int width, int height, bool isSmooth = true) => new(new Vector2(width, height)) { IsSmooth = isSmooth };

    /// <summary>Textures made and not yet disposed; it must not creep up.</summary>
    public static int LiveCount => live;

    public int Width { get; }
    public int Height { get; }
    public Vector2 Size => new(Width, Height);

    /// <summary>Blends between pixels; off for pictures that must stay sharp.</summary>
    public bool IsSmooth { get; init; } = true;

    /// <summary>Goes on with itself beyond its edges.</summary>
    public bool Repeats { get; init; }

    /// <summary>Keeps its pixels after they were sent, so that parts may be written later.</summary>
    public bool CanChange { get; init; }
    public bool IsGone { get; private set; }

    /// <summary>What the painter may leave out, here and behind it; unknown for textures that change.</summary>
    internal Cover? Cover { get; set; }

    internal Pixels? Pixels { get; private set; }

    /// <summary>The rows written since this was last cleared, to be sent again: the first one and the one after the last.</summary>
    internal (int From, int To) ChangedRows { get; set; }

    /// <summary>Replaces a part of the picture, given by its lower left corner; on the main thread.</summary>
    public void Write(int x, int y, int width, int height, ReadOnlySpan<byte> part)
    {
        for (var row = 0; row < height; row++)
            part.Slice(row * width * 4, width * 4).CopyTo(Pixels!.All[(((y + row) * Width + x) * 4)..]);
        // Who draws it aslant also looks at the rows beside these.
        var (first, last) = (Math.Max(0, y - 1), Math.Min(Height, y + height + 1));
        var (from, to) = ChangedRows;
        ChangedRows = from == to ? (first, last) : (Math.Min(from, first), Math.Max(to, last));
    }

    /// <summary>Begins to make the pixels beside the game, since this will be drawn in a moment.</summary>
    internal void Expect()
    {
        if (handle == 0 && make is not null && Pixels is null && !IsGone) coming ??= Task.Run(make);
    }

    public void Dispose()
    {
        if (IsGone) return;
        IsGone = true;
        coming?.ContinueWith(static made => made.Result.Dispose());
        ForgetPixels();
        if (handle != 0) Gpu.Release(handle);
        Interlocked.Decrement(ref live);
    }

    private void ForgetPixels()
    {
        Pixels?.Dispose();
        Pixels = null;
    }
}
