using System.IO.Compression;
using System.Runtime.InteropServices;
using System.Security.Cryptography;

namespace Zyrel.Engine;

/// <summary>Keeps finished pictures in a folder, since painting one anew takes a hundred times as long as reading it.</summary>
public static class PictureCache
{
    private const long MostKept = 300 << 20;

    /// <summary>How much tidying leaves: less than the most, or the next picture would have it all tidied again.</summary>
    private const long KeptWhenTidied = MostKept / 4 * 3;

    /// <summary>Saves need room.</summary>
    private const long LeftFree = 400 << 20;

    private static long kept;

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

    /// <summary>Once there is too much, deletes what was not looked at for the longest time.</summary>
    public static void Tidy() => Try(() =>
    {
        var files = Directory.Exists(Folder) ? new DirectoryInfo(Folder).GetFiles() : [];
        var size = files.Sum(static file => file.Length);
        if (size > MostKept)
            foreach (var file in files.OrderBy(static file => file.LastWriteTimeUtc).TakeWhile(_ => size > KeptWhenTidied))
            {
                size -= file.Length;
                Try(file.Delete);
            }
        kept = size;
    });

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
            using var packed = new FileStream(file, FileMode.Open, FileAccess.Read, FileShare.Read | FileShare.Delete, bufferSize: 0);
            using var unpacked = new ZLibStream(packed, CompressionMode.Decompress);
            pixels = new(width, height);
            unpacked.ReadExactly(pixels.All);
            // Only who reads to the end is told whether a bit was lost.
            isWhole = unpacked.ReadByte() < 0;
            // The date tells when the picture was last of use; a new one a day is enough.
            if (DateTime.UtcNow - File.GetLastWriteTimeUtc(file) > TimeSpan.FromDays(1)) File.SetLastWriteTimeUtc(file, DateTime.UtcNow);
        });
        if (isWhole) return pixels;
        pixels?.Dispose();
        return null;
    }

    /// <summary>Keeps a picture. Most of it is flat colour, so little is left of it.</summary>
    internal static void Write(string file, Pixels pixels)
    {
        using var packed = new MemoryStream();
        using (var packing = new ZLibStream(packed, CompressionLevel.Fastest, leaveOpen: true)) packing.Write(pixels.All);
        Write(file, packed.GetBuffer().AsSpan(0, (int)packed.Length));
    }

    internal static void Write(string file, ReadOnlySpan<byte> data)
    {
        if (!HasRoom(Path.GetDirectoryName(file)!)) return;
        try
        {
            var unfinished = $"{file}.{Guid.NewGuid():N}";
            File.WriteAllBytes(unfinished, data);
            File.Move(unfinished, file, overwrite: true);
        }
        catch (Exception error) when (IsHarmless(error))
        {
            Log.Info($"PictureCache: {error.Message}");
        }
        if (Interlocked.Add(ref kept, data.Length) > MostKept) Tidy();
    }

    /// <summary>Makes a folder for what can be missed; false where the disk is too full for that.</summary>
    internal static bool HasRoom(string folder)
    {
        var free = 0L;
        Try(() => free = new DriveInfo(Directory.CreateDirectory(folder).FullName).AvailableFreeSpace);
        return free >= LeftFree;
    }

    /// <summary>A cache that fails only costs time.</summary>
    internal static void Try(Action work)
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

    private static bool IsHarmless(Exception error) => error is IOException or InvalidDataException or UnauthorizedAccessException;
}
