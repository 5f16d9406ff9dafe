namespace Zyrel.Play;

/// <summary>How much the game takes: what it throws away in each frame, and what it keeps.</summary>
internal static class Usage
{
    /// <summary>Memory moves a little by itself: caches fill, code is compiled. A hundred rooms that stay are more than three times as much.</summary>
    private const long Tolerance = 1 << 20;

    /// <summary>Some pictures may be shown for the first time meanwhile; a leak would grow with every visit.</summary>
    private const int NewTextures = 25;

    private static (long Bytes, int Textures) before;

    /// <summary>Frames in a row that allocated nothing.</summary>
    public static int CleanFrames { get; private set; }

    /// <summary>What the last frame that allocated something took.</summary>
    public static long LastGarbage { get; private set; }

    public static string Kept => $"{GC.GetTotalMemory(forceFullCollection: true) / 1024} KB and {Texture.LiveCount} textures are kept, before it was {before.Bytes / 1024} KB and {before.Textures}";

    public static bool HasGrown => Texture.LiveCount > before.Textures + NewTextures || GC.GetTotalMemory(forceFullCollection: true) > before.Bytes + Tolerance;

    /// <summary>Notes what a frame allocated.</summary>
    public static void Count(long garbage)
    {
        CleanFrames = garbage == 0 ? CleanFrames + 1 : 0;
        if (garbage > 0) LastGarbage = garbage;
    }

    /// <summary>Remembers what is kept now.</summary>
    public static void Remember() => before = (GC.GetTotalMemory(forceFullCollection: true), Texture.LiveCount);
}
