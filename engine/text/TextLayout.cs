using System.Runtime.InteropServices;

namespace Zyrel.Engine;

/// <summary>Where one character stands: its left end on the base line, and how far it moves the pen.</summary>
/// <remarks>Tags, line breaks and the second halves of pairs have no width.</remarks>
public record struct TextCharacter(Vector2 Cursor, float Width);

/// <summary>A line by its first character.</summary>
public record struct TextLine(int First, float Top, float Height, float Baseline);

/// <summary>A text brought into lines. The lists may be changed until the quads are made from them.</summary>
/// <remarks>Pixels, seen from the pivot of the extents, x right and y up.</remarks>
public sealed partial class TextLayout
{
    // One of each for every quad.
    private readonly List<Glyph> glyphs = [];
    private readonly List<Color32?> colors = [];

    public string Text { get; private set; } = "";
    public TextSettings Settings { get; private set; } = new();

    /// <summary>One for each character of the string, tags included.</summary>
    public List<TextCharacter> Characters { get; } = [];
    public List<TextLine> Lines { get; } = [];

    /// <summary>Four for each visible character, in the order of the string: lower left, upper left, upper right, lower right.</summary>
    public List<Vector2> Corners { get; } = [];

    /// <summary>A character with a quad of its own.</summary>
    public bool IsVisible(int index) => Characters[index].Width != 0 && !char.IsWhiteSpace(Text[index]);

    public void Lay(string text, in TextSettings settings)
    {
        (Text, Settings) = (text, settings);
        if (settings.SmallestSize > 0 && settings.SmallestSize < settings.Size) ShrinkToFit();
        else FindLines();
        BalanceLines();
        PlaceLines();
        AddQuads();
        if (settings.AlignsInk) AlignInk();
    }

    /// <summary>Makes the quads, in canvas units. Colours from tags stay, all else takes the given one.</summary>
    public void Write(Mesh mesh, Color32 color)
    {
        Glyphs.Show(glyphs);
        var vertices = mesh.Add(Corners.Count);
        var corners = CollectionsMarshal.AsSpan(Corners);
        var toUnits = 1 / Settings.Scale;
        var toTexture = Vector2.One / Glyphs.Texture.Size;
        for (var i = 0; i < glyphs.Count; i++)
        {
            var quad = vertices.Slice(i * 4, 4);
            var places = corners.Slice(i * 4, 4);
            var from = new Vector2(glyphs[i].X, glyphs[i].Y) * toTexture;
            var to = new Vector2(glyphs[i].X + glyphs[i].Width, glyphs[i].Y + glyphs[i].Height) * toTexture;
            // Letters that somebody moved have to sit on whole pixels again, or they blur.
            var shift = Whole(places[0]) - places[0];
            for (var corner = 0; corner < 4; corner++)
                quad[corner] = new()
                {
                    Position = new((places[corner] + shift) * toUnits, 0),
                    UV = new(corner < 2 ? from.X : to.X, corner is 0 or 3 ? from.Y : to.Y),
                    Color = colors[i] ?? color,
                };
        }
    }

    private void PlaceLines()
    {
        if (Settings.CutsLines) CutLines();
        var toward = Settings.Alignment.Places().Pivot;
        var height = 0f;
        foreach (var line in Lines) height += line.Height;
        var top = height - Settings.Pivot.Y * Settings.Extents.Y + (Settings.Extents.Y - height) * toward.Y;
        for (var i = 0; i < Lines.Count; i++)
        {
            var line = Lines[i] = Lines[i] with { Top = top, Baseline = top + Lines[i].Baseline };
            top -= line.Height;
            var pen = new Vector2(StartOf(i), line.Baseline);
            for (var index = line.First; index < EndOf(i); index++)
            {
                Characters[index] = Characters[index] with { Cursor = pen };
                pen.X += Characters[index].Width;
            }
        }
    }

    private float StartOf(int line) =>
        (Settings.Extents.X - InkWidth(line)) * Settings.Alignment.Places().Pivot.X - Settings.Pivot.X * Settings.Extents.X;

    private int EndOf(int line) => line + 1 < Lines.Count ? Lines[line + 1].First : Text.Length;

    /// <summary>The width of a line without the spaces that hang over its end.</summary>
    private float InkWidth(int line)
    {
        var (width, ink) = (0f, 0f);
        for (var i = Lines[line].First; i < EndOf(line); i++)
        {
            width += Characters[i].Width;
            if (!char.IsWhiteSpace(Text[i])) ink = width;
        }
        return ink;
    }

    private void CutLines()
    {
        var room = Settings.Extents.Y;
        for (var i = 0; i < Lines.Count; i++)
        {
            room -= Lines[i].Height;
            // The lower quarter of a line is mostly air.
            if (room + Lines[i].Height / 4 >= 0) continue;
            for (var index = Lines[i].First; index < Text.Length; index++) Characters[index] = default;
            Lines.RemoveRange(i, Lines.Count - i);
            return;
        }
    }

    private void AddQuads()
    {
        glyphs.Clear();
        colors.Clear();
        Corners.Clear();
        for (var i = 0; i < Text.Length; i++)
        {
            if (!IsVisible(i)) continue;
            var sign = signs[i];
            var cursor = Characters[i].Cursor;
            // Ideographs look best all alike; letters keep their distances to a quarter of a pixel.
            var steps = Wrapping.IsIdeographic(Text[i]) ? 1 : 4;
            var place = (int)MathF.Floor(cursor.X * steps + 0.5f);
            var pixel = (int)MathF.Floor(place / (float)steps);
            var glyph = Glyphs.Get(new(sign.Letter!, sign.Size, sign.IsSlanted, place - pixel * steps));
            glyphs.Add(glyph);
            colors.Add(sign.Color);
            var min = new Vector2(pixel + glyph.Left, MathF.Floor(cursor.Y + 0.5f) + glyph.Bottom);
            var max = min + new Vector2(glyph.Width, glyph.Height);
            Corners.Add(min);
            Corners.Add(new(min.X, max.Y));
            Corners.Add(max);
            Corners.Add(new(max.X, min.Y));
        }
    }

    private void AlignInk()
    {
        if (Corners.Count == 0) return;
        var (min, max) = (Corners[0], Corners[0]);
        foreach (var corner in Corners) (min, max) = (Vector2.Min(min, corner), Vector2.Max(max, corner));
        var free = Settings.Extents - (max - min);
        var shift = Whole(free * Settings.Alignment.Places().Pivot - Settings.Pivot * Settings.Extents - min);
        foreach (ref var corner in CollectionsMarshal.AsSpan(Corners)) corner += shift;
        foreach (ref var character in CollectionsMarshal.AsSpan(Characters)) character.Cursor += shift;
        foreach (ref var line in CollectionsMarshal.AsSpan(Lines)) (line.Top, line.Baseline) = (line.Top + shift.Y, line.Baseline + shift.Y);
    }

    private static Vector2 Whole(Vector2 point) => new(MathF.Floor(point.X + 0.5f), MathF.Floor(point.Y + 0.5f));
}
