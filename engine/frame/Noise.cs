namespace Zyrel.Engine;

/// <summary>Luck without jumps, for wind, waves and hands that are never quite still. The same place always has the same value.</summary>
public static class Noise
{
    /// <summary>Between 0 and 1, mostly about the middle; it changes within one unit of either coordinate.</summary>
    public static float At(float x, float y = 0)
    {
        var (left, low) = ((int)MathF.Floor(x), (int)MathF.Floor(y));
        var (right, up) = (x - left, y - low);
        var below = float.Lerp(Slope(left, low, right, up), Slope(left + 1, low, right - 1, up), Ease(right));
        var above = float.Lerp(Slope(left, low + 1, right, up - 1), Slope(left + 1, low + 1, right - 1, up - 1), Ease(right));
        return Math.Clamp(0.5f + float.Lerp(below, above, Ease(up)) / MathF.Sqrt(2), 0, 1);
    }

    /// <summary>Every crossing of the grid lies in the middle, on a slope in a direction of its own.</summary>
    private static float Slope(int column, int row, float x, float y)
    {
        var mix = (uint)column * 0x9E3779B1 ^ (uint)row * 0x85EBCA77;
        mix = (mix ^ mix >> 15) * 0x2C1B3C6D;
        mix = (mix ^ mix >> 13) * 0x297A2D39;
        var (rise, run) = MathF.SinCos((mix >> 8) / (float)(1 << 24) * MathF.Tau);
        return run * x + rise * y;
    }

    /// <summary>Leaves and arrives level, so that nobody sees the grid.</summary>
    private static float Ease(float part) => part * part * part * (part * (part * 6 - 15) + 10);
}
