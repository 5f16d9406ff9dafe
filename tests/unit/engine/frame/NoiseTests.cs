namespace Zyrel.Tests;

public class NoiseTests
{
    [Fact]
    public void WindNeitherJumpsNorStandsStill()
    {
        var (least, most, last) = (1f, 0f, Noise.At(-20, 0.3f));
        for (var x = -20f; x < 20; x += 0.01f)
        {
            var value = Noise.At(x, 0.3f);
            Assert.InRange(MathF.Abs(value - last), 0, 0.03f);
            (least, most, last) = (Math.Min(least, value), Math.Max(most, value), value);
        }
        Assert.InRange(least, 0, 0.3f);
        Assert.InRange(most, 0.7f, 1);
        Assert.Equal(0.5f, Noise.At(3, 4));
        Assert.NotEqual(Noise.At(3.5f, 4.5f), Noise.At(4.5f, 3.5f));
    }
}
