namespace Zyrel.Tests;

public class TurningSheetTests
{
    [Fact]
    public void ASheetIsFlatBeforeAndAfter()
    {
        using var screen = new TestScreen();
        var sheet = Make(screen, isBack: false);
        var before = Corners(sheet);
        Assert.Equal(400, before.Length);
        Assert.All(before, corner => Assert.InRange(corner.Position.Z, -0.1f, 0.1f));
        Assert.Equal(1512, before.Max(corner => corner.Position.X), 0.1f);
        (sheet.T, sheet.Turn) = (1, 180);
        var after = Corners(sheet);
        for (var i = 0; i < after.Length; i++) Assert.Equal(0, Vector3.Distance(after[i].Position, before[i].Position * new Vector3(-1, 1, 1)), 0.2f);
    }

    [Theory, InlineData(0), InlineData(0.05f), InlineData(0.2f), InlineData(0.5f), InlineData(1)]
    public void EachPartIsSeenFromOneSide(float time)
    {
        using var screen = new TestScreen();
        var (face, back) = (Make(screen, isBack: false), Make(screen, isBack: true));
        (face.T, face.Turn, back.T, back.Turn) = (time, time * 180, time, time * 180);
        foreach (var (one, other) in Corners(face).Zip(Corners(back))) Assert.NotEqual(one.Color.A == 0, other.Color.A == 0);
    }

    [Fact]
    public void ASheetLeavesNothingBehindWhileItTurns()
    {
        using var screen = new TestScreen();
        var (sheet, time, corners) = (Make(screen, isBack: false), 0f, 0);
        var picture = sheet.Get<Image>()!;
        Garbage.ExpectNone(() =>
        {
            for (var i = 0; i < 10; i++)
            {
                (sheet.T, sheet.Turn) = (time += 0.01f, time * 180);
                corners = picture.Mesh.Count;
            }
        });
        Assert.Equal(400, corners);
    }

    private static Vertex[] Corners(UIMeshModifier sheet) => sheet.Get<Image>()!.Mesh.Vertices.ToArray();

    private static UIMeshModifier Make(TestScreen screen, bool isBack)
    {
        var paper = screen.Box("paper", -720, -435);
        (paper.Rect!.Pivot, paper.Rect.Size) = (Vector2.Zero, new(1512, 912));
        // The picture of a page comes first; as long as there is none, the other one bends.
        paper.Add<RawImage>();
        paper.Add<Image>();
        return paper.Add<UIMeshModifier>(sheet => sheet.isBack = isBack);
    }
}
