using System.Xml.Linq;
using SkiaSharp;
using Svg.Skia;

namespace Zyrel.Engine;

/// <summary>Words that are painted on a drawing, such as on a sign, in whatever language the player reads.</summary>
/// <remarks>
/// data-words="Sign-Hush" stands on the painted letters, or on a group of them, and names their text. Words in another
/// language take their place and colour, and are cut with the same straight scissors.
/// </remarks>
public static class Lettering
{
    private const string Mark = "data-words";

    /// <summary>In which letters are cut before they are fitted in.</summary>
    private const float Size = 100;

    /// <summary>What a sign says in the player's language; null leaves it as it was painted.</summary>
    public static Func<string, string?> Translate { get; set; } = static _ => null;

    /// <summary>What all these signs say at present, and in whose characters; empty where they are as painted.</summary>
    internal static string Read(string[] signs) => Join(signs.Select(Translate));

    /// <summary>Writes the player's words on all signs of a drawing, and tells which there are and what they say now.</summary>
    internal static (string[] Signs, string Words) Write(XElement drawing)
    {
        var signs = drawing.Descendants().Where(static element => element.Attribute(Mark) is not null).ToArray();
        var words = Array.ConvertAll(signs, static sign => Translate(sign.Attribute(Mark)!.Value));
        for (var i = 0; i < signs.Length; i++)
            if (words[i] is { } other) Write(other, signs[i]);
        return (Array.ConvertAll(signs, static sign => sign.Attribute(Mark)!.Value), Join(words));
    }

    private static string Join(IEnumerable<string?> words) =>
        string.Join(", ", words.OfType<string>()) is { Length: > 0 } all ? $"{Fonts.Language}: {all}" : "";

    private static void Write(string words, XElement sign)
    {
        var room = RoomOf(sign);
        var lines = words.Split('\n');
        // A Chinese character is as wide as it is high, which a painted T is not, and needs to be a little higher.
        room.Inflate(MathF.Max(0, room.Height - room.Width) / 2, room.Height / lines.Length / 8);

        using var cutting = new SKPathBuilder();
        for (var i = 0; i < lines.Length; i++) AddLine(cutting, lines[i], i * Size * 1.12f);
        using var letters = cutting.Detach();
        var size = letters.TightBounds;
        var scale = MathF.Min(room.Width / size.Width, room.Height / size.Height);
        letters.Transform(SKMatrix.CreateScaleTranslation(scale, scale, room.MidX - size.MidX * scale, room.MidY - size.MidY * scale));

        var painted = sign.DescendantsAndSelf().Last();
        var color = Find(painted, "fill") is { } fill and not "none" ? fill : Find(painted, "stroke");
        var space = sign.Name.Namespace;
        sign.Name = space + "g";
        sign.ReplaceNodes(new XElement(space + "path", new XAttribute("d", letters.ToSvgPathData()), new XAttribute("fill", color ?? "black"),
            // As bold as a brush makes them.
            new XAttribute("stroke", color ?? "black"), new XAttribute("stroke-width", scale * Size * 0.03f)));
    }

    /// <summary>One line, centred on the origin.</summary>
    private static void AddLine(SKPathBuilder path, string words, float height)
    {
        var font = Fonts.Get(FontRole.Sans);
        var letters = words.EnumerateRunes().Select(rune => font.Find(rune.Value, isBold: false)).ToArray();
        var pen = letters.Sum(static letter => letter.Advance) * Size / -2;
        foreach (var letter in letters)
        {
            using var face = letter.Face.At(Size);
            using var outline = face.GetGlyphPath(letter.Number);
            if (outline is not null) AddCut(path, outline, new(pen, height));
            pen += letter.Advance * Size;
        }
    }

    /// <summary>Adds an outline with all its curves cut straight.</summary>
    private static void AddCut(SKPathBuilder path, SKPath outline, SKPoint place)
    {
        using var steps = outline.CreateRawIterator();
        var points = new SKPoint[4];
        for (var step = steps.Next(points); step != SKPathVerb.Done; step = steps.Next(points))
        {
            if (step == SKPathVerb.Move) path.MoveTo(points[0] + place);
            else if (step == SKPathVerb.Close) path.Close();
            else path.LineTo(points[step switch { SKPathVerb.Line => 1, SKPathVerb.Cubic => 3, _ => 2 }] + place);
        }
    }

    /// <summary>Where the painted letters are, wherever they were moved within the sign.</summary>
    private static SKRect RoomOf(XElement sign)
    {
        var alone = new XElement(sign);
        alone.SetAttributeValue("id", Mark);
        alone.SetAttributeValue("transform", null);
        alone.SetAttributeValue("font-size", Find(sign, "font-size"));
        using var drawing = new SKSvg();
        using var picture = drawing.FromSvg(new XElement(sign.Name.Namespace + "svg", alone).ToString());
        if (!drawing.TryGetRetainedSceneNodeById(Mark, out var letters)) return default;
        var room = letters!.TransformedBounds;
        return new(room.Left, room.Top, room.Right, room.Bottom);
    }

    /// <summary>What a shape, or else the nearest group around it, says about itself.</summary>
    private static string? Find(XElement shape, string name) =>
        shape.AncestorsAndSelf().Attributes(name).FirstOrDefault()?.Value;
}
