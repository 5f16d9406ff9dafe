namespace Zyrel.Engine;

public sealed partial class TextLayout
{
    private const float NarrowestShare = 0.5f;
    private const float ShareStep = 0.025f;

    /// <summary>The least width in pixels at which a text needs no further line, and none of its lines ends where nobody would breathe.</summary>
    public static float MeasureBalancedWidth(string text, in TextSettings settings)
    {
        measuring.Measure(text, settings);
        return measuring.FindBalancedWidth(settings.Scale);
    }

    /// <summary>Makes centred lines about as long as each other, in languages where a last line may hold a single character.</summary>
    private void BalanceLines()
    {
        if (Settings is not { Wraps: true, Breaks: not null } || Lines.Count < 2 || Settings.Alignment.Places().Pivot.X != 0.5f) return;
        var scale = Lines[0].Height / Settings.LineSpacing / Settings.Size;
        BreakLines(FindBalancedWidth(scale), scale);
    }

    private float FindBalancedWidth(float scale)
    {
        var (count, torn, best) = (Lines.Count, CountTornLines(), Settings.Extents.X);
        for (var share = 1 - ShareStep; share >= NarrowestShare; share -= ShareStep)
        {
            var room = Settings.Extents.X * share;
            BreakLines(room, scale);
            if (Lines.Count > count) break;
            if (CountTornLines() <= torn) best = room;
        }
        return best;
    }

    private int CountTornLines()
    {
        var torn = 0;
        for (var i = 1; i < Lines.Count; i++)
        {
            var (before, after) = (Text[Lines[i].First - 1], Text[Lines[i].First]);
            if (!char.IsWhiteSpace(before) && (Settings.Breaks?.Invoke(before, after) ?? LineBreak.Wrong) < LineBreak.Good) torn++;
        }
        return torn;
    }
}
