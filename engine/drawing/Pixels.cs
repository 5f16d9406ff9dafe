using System.Runtime.InteropServices;

namespace Zyrel.Engine;

/// <summary>What a picture is made of: four bytes a pixel, colour already multiplied by alpha, lowest row first.</summary>
/// <remarks>
/// Pictures are large and soon sent to the graphics card. On the collected heap hundreds of megabytes of them would lie about
/// until somebody clears up, so they have memory of their own, which whoever owns them gives back.
/// </remarks>
internal sealed unsafe class Pixels : IDisposable
{
    private readonly int length;
    private byte* start;

    /// <summary>All empty, which costs nothing until something is written.</summary>
    public Pixels(int width, int height)
    {
        length = checked(width * height * 4);
        start = (byte*)NativeMemory.AllocZeroed((nuint)length);
    }

    /// <summary>Nothing once they were given back.</summary>
    public Span<byte> All => new(start, start is null ? 0 : length);

    public void Dispose()
    {
        NativeMemory.Free(start);
        start = null;
    }

    /// <summary>Turns a picture upside down: files begin with the highest row, the graphics card with the lowest.</summary>
    public static void Flip(Span<byte> pixels, int rowLength)
    {
        Span<byte> kept = new byte[rowLength];
        for (int low = 0, high = pixels.Length - rowLength; low < high; low += rowLength, high -= rowLength)
        {
            pixels.Slice(low, rowLength).CopyTo(kept);
            pixels.Slice(high, rowLength).CopyTo(pixels[low..]);
            kept.CopyTo(pixels[high..]);
        }
    }
}
