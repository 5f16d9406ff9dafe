using System.Xml.Linq;
using SkiaSharp;
using Svg.Skia;

namespace Zyrel.Engine;

/// <summary>Cuts the drawing of a figure into its parts and lays them side by side on one texture.</summary>
/// <remarks>
/// Each named group is a part, drawn around its pivot at 0,0. A transform on the group only spreads the parts out
/// on the artist's sheet and is left away here.
/// </remarks>
internal static class FigureSheet
{
    private const int Gap = 2;
    private const int Width = 1024;

    /// <summary>How far a part may reach from its pivot.</summary>
    private const int Reach = 360;
    private static readonly XNamespace svg = "http://www.w3.org/2000/svg";

    public static (Texture?, Dictionary<string, FigurePart>) Load(string key)
    {
        var cuts = new List<(string Name, SKBitmap Picture, SKRectI Box)>();
        try
        {
            var drawing = XDocument.Load(ContentFolder.PathOf($"art/figures/{key}.svg")).Root!;
            var shared = drawing.Elements(svg + "defs").ToList();
            foreach (var group in drawing.Elements(svg + "g"))
                if ((string?)group.Attribute("id") is { } name) cuts.Add(Cut(name, group, shared));
        }
        catch (Exception error) when (error is IOException or System.Xml.XmlException)
        {
            Log.Error($"Figure \"{key}\": {error.Message}");
        }
        var packed = Pack(cuts);
        foreach (var cut in cuts) cut.Picture.Dispose();
        return packed;
    }

    private static (string, SKBitmap, SKRectI) Cut(string name, XElement group, List<XElement> shared)
    {
        const int Size = 2 * Reach;
        var alone = new XElement(group);
        alone.SetAttributeValue("transform", null);
        var page = new XElement(svg + "svg", new XAttribute("viewBox", $"{-Reach} {-Reach} {Size} {Size}"),
            new XAttribute("width", Size), new XAttribute("height", Size), shared, alone);

        var picture = new SKBitmap(Size, Size, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var source = new SKSvg();
        using var canvas = new SKCanvas(picture);
        canvas.Clear();
        canvas.DrawPicture(source.FromSvg(page.ToString()));
        canvas.Flush();
        return (name, picture, Painted(picture));
    }

    /// <summary>The smallest box around everything that is not clear.</summary>
    private static SKRectI Painted(SKBitmap picture)
    {
        var pixels = picture.GetPixelSpan();
        var box = new SKRectI(picture.Width, picture.Height, 0, 0);
        for (var y = 0; y < picture.Height; y++)
            for (var x = 0; x < picture.Width; x++)
                if (pixels[(y * picture.Width + x) * 4 + 3] > 1)
                    box = new(Math.Min(box.Left, x), Math.Min(box.Top, y), Math.Max(box.Right, x + 1), y + 1);
        return box.Left < box.Right ? box : SKRectI.Empty;
    }

    /// <summary>Puts the tallest first, in rows.</summary>
    private static (Texture?, Dictionary<string, FigurePart>) Pack(List<(string Name, SKBitmap Picture, SKRectI Box)> cuts)
    {
        cuts.Sort(static (a, b) => b.Box.Height.CompareTo(a.Box.Height));
        var spots = new List<SKPointI>();
        var (x, y, row) = (Gap, Gap, 0);
        foreach (var (_, _, box) in cuts)
        {
            if (x + box.Width + Gap > Width) (x, y, row) = (Gap, y + row + Gap, 0);
            spots.Add(new(x, y));
            x += box.Width + Gap;
            row = Math.Max(row, box.Height);
        }

        var height = y + row + Gap;
        var pixels = new byte[Width * height * 4];
        var parts = new Dictionary<string, FigurePart>();
        for (var i = 0; i < cuts.Count; i++)
        {
            var (name, picture, box) = cuts[i];
            var spot = spots[i];
            for (var line = 0; line < box.Height; line++)
                picture.GetPixelSpan().Slice(((box.Top + line) * picture.Width + box.Left) * 4, box.Width * 4)
                    .CopyTo(pixels.AsSpan(((height - 1 - spot.Y - line) * Width + spot.X) * 4));
            parts[name] = new(
                new(box.Left - Reach, Reach - box.Bottom, box.Width, box.Height),
                new((float)spot.X / Width, 1 - (float)(spot.Y + box.Height) / height,
                    (float)box.Width / Width, (float)box.Height / height));
        }
        return (cuts.Count == 0 ? null : new Texture(Width, height, pixels), parts);
    }
}
