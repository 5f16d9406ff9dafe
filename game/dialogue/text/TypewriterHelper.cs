using System.Text.RegularExpressions;

namespace Zyrel;

/// <summary>Counts the letters of a text that is typed, and steps over the tags between them.</summary>
public sealed partial class TypewriterHelper
{
    private readonly List<(int Start, int End)> textIndexRangeList = [];
    private int visibleLength;
    private int shownVisible;

    public string RawText { get; private set; } = "";
    public int RawLength => RawText.Length;

    /// <summary>How much of the raw text has been typed, tags included.</summary>
    public int ShownRawCount { get; private set; }

    /// <summary>Letters outside of tags.</summary>
    public int TextLength { get; private set; }
    public int ShownTextCount { get; private set; }

    /// <summary>The part of the letters that can be seen, spaces left out, so that a pause never cuts a letter in two.</summary>
    public float Progress => visibleLength == 0 ? 1 : (float)shownVisible / visibleLength;

    public void InitText(string rawText, bool isRichText)
    {
        RawText = rawText;
        ShownRawCount = ShownTextCount = shownVisible = 0;
        textIndexRangeList.Clear();
        var start = 0;
        if (isRichText)
            foreach (var tag in RichTextTagRegex.EnumerateMatches(rawText))
            {
                if (tag.Index > start) textIndexRangeList.Add((start, tag.Index));
                start = tag.Index + tag.Length;
            }
        if (start < rawText.Length) textIndexRangeList.Add((start, rawText.Length));
        TextLength = textIndexRangeList.Sum(range => range.End - range.Start);
        visibleLength = textIndexRangeList.Sum(range => CountVisible(range.Start, range.End));
    }

    /// <summary>Types one letter more; at the end of a stretch it only moves past the tags that follow.</summary>
    public void StepTextCount()
    {
        if (textIndexRangeList.Count == 0) return;
        ShownTextCount = Math.Min(ShownTextCount + 1, TextLength);
        var from = Math.Max(ShownRawCount, textIndexRangeList[0].Start);
        for (var i = 0; i < textIndexRangeList.Count; i++)
        {
            var (start, end) = textIndexRangeList[i];
            if (from > end) continue;
            if (from >= start && from < end)
            {
                if (!char.IsWhiteSpace(RawText[from])) shownVisible++;
                ShownRawCount = from + 1;
            }
            else ShownRawCount = from < start ? start : i + 1 < textIndexRangeList.Count ? textIndexRangeList[i + 1].Start : RawLength;
            return;
        }
    }

    [GeneratedRegex("<b>|</b>|<i>|</i>|<size=.*?>|</size>|<color=.*?>|</color>|<material=.*?>|</material>")]
    private static partial Regex RichTextTagRegex { get; }

    private int CountVisible(int start, int end)
    {
        var count = 0;
        for (var i = start; i < end; i++)
            if (!char.IsWhiteSpace(RawText[i])) count++;
        return count;
    }
}
