namespace Zyrel.Engine;

/// <summary>Words on a canvas.</summary>
public partial class Text : Graphic, IMeasured
{
    private TextLayout? layout;
    private string words = "";
    private Color color = Color.White;
    private FontRole font;
    private TextSettings settings = new();

    /// <summary>What it says, before translation.</summary>
    public string Words
    {
        get => words;
        set
        {
            if (words == value) return;
            words = value ?? "";
            composed = null;
            MarkMeshStale();
        }
    }

    /// <summary>Off for names and whatever else players type.</summary>
    public bool IsTranslated { get; set; } = true;

    public FontRole Font { get => font; set => Set(ref font, value); }

    public float Size { get => settings.Size; set => Set(ref settings.Size, value); }
    public bool IsBold { get => settings.IsBold; set => Set(ref settings.IsBold, value); }

    /// <summary>From line to line, as a multiple of the size.</summary>
    public float LineSpacing { get => settings.LineSpacing; set => Set(ref settings.LineSpacing, value); }

    /// <summary>The place of the rectangle that the words are drawn to.</summary>
    public Anchor Alignment { get => settings.Alignment; set => Set(ref settings.Alignment, value); }
    public bool AlignsInk { get => settings.AlignsInk; set => Set(ref settings.AlignsInk, value); }

    /// <summary>Begins a new line at the edge of the rectangle; else the words run over it.</summary>
    public bool Wraps { get => settings.Wraps; set => Set(ref settings.Wraps, value); }

    /// <summary>Leaves out lines below the rectangle; else they run over it.</summary>
    public bool CutsLines { get => settings.CutsLines; set => Set(ref settings.CutsLines, value); }

    /// <summary>Shrinks, down to this size, until it fits the rectangle; 0 never shrinks.</summary>
    public float SmallestSize { get => settings.SmallestSize; set => Set(ref settings.SmallestSize, value); }

    /// <summary>Reads the tags b, i, size, color and material.</summary>
    public bool IsRich { get => settings.IsRich; set => Set(ref settings.IsRich, value); }

    public override Color Color
    {
        get => color;
        set
        {
            if (color.Fade(1) != value.Fade(1)) MarkMeshStale();
            color = value;
        }
    }

    /// <summary>Words coloured by a tag keep their colour; all fade alike.</summary>
    public override Color Tint => Color.White.Fade(color.A);
}
