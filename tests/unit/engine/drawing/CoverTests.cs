namespace Zyrel.Tests;

public class CoverTests
{
    private const int Side = 200;

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void WhatIsLeftOutIsNeverMissed(int seed) => DrawingThread.Run(1280, 720, game =>
    {
        var sheets = MakeSheets(game, seed);
        game.Run();
        AssertAllIsSeen(game, sheets);
    });

    /// <summary>In a scene that has just opened and later on, among others and alone.</summary>
    [Theory]
    [InlineData(2, 20)]
    [InlineData(100, 20)]
    [InlineData(100, 1)]
    public void WhatStandsStillFollowsWhenItMoves(int frames, int count) => DrawingThread.Run(1280, 720, game =>
    {
        var sheets = MakeSheets(game, seed: 4, count);
        var sheet = sheets[count / 2];
        sheet.Transform.LocalPosition = Vector3.Zero;
        Action[] changes = [() => { }, () => sheet.Transform.LocalPosition += Vector3.UnitX, () => sheet.Color = new(1, 0, 1), () => sheet.Enabled = false];
        foreach (var change in changes)
        {
            game.Run(frames);
            change();
            game.Run();
            AssertAllIsSeen(game, sheets);
            // Nor does what it was like before ever come back.
            game.Run(60);
            AssertAllIsSeen(game, sheets);
        }
    });

    /// <summary>Sheets with holes and soft edges, in any order and at any depth, some turned, faint or tinted.</summary>
    private static List<Paper> MakeSheets(TestGame game, int seed, int count = 20)
    {
        game.MakeHomeCamera();
        var random = new Random(seed);
        var sheets = new List<Paper>();
        for (var i = 0; i < count; i++)
        {
            var paper = game.Make("Paper").Add<Paper>();
            paper.Pixels = Cut(random);
            paper.Color = new(1, random.NextSingle(), 1, i % 5 == 0 ? 0.6f : 1);
            paper.Transform.LocalPosition = new(random.NextSingle() * 6 - 4, random.NextSingle() * 3 - 1, random.Next(3));
            if (i % 4 == 0) paper.Transform.LocalAngles = new(0, 0, random.Next(360));
            sheets.Add(paper);
        }
        return sheets;
    }

    /// <summary>Compares the last picture with one for which nothing is known of the sheets, so that all are painted as they are.</summary>
    private static void AssertAllIsSeen(TestGame game, List<Paper> sheets)
    {
        var quick = Screen.Read();
        foreach (var sheet in sheets) sheet.IsKnown = false;
        game.Run();
        var plain = Screen.Read();
        Assert.DoesNotContain(quick.Zip(plain), static pair => Math.Abs(pair.First - pair.Second) > 2);
        foreach (var sheet in sheets) sheet.IsKnown = true;
    }

    [Fact]
    public void EmptyAndSolidPartsAreFound()
    {
        var pixels = new byte[Side * Side * 4];
        pixels.AsSpan(0, Side * 100 * 4).Fill(255);
        var cover = new Cover(Side, Side, pixels);
        // Only whole cells of 32 pixels count, and the edge of the solid half lies in the fourth row of them.
        Assert.Equal([new Area(0, 0, 1, 96f / Side)], cover.Solid);
        Assert.Equal([new Area(0, 96f / Side, 1, 32f / Side)], cover.Soft);
    }

    /// <summary>A solid sheet with a round hole and an edge that fades.</summary>
    private static byte[] Cut(Random random)
    {
        var pixels = new byte[Side * Side * 4];
        var hole = new Vector2(random.Next(Side), random.Next(Side));
        var shade = random.Next(256);
        for (var i = 0; i < Side * Side; i++)
        {
            var (x, y) = (i % Side, i / Side);
            var alpha = Math.Clamp(Math.Min(Vector2.Distance(hole, new(x, y)) - 30, Math.Min(x, Side - 1 - x) * 0.5f), 0, 1);
            for (var part = 0; part < 4; part++) pixels[i * 4 + part] = (byte)(alpha * (part == 3 ? 255 : (shade + x * part) % 256));
        }
        return pixels;
    }

    private sealed class Paper : WorldGraphic
    {
        private Texture? known, unknown;

        public byte[] Pixels = [];
        public bool IsKnown = true;

        public override Texture? Texture => IsKnown
            ? known ??= new(Side, Side, Pixels) { Cover = new(Side, Side, Pixels) }
            : unknown ??= new(Side, Side, Pixels);

        protected override void Build(Mesh mesh) => mesh.AddQuad(new(0, 0, 2, 2), Area.Whole, Color32.White);

        protected override void OnDestroy()
        {
            known?.Dispose();
            unknown?.Dispose();
        }
    }
}
