/*
 * Walks the drawing as its references unfold, following each "use" to its target and counting that
 * target anew every time, and throws InvalidDataException once a limit is passed.
 */
using System.Xml.Linq;

namespace Zyrel.Engine;

/// <summary>Refuses drawings that would never be finished: groups that use each other again and again, or lie in each other without end.</summary>
internal sealed class DrawingLimits(XElement root)
{
    private const int Deepest = 1000;
    private const int MostShapes = 1_000_000;

    private Dictionary<string, XElement>? named;
    private int shapes;

    public static void Check(XElement root) => new DrawingLimits(root).Count(root, 0);

    private void Count(XElement shape, int depth)
    {
        // A small group that uses itself ends here, at depth 1001; a stack overflow could not be
        // caught.
        if (depth > Deepest) throw new InvalidDataException("its groups lie too deep in each other");
        if (++shapes > MostShapes) throw new InvalidDataException("its groups use each other too often");
        foreach (var part in shape.Elements()) Count(part, depth + 1);
        if (shape.Name.LocalName == "use" && FindUsed(shape) is { } used) Count(used, depth + 1);
    }

    private XElement? FindUsed(XElement use)
    {
        // Built at the first "use" only. Of shapes that share an id the first counts, since
        // ToDictionary would throw on a repeat.
        named ??= root.Descendants().Where(static shape => shape.Attribute("id") is not null).DistinctBy(static shape => shape.Attribute("id")!.Value)
            .ToDictionary(static shape => shape.Attribute("id")!.Value);
        var link = use.Attributes().FirstOrDefault(static attribute => attribute.Name.LocalName == "href");
        return named.GetValueOrDefault(link?.Value.TrimStart('#') ?? "");
    }
}
