using System.Runtime.InteropServices;
using static SDL.SDL3;

namespace Zyrel.Engine;

/// <summary>Where the graphics driver keeps what it has worked out, so that the next start is quicker.</summary>
/// <remarks>On Linux it writes there as if into memory. Where the disk has no room for that, the system ends the game without a word.</remarks>
internal static partial class DriverCache
{
    private static string Folder => Path.Combine(Path.GetDirectoryName(PictureCache.UsualFolder)!, "driver");

    /// <summary>Gives the driver a folder of the game's own, or none on a disk that is nearly full; before it wakes.</summary>
    public static void Choose()
    {
        if (!OperatingSystem.IsLinux()) return;
        if (PictureCache.HasRoom(Folder)) SDL_setenv_unsafe("MESA_SHADER_CACHE_DIR", Folder, 1);
        else SDL_setenv_unsafe("MESA_SHADER_CACHE_DISABLE", "true", 1);
    }

    /// <summary>Takes the room that the driver counts on, before somebody else fills the disk.</summary>
    public static void Secure() => PictureCache.Try(static () =>
    {
        if (!OperatingSystem.IsLinux() || !Directory.Exists(Folder)) return;
        foreach (var index in Directory.EnumerateFiles(Folder, "index", SearchOption.AllDirectories))
        {
            using var file = File.OpenHandle(index, access: FileAccess.ReadWrite, share: FileShare.ReadWrite);
            TakeRoom(file, 0, RandomAccess.GetLength(file));
        }
    });

    [LibraryImport("libc", EntryPoint = "posix_fallocate")]
    private static partial int TakeRoom(SafeHandle file, long from, long length);
}
