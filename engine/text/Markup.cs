using System.Globalization;

namespace Zyrel.Engine;

/// <summary>Reads the tags in a text and knows what they ask of the characters that follow.</summary>
/// <remarks>b, i, size=30, color=#e70b46 or color=red, material=any. All else in angle brackets is text.</remarks>
internal sealed class Markup
{
    private readonly List<float?> sizes = [];
    private readonly List<Color?> colors = [];
    private int bold;
    private int italic;

    public bool IsBold => bold > 0;
    public bool IsSlanted => italic > 0;
    public float? Size => sizes.Count > 0 ? sizes[^1] : null;
    public Color? Color => colors.Count > 0 ? colors[^1] : null;

    public void Clear()
    {
        bold = italic = 0;
        sizes.Clear();
        colors.Clear();
    }

    /// <summary>Follows the tag that begins here and tells its length; 0 when there is none.</summary>
    public int Read(string text, int start)
    {
        var rest = text.AsSpan(start);
        var end = rest.IndexOfAny('>', '\n');
        if (end < 2 || rest[end] != '>') return 0;
        var tag = rest[1..end];
        var equals = tag.IndexOf('=');
        if (!(equals < 0 ? Follow(tag) : Follow(tag[..equals], tag[(equals + 1)..].Trim('"')))) return 0;
        return end + 1;
    }

    private bool Follow(ReadOnlySpan<char> tag)
    {
        switch (tag)
        {
            case "b": bold++; return true;
            case "i": italic++; return true;
            case "/b": bold = Math.Max(bold - 1, 0); return true;
            case "/i": italic = Math.Max(italic - 1, 0); return true;
            case "/size": Drop(sizes); return true;
            case "/color": Drop(colors); return true;
            default: return tag is "/material";
        }
    }

    // What cannot be read changes nothing, but must be there for its closing tag.
    private bool Follow(ReadOnlySpan<char> name, ReadOnlySpan<char> value)
    {
        switch (name)
        {
            case "size": sizes.Add(float.TryParse(value, CultureInfo.InvariantCulture, out var size) && size > 0 ? size : Size); return true;
            case "color": colors.Add(ReadColor(value.ToString()) ?? Color); return true;
            default: return name is "material";
        }
    }

    private static Color? ReadColor(string text)
    {
        if (Engine.Color.Parse(text) is { } color) return color;
        var named = System.Drawing.Color.FromName(text);
        return named.IsKnownColor ? new(named.R / 255f, named.G / 255f, named.B / 255f) : null;
    }

    private static void Drop<T>(List<T> list)
    {
        if (list.Count > 0) list.RemoveAt(list.Count - 1);
    }
}
