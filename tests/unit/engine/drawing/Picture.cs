namespace Zyrel.Tests;

/// <summary>The pixels of the last frame, counted from the lower left corner.</summary>
public sealed class Picture
{
    private readonly byte[] bytes = Screen.Read();

    public Color this[int x, int y]
    {
        get
        {
            var place = ((Screen.Height - 1 - y) * Screen.Width + x) * 4;
            return new(bytes[place] / 255f, bytes[place + 1] / 255f, bytes[place + 2] / 255f);
        }
    }

    /// <summary>The upright rectangle that holds all pixels unlike the background.</summary>
    public Area Drawn
    {
        get
        {
            var (min, max) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
            for (var y = 0; y < Screen.Height; y++)
                for (var x = 0; x < Screen.Width; x++)
                    if (this[x, y] != Screen.Background)
                        (min, max) = (Vector2.Min(min, new(x, y)), Vector2.Max(max, new(x + 1, y + 1)));
            return new(min, max - min);
        }
    }
}
