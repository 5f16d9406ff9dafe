namespace Zyrel.Tests;

public class HexagonTests
{
    [Fact]
    public void APictureInAHexagonKeepsItsShapeAndFillsIt()
    {
        using var screen = new TestScreen();
        var card = screen.Box("card", 0, 0);
        card.Rect!.Size = new(120, 140);
        var image = card.Add<Image>(static image => image.Sprite = Assets.Get<Sprite>("events/post"));
        card.Add<HexagonPicture>();
        image.Sprite!.Finish();
        var corners = image.Mesh.Vertices.ToArray();
        Assert.Equal(6, corners.Select(static corner => corner.Position).Distinct().Count());
        // 120 x 84 grows to 200 x 140, of which the middle 120 are seen.
        Assert.Equal((0.2f, 0.8f), (corners.Min(static corner => corner.UV.X), corners.Max(static corner => corner.UV.X)), Near);
        Assert.Equal((0f, 1f), (corners.Min(static corner => corner.UV.Y), corners.Max(static corner => corner.UV.Y)), Near);

        static bool Near((float, float) one, (float, float) other) => MathF.Abs(one.Item1 - other.Item1) + MathF.Abs(one.Item2 - other.Item2) < 0.001f;
    }
}
