using System.Globalization;
using System.IO.Compression;
using SkiaSharp;

namespace Zyrel.Engine;

/// <summary>Moving pictures of the content folder: "crossing" is video/crossing.zip, which holds one WebP picture for each moment, in the order of their names.</summary>
/// <remarks>The comment of the archive may say how many are shown in a second; usually there are 12.</remarks>
public sealed class VideoClip(string key) : Asset(key)
{
    private const float UsualRate = 12;

    private byte[][] stills = [];

    /// <summary>How many pictures there are; 0 until the clip is loaded.</summary>
    public int Length => stills.Length;

    /// <summary>Pictures a second.</summary>
    public float Rate { get; private set; } = UsualRate;
    public float Seconds => Length / Rate;

    protected override string Folder => "video";

    /// <summary>Unpacks one picture; any thread. Null when it cannot be read.</summary>
    internal Still? Read(int index)
    {
        using var bitmap = SKBitmap.Decode(stills[index], new SKImageInfo { ColorType = SKColorType.Rgba8888, AlphaType = SKAlphaType.Premul }
            .WithSize(SKBitmap.DecodeBounds(stills[index]).Size));
        if (bitmap is null) return null;
        var pixels = bitmap.GetPixelSpan().ToArray();
        Pixels.Flip(pixels, bitmap.Width * 4);
        return new(bitmap.Width, bitmap.Height, pixels);
    }

    protected override void Load()
    {
        try
        {
            using var archive = ZipFile.OpenRead(ContentFolder.PathOf(Place + ".zip"));
            if (float.TryParse(archive.Comment, CultureInfo.InvariantCulture, out var rate) && rate > 0) Rate = rate;
            stills = [.. archive.Entries.Where(entry => entry.Length > 0).OrderBy(entry => entry.FullName, StringComparer.Ordinal).Select(ReadAll)];
        }
        catch (Exception error) when (error is IOException or InvalidDataException)
        {
            Log.Error($"Video \"{Key}\": {error.Message}");
        }
    }

    protected override void Unload() => stills = [];

    private static byte[] ReadAll(ZipArchiveEntry entry)
    {
        using var stream = entry.Open();
        var data = new byte[entry.Length];
        stream.ReadExactly(data);
        return data;
    }

    /// <summary>One picture as the graphics card takes it.</summary>
    internal sealed record Still(int Width, int Height, byte[] Pixels);
}
