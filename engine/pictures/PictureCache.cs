using System.Runtime.InteropServices;
using System.Security.Cryptography;

namespace Zyrel.Engine;

/// <summary>Keeps finished pictures in a folder, since painting one anew takes a hundred times as long as reading it.</summary>
public static class PictureCache
{
    /// <summary>Where they are kept; null to paint them all anew.</summary>
    public static string? Folder { get; set; }

    /// <summary>The place that the player's system has for what can be made again at any time.</summary>
    public static string UsualFolder
    {
        get
        {
            var local = Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify);
            if (!OperatingSystem.IsLinux()) return Path.Combine(local, "zyrel", "pictures");
            var home = Environment.GetFolderPath(Environment.SpecialFolder.UserProfile);
            return Path.Combine(Environment.GetEnvironmentVariable("XDG_CACHE_HOME") ?? Path.Combine(home, ".cache"), "zyrel", "pictures");
        }
    }

    /// <summary>The pixels of a picture, kept under what it is made from and its size.</summary>
    internal static byte[] Get(string source, int width, int height, Func<byte[]> make)
    {
        if (Folder is null) return make();
        var name = Convert.ToHexStringLower(SHA256.HashData(MemoryMarshal.AsBytes(source.AsSpan()))[..16]);
        var file = Path.Combine(Folder, $"{name}-{width}x{height}");
        if (Read(file) is { } known && known.Length == width * height * 4) return known;
        var pixels = make();
        Write(file, pixels);
        return pixels;
    }

    private static byte[]? Read(string file)
    {
        try
        {
            return File.Exists(file) ? File.ReadAllBytes(file) : null;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return null;
        }
    }

    private static void Write(string file, byte[] pixels)
    {
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            var unfinished = $"{file}.{Guid.NewGuid():N}";
            File.WriteAllBytes(unfinished, pixels);
            File.Move(unfinished, file, overwrite: true);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Info($"PictureCache: {error.Message}");
        }
    }
}
