using System.Text.RegularExpressions;
using System.Xml.Linq;

namespace Zyrel.Engine;

/// <summary>Takes one part out of a drawing. Painting it would take many times as long with all others still there, even unseen.</summary>
internal static partial class DrawingParts
{
    /// <summary>Moves what the part refers to into definitions, where it is not shown itself, and drops all else.</summary>
    public static void KeepOnly(XElement part)
    {
        var needed = FindNeeded(part);
        for (var place = part; place.Parent is { } parent; place = parent)
        {
            var others = parent.Elements().Where(element => element != place).ToList();
            foreach (var other in others) other.Remove();
            parent.AddFirst(new XElement(parent.Name.Namespace + "defs", others.Where(other => Prune(other, needed))));
        }
    }

    /// <summary>Everything with a name that the part, or what lies around it, leads to.</summary>
    private static HashSet<XElement> FindNeeded(XElement part)
    {
        var named = part.AncestorsAndSelf().Last().Descendants().Where(static element => element.Attribute("id") is not null)
            .ToLookup(static element => element.Attribute("id")!.Value);
        var needed = new HashSet<XElement>();
        var due = new Stack<XAttribute>(part.Ancestors().Attributes().Concat(part.DescendantsAndSelf().Attributes()));
        while (due.TryPop(out var attribute))
            foreach (Match link in Link().Matches(attribute.Value))
                foreach (var element in named[link.Groups[1].Value].Where(needed.Add))
                    foreach (var further in element.DescendantsAndSelf().Attributes()) due.Push(further);
        return needed;
    }

    /// <summary>Drops what nobody needs; false when nothing is left. Rules of style count for everybody.</summary>
    private static bool Prune(XElement element, HashSet<XElement> needed)
    {
        if (needed.Contains(element) || element.Name.LocalName == "style") return true;
        foreach (var child in element.Elements().ToList())
            if (!Prune(child, needed)) child.Remove();
        return element.HasElements;
    }

    [GeneratedRegex("#([^)\"'\\s;]+)")]
    private static partial Regex Link();
}
