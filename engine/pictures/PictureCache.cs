using System.Runtime.InteropServices;
using System.Security.Cryptography;

namespace Zyrel.Engine;

/// <summary>Keeps finished pictures in a folder, since painting one anew takes a hundred times as long as reading it.</summary>
public static class PictureCache
{
    private static readonly TimeSpan longestUnused = TimeSpan.FromDays(60);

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
            var cache = Environment.GetEnvironmentVariable("XDG_CACHE_HOME") is { Length: > 0 } chosen ? chosen : Path.Combine(home, ".cache");
            return Path.Combine(cache, "zyrel", "pictures");
        }
    }

    /// <summary>Deletes what nobody has looked at for a long time, such as pictures that have changed since.</summary>
    public static void Tidy()
    {
        if (!Directory.Exists(Folder)) return;
        foreach (var file in Directory.EnumerateFiles(Folder))
            if (DateTime.UtcNow - File.GetLastWriteTimeUtc(file) > longestUnused) Try(() => File.Delete(file));
    }

    /// <summary>Where a picture is kept, by what it is made from; null when none are.</summary>
    internal static string? PlaceOf(string source, string kind)
    {
        if (Folder is null) return null;
        var name = Convert.ToHexStringLower(SHA256.HashData(MemoryMarshal.AsBytes(source.AsSpan()))[..16]);
        return PathOf($"{name}-{kind}");
    }

    internal static string PathOf(string name) => Path.Combine(Folder ?? "", name);

    /// <summary>A picture as it was kept; null when it is not there, or spoilt.</summary>
    internal static Pixels? Read(string file, int width, int height)
    {
        Pixels? pixels = null;
        var isWhole = false;
        if (File.Exists(file)) Try(() =>
        {
            using var kept = new FileStream(file, FileMode.Open, FileAccess.Read, FileShare.Read | FileShare.Delete, bufferSize: 0);
            if (kept.Length != width * height * 4L) return;
            pixels = new(width, height);
            kept.ReadExactly(pixels.All);
            // A power cut may leave a file of the right size with nothing in it.
            isWhole = pixels.All.ContainsAnyExcept((byte)0);
            // The date tells when the picture was last of use; a new one a day is enough.
            if (DateTime.UtcNow - File.GetLastWriteTimeUtc(file) > TimeSpan.FromDays(1)) File.SetLastWriteTimeUtc(file, DateTime.UtcNow);
        });
        if (isWhole) return pixels;
        pixels?.Dispose();
        return null;
    }

    internal static void Write(string file, ReadOnlySpan<byte> data)
    {
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            var unfinished = $"{file}.{Guid.NewGuid():N}";
            File.WriteAllBytes(unfinished, data);
            File.Move(unfinished, file, overwrite: true);
        }
        catch (Exception error) when (IsHarmless(error))
        {
            Log.Info($"PictureCache: {error.Message}");
        }
    }

    /// <summary>A cache that fails only costs time.</summary>
    private static void Try(Action work)
    {
        try
        {
            work();
        }
        catch (Exception error) when (IsHarmless(error))
        {
            Log.Info($"PictureCache: {error.Message}");
        }
    }

    private static bool IsHarmless(Exception error) => error is IOException or UnauthorizedAccessException;
}
