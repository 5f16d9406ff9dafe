using System.Globalization;
using System.Runtime.InteropServices;
using System.Text;

namespace Zyrel.Engine;

public sealed partial class TextLayout
{
    // An ideograph reaches from 0.12 below the base line to 0.88 above it; its middle is the line's middle.
    private const float MiddleOfLetters = 0.38f;
    private const float LargestSize = 500;
    private const int SpacesInTab = 4;

    // As wide as an ideograph among ideographs, narrow in Latin text.
    private const string MarksOfTwoWidths = "·•…‘’“”";

    // Their right half is empty, which tears a hole before another mark: 」。
    private const string Closings = "”’」』）";
    private const string Marks = "，、。；：？！" + Closings;
    private static readonly TextLayout measuring = new();

    private readonly Markup markup = new();
    private readonly List<Sign> signs = [];

    /// <summary>How one character of the string is drawn.</summary>
    private readonly record struct Sign(Letter? Letter, float Size, bool IsSlanted = false, Color32? Color = null);

    /// <summary>The width in pixels that a text takes without wrapping; on the main thread, as all measuring.</summary>
    public static float MeasureWidth(string? text, in TextSettings settings) =>
        string.IsNullOrEmpty(text) ? 0 : measuring.Measure(text, settings with { Wraps = false }).X;

    /// <summary>The height in pixels that a text takes within the width of the extents.</summary>
    public static float MeasureHeight(string? text, in TextSettings settings) =>
        text is null ? 0 : measuring.Measure(text, settings).Y;

    private Vector2 Measure(string text, in TextSettings settings)
    {
        (Text, Settings) = (text, settings);
        return FindLines();
    }

    private void ShrinkToFit()
    {
        if (Fits(Settings.Size)) return;
        var (small, large) = (Settings.SmallestSize, Settings.Size);
        while (large - small > 0.5f)
        {
            var middle = (small + large) / 2;
            if (Fits(middle)) small = middle;
            else large = middle;
        }
        Fits(small);
    }

    private bool Fits(float size)
    {
        var taken = FindLines(size / Settings.Size);
        return taken.Y <= Settings.Extents.Y && (Settings.Wraps || taken.X <= Settings.Extents.X);
    }

    /// <summary>Brings the text into lines and tells how much room they take.</summary>
    private Vector2 FindLines(float shrinking = 1)
    {
        ReadCharacters(Settings.Scale * shrinking);
        return BreakLines(Settings.Wraps ? Settings.Extents.X : float.PositiveInfinity, Settings.Scale * shrinking);
    }

    /// <summary>Ends lines at the best places, and at the second best where that saves a line and reads as well.</summary>
    private Vector2 BreakLines(float room, float scale)
    {
        var taken = BreakLines(room, scale, LineBreak.Best);
        if (Settings.Breaks is null || Lines.Count < 3) return taken;
        var (count, regret) = (Lines.Count, Regret());
        var closer = BreakLines(room, scale, LineBreak.Better);
        return Lines.Count < count && Regret() <= regret ? closer : BreakLines(room, scale, LineBreak.Best);
    }

    private Vector2 BreakLines(float room, float scale, LineBreak best)
    {
        Lines.Clear();
        var characters = CollectionsMarshal.AsSpan(Characters);
        var taken = Vector2.Zero;
        for (var start = 0; ;)
        {
            var end = Wrapping.EndOfLine(Text, characters, start, room, Settings.Breaks, best);
            var (width, size) = (0f, 0f);
            for (var i = start; i < end; i++) (width, size) = (width + characters[i].Width, Math.Max(size, signs[i].Size));
            if (size == 0) size = Settings.Size * scale;
            var height = size * Settings.LineSpacing;
            Lines.Add(new(start, 0, height, Baseline: -height / 2 - MiddleOfLetters * size));
            taken = new(Math.Max(taken.X, width), taken.Y + height);
            // A text that ends with a line break has one more line, for what is to come.
            if (end == Text.Length && (end == start || Text[end - 1] != '\n')) return taken;
            start = end;
        }
    }

    /// <summary>Finds every character's letter, size and width.</summary>
    private void ReadCharacters(float scale)
    {
        Characters.Clear();
        signs.Clear();
        markup.Clear();
        var isLatin = !Text.AsSpan().ContainsAnyInRange('\u2E80', '\uFFEF');
        for (var i = 0; i < Text.Length;)
        {
            if (Settings.IsRich && Text[i] == '<' && markup.Read(Text, i) is > 0 and var length)
            {
                AddSilent(length);
                i += length;
                continue;
            }
            var size = Math.Clamp((markup.Size ?? Settings.Size) * scale, 1, LargestSize);
            Rune.DecodeFromUtf16(Text.AsSpan(i), out var rune, out var units);
            if (rune.Value == '\t')
            {
                var space = Settings.Font.Find(' ', isBold: false);
                Add(new(space, size), space.Advance * size * SpacesInTab);
            }
            else if (Rune.IsControl(rune) || Rune.GetUnicodeCategory(rune) == UnicodeCategory.Format) AddSilent(1);
            else
            {
                var isBold = Settings.IsBold || markup.IsBold;
                var isLatinMark = MarksOfTwoWidths.Contains(Text[i]) && (isLatin || IsWithinLatinWord(i));
                var letter = isLatinMark ? Settings.Font.FindLatinMark(rune.Value, isBold) : Settings.Font.Find(rune.Value, isBold);
                var isHalf = !isLatinMark && Closings.Contains(Text[i]) && i + 1 < Text.Length && Marks.Contains(Text[i + 1]);
                Add(new(letter, size, markup.IsSlanted, markup.Color), letter.Advance * size * (isHalf ? 0.5f : 1));
            }
            AddSilent(units - 1);
            i += units;
        }

        void Add(Sign sign, float width)
        {
            signs.Add(sign);
            Characters.Add(new(default, width));
        }

        void AddSilent(int count)
        {
            while (count-- > 0) Add(default, 0);
        }
    }

    private bool IsWithinLatinWord(int index) =>
        index > 0 && index + 1 < Text.Length && IsLatin(Text[index - 1]) && IsLatin(Text[index + 1]);

    private static bool IsLatin(char letter) => char.IsLetter(letter) && !Wrapping.IsIdeographic(letter);
}
