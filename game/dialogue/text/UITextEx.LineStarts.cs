namespace Zyrel;

public sealed partial class UITextEx
{
    private const string NeverFirst = "—”…⋯、。《》！（），：；？～」』】〉’・ーぁぃぅぇぉっゃゅょゎァィゥェォッャュョヮヵヶ々";
    private const string NeverLast = "“‘「『（《〈【";

    private readonly List<int> visibleCharIndexList = [];

    /// <summary>Lets no line begin with a mark: either the marks go up, or the last character above them comes down, whatever moves less.</summary>
    private void FixPunctuationOnLineStart(TextLayout layout)
    {
        visibleCharIndexList.Clear();
        for (var i = 0; i < layout.Text.Length; i++)
            if (layout.IsVisible(i)) visibleCharIndexList.Add(i);
        if (visibleCharIndexList.Count == 0) return;
        for (var line = 1; line < layout.Lines.Count; line++)
        {
            var start = layout.Lines[line].First;
            var next = line + 1 < layout.Lines.Count ? layout.Lines[line + 1].First : layout.Text.Length;
            if (start < next && layout.Text[start - 1] != '\n' && (IsMark(layout, start) || IsOpening(layout, GetSnappedRawIndex(start - 1)))) FixLineStart(layout, start, GetSnappedRawIndex(next - 1));
        }
        if (Alignment.Places().Pivot.X > 0) AlignLines(layout);
    }

    /// <summary>Lines that have won or lost characters are no longer where centred ones belong.</summary>
    private void AlignLines(TextLayout layout)
    {
        var (room, pivot) = (layout.Settings.Extents.X, layout.Settings.Pivot.X);
        for (int first = 0, next; first < visibleCharIndexList.Count; first = next)
        {
            var (start, end) = (visibleCharIndexList[first], visibleCharIndexList[first]);
            for (next = first + 1; next < visibleCharIndexList.Count; next++)
            {
                if (layout.Characters[visibleCharIndexList[next]].Cursor.Y != layout.Characters[start].Cursor.Y) break;
                end = visibleCharIndexList[next];
            }
            var place = layout.Characters[start].Cursor.X;
            var width = layout.Characters[end].Cursor.X + layout.Characters[end].Width - place;
            // Ideographs are sharp on whole pixels only.
            Move(layout, start, end, new(MathF.Round((room - width) * Alignment.Places().Pivot.X - pivot * room - place), 0));
        }
    }

    /// <param name="end">The last visible character of the line.</param>
    private void FixLineStart(TextLayout layout, int start, int end)
    {
        var (tail, above) = (FindTail(layout, start), GetSnappedRawIndex(start - 1));
        var lead = start;
        while (lead < end && IsMark(layout, lead + 1)) lead++;
        var (tailWidth, leadWidth) = (WidthOf(layout, tail, above), WidthOf(layout, start, lead));
        var place = layout.Characters[start].Cursor;
        // An opening quote belongs to what follows, so it can only come down.
        if (leadWidth >= tailWidth || IsOpening(layout, above) || IsOpening(layout, lead))
        {
            Move(layout, tail, above, place - layout.Characters[tail].Cursor);
            Move(layout, start, end, new(tailWidth, 0));
        }
        else
        {
            var last = layout.Characters[above];
            Move(layout, start, lead, last.Cursor + new Vector2(last.Width, 0) - place);
            Move(layout, lead + 1, end, new(-leadWidth, 0));
        }
    }

    /// <summary>The last ordinary character above, which the marks after it would follow, with the quote that it opens; the start itself when there is none.</summary>
    private int FindTail(TextLayout layout, int start)
    {
        for (var before = start - 1; before > 0; before--)
        {
            if (!layout.IsVisible(before) || IsMark(layout, before) && !IsOpening(layout, before)) continue;
            while (before > 1 && IsOpening(layout, before - 1)) before--;
            return before;
        }
        return start;
    }

    /// <summary>The last visible character up to here.</summary>
    private int GetSnappedRawIndex(int rawIndex)
    {
        var place = visibleCharIndexList.BinarySearch(rawIndex);
        return visibleCharIndexList[Math.Max(0, place < 0 ? ~place - 1 : place)];
    }

    private static bool IsMark(TextLayout layout, int index) => NeverFirst.Contains(layout.Text[index]);

    private static bool IsOpening(TextLayout layout, int index) => NeverLast.Contains(layout.Text[index]);

    private static float WidthOf(TextLayout layout, int from, int to)
    {
        var width = 0f;
        for (var i = from; i <= to; i++) width += layout.Characters[i].Width;
        return width;
    }

    private void Move(TextLayout layout, int from, int to, Vector2 way)
    {
        for (var i = from; i <= to; i++)
        {
            layout.Characters[i] = layout.Characters[i] with { Cursor = layout.Characters[i].Cursor + way };
            if (!layout.IsVisible(i)) continue;
            var quad = visibleCharIndexList.BinarySearch(i) * 4;
            for (var corner = quad; corner < quad + 4; corner++) layout.Corners[corner] += way;
        }
    }
}
