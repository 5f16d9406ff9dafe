using System.Globalization;
using System.Xml.Linq;
using SkiaSharp;
using Svg;
using Svg.Skia;

namespace Zyrel.Engine;

/// <summary>An SVG file, or one group of it, ready to be turned into pixels of any size.</summary>
internal sealed class Drawing
{
    private readonly string text;

    /// <summary>A picture shows what is in its own file: it may not fetch anything from the disk or the net.</summary>
    static Drawing() => SvgDocument.ResolveExternalImages = SvgDocument.ResolveExternalElements =
        SvgDocument.ResolveExternalXmlEntites = ExternalType.None;

    private Drawing(XElement root, XElement part)
    {
        var canvas = Numbers(root, "viewBox", [0, 0, Length(root, "width"), Length(root, "height")]);
        var unit = Length(root, "width") / canvas[2];
        var layer = part.AncestorsAndSelf().FirstOrDefault(element => element.Attribute("data-box") is not null);
        var box = layer is null ? canvas : Numbers(layer, "data-box", canvas);
        Size = new Vector2(box[2], box[3]) * unit;
        var pivot = Numbers(part, "data-pivot", [0.5f, 0.5f]);
        Pivot = new(pivot[0], pivot[1]);
        Spot = (new Vector2(box[0] - canvas[0], box[1] - canvas[1]) + new Vector2(box[2], box[3]) * new Vector2(pivot[0], 1 - pivot[1])) * unit;
        if (float.TryParse((string?)(layer ?? part).Attribute("data-parallax"), CultureInfo.InvariantCulture, out var parallax) && parallax > 0)
            Parallax = parallax;
        var border = Numbers(part, "data-border", [0, 0, 0, 0]);
        Border = new(border[0], border[1], border[2], border[3]);
        var slide = Numbers(part, "data-slide", [0, 0]);
        Slide = new Vector2(slide[0], slide[1]) * unit;

        // What the whole picture hides at first is shown when asked for by name.
        part.SetAttributeValue("display", null);
        DrawingParts.KeepOnly(part);
        (Signs, Words) = Lettering.Write(root);
        root.SetAttributeValue("viewBox", string.Join(' ', box.Select(number => number.ToString(CultureInfo.InvariantCulture))));
        root.SetAttributeValue("width", box[2]);
        root.SetAttributeValue("height", box[3]);
        text = root.ToString(SaveOptions.DisableFormatting);
    }

    /// <summary>Size of the part that is shown, in canvas units.</summary>
    public Vector2 Size { get; }
    public Vector2 Pivot { get; }

    /// <summary>Where the pivot lies on the whole, from its upper left corner.</summary>
    public Vector2 Spot { get; }
    public float? Parallax { get; }
    public Vector4 Border { get; }
    public Vector2 Slide { get; }

    /// <summary>The signs on it, and what they say in the player's language.</summary>
    public string[] Signs { get; }
    public string Words { get; }

    /// <summary>Where a picture's file lies, by its key: "room" or "room#wall".</summary>
    public static string FileOf(string key) => ContentFolder.PathOf($"art/{key.Split('#', '@')[0]}.svg");

    /// <summary>The group that a key names, if it names one.</summary>
    public static string? GroupOf(string key) => key.Split('@')[0].Split('#') is [_, var group] ? group : null;

    /// <summary>How many times as large as it was drawn a picture will be shown, by its key: 2 for "room@2".</summary>
    public static int EnlargementOf(string key) => key.Split('@') is [_, var times] && int.TryParse(times, out var number) ? number : 1;

    public static bool Exists(string key) =>
        File.Exists(FileOf(key)) && (GroupOf(key) is not { } group || File.ReadAllText(FileOf(key)).Contains($"id=\"{group}\""));

    /// <summary>Reads what a key names: a file, or the one group of it to show.</summary>
    public static Drawing Read(string key)
    {
        var group = GroupOf(key);
        var root = XDocument.Load(FileOf(key)).Root!;
        DrawingLimits.Check(root);
        var part = group is null ? root : root.Descendants().FirstOrDefault(element => (string?)element.Attribute("id") == group);
        if (part is null) throw new InvalidDataException($"it has no group \"{group}\"");
        // A shape that is defined in one place and used in another is as large as its definition.
        if (part.Parent is { Name.LocalName: "defs", Parent: { } layer })
        {
            part.Remove();
            layer.Add(part);
        }
        return new(root, part);
    }

    /// <summary>Paints what a key names. Where that fails, the picture stays empty.</summary>
    public static Pixels Paint(string key, int width, int height)
    {
        try
        {
            return Read(key).Paint(width, height);
        }
        catch (Exception error)
        {
            Log.Warning($"{FileOf(key)}: {error.Message}");
            return new(width, height);
        }
    }

    /// <summary>Where the finished picture is kept; null when none are.</summary>
    public string? PlaceOf(int width, int height) => PictureCache.PlaceOf(text, $"{width}x{height}");

    /// <summary>Paints it over a whole texture, lowest row first.</summary>
    public Pixels Paint(int width, int height)
    {
        if (PlaceOf(width, height) is not { } file) return Rasterise(width, height);
        if (PictureCache.Read(file, width, height) is { } known) return known;
        var pixels = Rasterise(width, height);
        PictureCache.Write(file, pixels);
        return pixels;
    }

    private unsafe Pixels Rasterise(int width, int height)
    {
        using var svg = new SKSvg();
        using var picture = svg.FromSvg(text) ?? throw new InvalidDataException("it cannot be drawn");
        var pixels = new Pixels(width, height);
        fixed (byte* data = pixels.All)
        {
            var info = new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul);
            using var surface = SKSurface.Create(info, (nint)data, width * 4);
            surface.Canvas.Scale(width / picture.CullRect.Width, height / picture.CullRect.Height);
            surface.Canvas.DrawPicture(picture);
        }
        Pixels.Flip(pixels.All, width * 4);
        return pixels;
    }

    private static float Length(XElement element, string name) =>
        float.TryParse(((string?)element.Attribute(name))?.Replace("px", ""), CultureInfo.InvariantCulture, out var length) && length > 0
            ? length : throw new InvalidDataException($"its {name} is missing");

    private static float[] Numbers(XElement element, string name, float[] usual)
    {
        if ((string?)element.Attribute(name) is not { } written) return usual;
        var parts = written.Split([' ', ','], StringSplitOptions.RemoveEmptyEntries);
        var numbers = new float[usual.Length];
        var isRight = parts.Length == usual.Length;
        for (var i = 0; isRight && i < parts.Length; i++)
            isRight = float.TryParse(parts[i], CultureInfo.InvariantCulture, out numbers[i]);
        return isRight ? numbers : throw new InvalidDataException($"{name} needs {usual.Length} numbers, not \"{written}\"");
    }
}
