namespace Zyrel.Engine;

public partial class Text
{
    private static Func<string, string> translate = static words => words;
    private static int lastRedraw;

    private int drawnAt = -1;
    private int composedAt;
    private float drawnScale;
    private string? composed;
    private bool isLaidOut;
    private (string? Words, TextSettings Settings, Vector2 Size) measured;

    /// <summary>Turns what a text says into what the player reads. The game puts its localisation here.</summary>
    public static Func<string, string> Translate
    {
        get => translate;
        set
        {
            translate = value;
            RedrawAll();
        }
    }

    /// <summary>Judges where a line may end, in a language without spaces.</summary>
    public static LineBreakJudge? Breaks { get; set; }

    /// <summary>Has every text translated and drawn anew, in this very frame.</summary>
    public static void RedrawAll() => lastRedraw++;

    /// <summary>The one texture with the glyphs of all texts.</summary>
    public override Texture Texture => Glyphs.Texture;

    /// <summary>Upright letters sit on whole pixels, or they blur.</summary>
    public override Matrix4x4 Placement
    {
        get
        {
            var place = Transform.World;
            if (place.M12 == 0 && place.M21 == 0) (place.M41, place.M42) = (MathF.Round(place.M41), MathF.Round(place.M42));
            return place;
        }
    }

    /// <summary>What the player reads, tags included.</summary>
    public string Shown
    {
        get
        {
            if (composed is not null && composedAt == lastRedraw) return composed;
            composedAt = lastRedraw;
            return composed = Compose(words);
        }
    }

    /// <summary>The characters as they stand now, in pixels from the pivot.</summary>
    public TextLayout CurrentLayout
    {
        get
        {
            var wanted = SettingsFor(Rect.Area.Size);
            layout ??= new();
            if (isLaidOut && layout.Text == Shown && layout.Settings == wanted) return layout;
            layout.Lay(Shown, wanted);
            isLaidOut = true;
            OnLaidOut(layout);
            return layout;
        }
    }

    /// <summary>The width that the words take without wrapping, in canvas units.</summary>
    public float PreferredWidth => Preferred.X;

    /// <summary>The height that the words take at the present width, in canvas units.</summary>
    public float PreferredHeight => Preferred.Y;

    /// <summary>Where a caret before this character stands, seen from the pivot.</summary>
    public Area CaretAt(int index)
    {
        var caret = CurrentLayout.CaretAt(index);
        return new(caret.Min / Scale, caret.Size / Scale);
    }

    /// <summary>The character that a caret set at this point would stand before.</summary>
    public int IndexAt(Vector2 point) => CurrentLayout.IndexAt(point * Scale);

    /// <summary>All that decides the layout in a rectangle of this size, for measuring other words than its own.</summary>
    public TextSettings SettingsFor(Vector2 size) => settings with
    {
        Font = Fonts.Get(font),
        Extents = size * Scale,
        Pivot = Rect.Pivot,
        Scale = Scale,
        Breaks = PlacesToBreak,
    };

    /// <summary>Has the words made and laid out anew, though neither they nor their settings changed.</summary>
    public void MarkLayoutStale()
    {
        (composed, isLaidOut) = (null, false);
        MarkMeshStale();
    }

    /// <summary>Judges where its own lines may end.</summary>
    protected virtual LineBreakJudge? PlacesToBreak => Breaks;

    /// <summary>Makes what is shown from the words; it may set <see cref="Words"/>.</summary>
    protected virtual string Compose(string words) => IsTranslated ? Translate(words) : words;

    /// <summary>Called after each new layout; characters and corners may still be moved.</summary>
    protected virtual void OnLaidOut(TextLayout layout) { }

    protected override void LookForChanges()
    {
        base.LookForChanges();
        if (drawnAt != lastRedraw || drawnScale != Scale) MarkMeshStale();
    }

    protected override void Build(Mesh mesh)
    {
        CurrentLayout.Write(mesh, color.Fade(1));
        (drawnAt, drawnScale) = (lastRedraw, Scale);
    }

    // Boxes that fit themselves to their text ask in every frame.
    private Vector2 Preferred
    {
        get
        {
            var wanted = SettingsFor(Rect.Area.Size);
            if (measured.Words == Shown && measured.Settings == wanted) return measured.Size;
            var size = new Vector2(TextLayout.MeasureWidth(Shown, wanted), TextLayout.MeasureHeight(Shown, wanted)) / Scale;
            measured = (Shown, wanted, size);
            return size;
        }
    }

    private float Scale => Canvas?.Scale ?? 1;
}
