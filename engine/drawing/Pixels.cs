namespace Zyrel.Engine;

internal static class Pixels
{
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
