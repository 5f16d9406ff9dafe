namespace Zyrel.Engine;

public sealed partial class TextLayout
{
    private const float NarrowestShare = 0.5f;
    private const float ShareStep = 0.025f;

    /// <summary>A last line with fewer characters looks forgotten.</summary>
    private const float LeastAtEnd = 3;

    /// <summary>The least width in pixels at which a text needs no further line, and none of its lines ends where nobody would breathe.</summary>
    public static float MeasureBalancedWidth(string text, in TextSettings settings)
    {
        measuring.Measure(text, settings);
        return measuring.FindBalancedWidth(settings.Scale);
    }

    /// <summary>Makes lines about as long as each other: centred ones of languages without spaces, and all whose last word would stand alone.</summary>
    private void BalanceLines()
    {
        if (!Settings.Wraps || Lines.Count < 2) return;
        var isCentred = Settings.Breaks is not null && Settings.Alignment.Places().Pivot.X == 0.5f;
        if (!isCentred && !IsLastWordAlone()) return;
        var scale = Lines[0].Height / Settings.LineSpacing / Settings.Size;
        BreakLines(FindBalancedWidth(scale), scale);
        // "Good Evening," and "Fuse" read better than "Good" and "Evening, Fuse".
        if (!isCentred && IsFirstWordAlone()) BreakLines(Settings.Extents.X, scale);
    }

    private bool IsFirstWordAlone() => Settings.Breaks is null && !Text.AsSpan(0, Lines[1].First).Trim().Contains(' ');

    private bool IsLastWordAlone()
    {
        var first = Lines[^1].First;
        if (Text[first - 1] == '\n') return false;
        return Settings.Breaks is null
            ? Text[first - 1] == ' ' && !Text.AsSpan(first).Trim().Contains(' ')
            : InkWidth(Lines.Count - 1) < LeastAtEnd * Lines[^1].Height / Settings.LineSpacing;
    }

    private float FindBalancedWidth(float scale)
    {
        var (count, least, best) = (Lines.Count, Regret(), Settings.Extents.X);
        for (var share = 1 - ShareStep; share >= NarrowestShare; share -= ShareStep)
        {
            var room = Settings.Extents.X * share;
            BreakLines(room, scale);
            if (Lines.Count > count) break;
            if (Regret() is var regret && regret <= least) (least, best) = (regret, room);
        }
        return best;
    }

    /// <summary>How much better all lines could end.</summary>
    private int Regret()
    {
        var regret = 0;
        for (var i = 1; i < Lines.Count; i++)
        {
            var first = Lines[i].First;
            if (char.IsWhiteSpace(Text[first - 1])) continue;
            var earlier = first > 1 ? Text[first - 2] : '\0';
            regret += LineBreak.Best - (Settings.Breaks?.Invoke(earlier, Text[first - 1], Text[first]) ?? LineBreak.Wrong);
        }
        return regret;
    }
}
