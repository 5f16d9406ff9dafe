namespace Zyrel.Tests;

public class CurveTests
{
    [Theory]
    [InlineData("linear", 0.25f, 0.25f)]
    [InlineData("smooth", 0.25f, 0.15625f)]
    [InlineData("cubicOut", 0.5f, 0.875f)]
    [InlineData("sineInOut", 0.25f, 0.1464f)]
    [InlineData("expoIn", 0.9f, 0.5f)]
    [InlineData("overshootOut", 0.6f, 1.0994f)]
    [InlineData("0 2 0, 1 4 0, 3 0 0", 1, 4)]
    [InlineData("0 2 0, 1 4 0, 3 0 0", 2, 2)]
    [InlineData("0 2 0, 1 4 0, 3 0 0", -1, 2)]
    [InlineData("0 2 0, 1 4 0, 3 0 0", 9, 0)]
    public void EasesAndKeysGiveTheirValues(string written, float time, float value) =>
        Assert.Equal(value, Curve.Parse(written)!.At(time), 0.002f);

    [Fact]
    public void EveryEaseLeadsFromNothingToAll()
    {
        foreach (var name in Eases.Names.Except(["instant", "hold", "shake"]))
        {
            Assert.Equal(0, Eases.Find(name)!.At(0), 0.002f);
            Assert.Equal(1, Eases.Find(name)!.At(1));
        }
    }

    [Theory]
    [InlineData("cubic")]
    [InlineData("0 1")]
    [InlineData("1 0 0, 0 1 0")]
    public void NonsenseIsNoCurve(string written) => Assert.Null(Curve.Parse(written));
}
