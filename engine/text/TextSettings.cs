namespace Zyrel.Engine;

/// <summary>Everything but the string that decides where its characters go. Sizes are canvas units, extents pixels.</summary>
public record struct TextSettings()
{
    public Font Font = Fonts.Get(FontRole.Sans);
    public float Size = 24;
    public bool IsBold;

    /// <summary>From line to line, as a multiple of the size.</summary>
    public float LineSpacing = 1.45f;

    /// <summary>The place within the extents that the text is drawn to.</summary>
    public Anchor Alignment = Anchor.TopLeft;

    /// <summary>Goes by the ink instead of by lines and widths: for single letters and figures.</summary>
    public bool AlignsInk;

    /// <summary>Begins new lines at the width of the extents.</summary>
    public bool Wraps = true;

    /// <summary>Judges the place between two characters of a language without spaces; null when all places are as good.</summary>
    public LineBreakJudge? Breaks;

    /// <summary>Leaves out lines below the extents.</summary>
    public bool CutsLines;

    /// <summary>Shrinks, down to this size, until it fits the extents; 0 never shrinks.</summary>
    public float SmallestSize;

    /// <summary>Reads the tags b, i, size, color and material.</summary>
    public bool IsRich = true;

    public Vector2 Extents;

    /// <summary>The point of the extents that everything is measured from, from 0,0 to 1,1.</summary>
    public Vector2 Pivot = new(0.5f);

    /// <summary>Pixels for one canvas unit.</summary>
    public float Scale = 1;
}
