namespace Zyrel.Engine;

/// <summary>What a picture is made of: four bytes a pixel, colour already multiplied by alpha, lowest row first.</summary>
internal sealed class Pixels(int width, int height) : OwnMemory<byte>(checked(width * height * 4))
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
