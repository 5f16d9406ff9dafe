using System.Globalization;
using System.Xml;
using System.Xml.Linq;

namespace Zyrel.Engine;

/// <summary>One part cut for a figure: where it lies around its pivot, and where on the drawing it is found.</summary>
public sealed record FigurePart(Area Place, Area Picture);

/// <summary>Finds the parts on a figure's drawing, which all lie side by side and so share one texture.</summary>
/// <remarks>Each is a group with a name, drawn around its pivot; its transform puts it on the sheet, data-box says how much room it takes there.</remarks>
internal static class FigureSheet
{
    public static Dictionary<string, FigurePart> Read(string file)
    {
        var parts = new Dictionary<string, FigurePart>();
        try
        {
            var drawing = XDocument.Load(ContentFolder.PathOf(file)).Root!;
            var whole = Numbers(drawing, "viewBox");
            foreach (var group in drawing.Elements())
                if ((string?)group.Attribute("id") is { } name && group.Attribute("data-box") is not null)
                    parts[name] = Find(Numbers(group, "data-box"), Numbers(group, "transform"), whole[2], whole[3]);
        }
        catch (Exception error) when (error is IOException or XmlException or FormatException or IndexOutOfRangeException)
        {
            Log.Error($"{file}: {error.Message}");
        }
        return parts;
    }

    private static FigurePart Find(float[] box, float[] pivot, float width, float height)
    {
        var size = new Vector2(box[2], box[3]);
        return new(
            new(new Vector2(box[0] - pivot[0], pivot[1] - box[1] - box[3]), size),
            new(new Vector2(box[0] / width, 1 - (box[1] + box[3]) / height), size / new Vector2(width, height)));
    }

    /// <summary>The numbers of an attribute such as "translate(170 272)".</summary>
    private static float[] Numbers(XElement element, string name) =>
        [.. ((string?)element.Attribute(name) ?? "").Split([' ', ',', '(', ')'], StringSplitOptions.RemoveEmptyEntries)
            .Where(word => !char.IsLetter(word[0])).Select(word => float.Parse(word, CultureInfo.InvariantCulture))];
}
