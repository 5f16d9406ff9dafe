using System.IO.Compression;
using SkiaSharp;

namespace Zyrel.Tests;

public class VideoTests
{
    /// <summary>Three plain pictures, four in a second: red, green, blue.</summary>
    private static void WriteClip(string path)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        using var archive = ZipFile.Open(path, ZipArchiveMode.Create);
        archive.Comment = "4";
        foreach (var (name, color) in ((string, SKColor)[])[("2.webp", SKColors.Lime), ("1.webp", SKColors.Red), ("3.webp", SKColors.Blue)])
        {
            using var bitmap = new SKBitmap(8, 4);
            bitmap.Erase(color);
            using var stream = archive.CreateEntry(name, CompressionLevel.NoCompression).Open();
            bitmap.Encode(stream, SKEncodedImageFormat.Webp, 100);
        }
    }

    [Fact]
    public void AClipShowsItsPicturesInTheirOrderAndEnds()
    {
        var root = ContentFolder.Root;
        ContentFolder.Root = Directory.CreateTempSubdirectory().FullName;
        try
        {
            WriteClip(ContentFolder.PathOf("video/crossing.zip"));
            using var game = new TestGame();
            var canvas = game.Make("Canvas");
            var screen = canvas.Add<RawImage>();
            var player = canvas.Add<VideoPlayer>(player => player.Clip = Assets.Get<VideoClip>("crossing"));
            var ends = 0;
            player.Ended.Add(() => ends++);
            player.Play();
            var seen = new List<int>();
            for (var i = 0; i < 60; i++)
            {
                game.Run();
                if (screen.Picture?.Pixels?.All.ToArray() is not { } pixels) continue;
                var brightest = Array.IndexOf(pixels, pixels[..3].Max(), 0, 3);
                if (seen.Count == 0 || seen[^1] != brightest) seen.Add(brightest);
            }
            Assert.Equal([0, 1, 2], seen);
            Assert.Equal(1, ends);
            Assert.False(player.IsPlaying);
            Assert.Empty(game.Errors);
        }
        finally
        {
            Directory.Delete(ContentFolder.Root, true);
            ContentFolder.Root = root;
        }
    }
}
