using System.Runtime.InteropServices;

namespace Zyrel.Engine;

/// <summary>Pictures come and go with every scene, ours as well as those that the graphics driver keeps in memory.</summary>
internal static partial class LargeBlocks
{
    private const int TrimThreshold = -1;
    private const int MapThreshold = -3;

    /// <summary>On Linux the system's library would keep what such blocks leave behind, and soon hold several times as much as is in use.</summary>
    public static void GiveBackAtOnce()
    {
        if (!OperatingSystem.IsLinux()) return;
        try
        {
            SetOption(MapThreshold, 128 * 1024);
            // The driver takes and frees a few megabytes of small blocks in each frame: those had better stay.
            SetOption(TrimThreshold, 8 * 1024 * 1024);
            Scenes.Started += static scene =>
            {
                // The first frame still lets go of the old scene's pictures.
                if (scene == Scenes.Active) Background.Post(GiveBackRest);
            };
        }
        catch (EntryPointNotFoundException)
        {
            // Other libraries do so by themselves.
        }
    }

    /// <summary>What a scene leaves between other blocks adds up. While the next one opens, nobody notices a few milliseconds more.</summary>
    private static void GiveBackRest() => _ = Trim(keep: 0);

    [LibraryImport("libc", EntryPoint = "mallopt")]
    private static partial int SetOption(int option, int value);

    [LibraryImport("libc", EntryPoint = "malloc_trim")]
    private static partial int Trim(nint keep);
}
