namespace Zyrel.Engine;

public sealed partial class Sprite
{
    /// <summary>Finds out all about the picture; the pixels themselves wait on the disk until somebody sees them.</summary>
    private static (PictureSlip Slip, Texture Texture) Paint(string key, float detail)
    {
        detail *= Drawing.EnlargementOf(key);
        var place = PictureSlip.PlaceOf(key, detail);
        if (place is not null && PictureSlip.Read(place) is { } kept) return (kept, Late(key, kept));

        var drawing = Drawing.Read(key);
        var (width, height) = ((int)MathF.Ceiling(drawing.Size.X * detail - 0.01f), (int)MathF.Ceiling(drawing.Size.Y * detail - 0.01f));
        var pixels = drawing.Paint(width, height);
        var cover = new Cover(width, height, pixels.All);
        var slip = new PictureSlip
        {
            size = drawing.Size, pivot = drawing.Pivot, border = drawing.Border, spot = drawing.Spot, parallax = drawing.Parallax ?? 0, slide = drawing.Slide,
            width = width, height = height, picture = Path.GetFileName(drawing.PlaceOf(width, height)) ?? "", Cover = cover,
            signs = drawing.Signs, words = drawing.Words,
        };
        // A folder that takes no files only costs time.
        if (place is null || !File.Exists(drawing.PlaceOf(width, height))) return (slip, new(width, height, pixels) { Cover = cover });
        pixels.Dispose();
        PictureCache.Write(place, Records.WriteSealed(slip));
        return (slip, Late(key, slip));
    }

    /// <summary>Painted again for players who have emptied that folder meanwhile.</summary>
    private static Texture Late(string key, PictureSlip slip) =>
        new(slip.width, slip.height, () => PictureCache.Read(PictureCache.PathOf(slip.picture), slip.width, slip.height) ?? Drawing.Paint(key, slip.width, slip.height))
        { Cover = slip.Cover };
}
