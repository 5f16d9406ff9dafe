namespace Zyrel.Tests;

public class PageDotTests
{
    [Fact]
    public void DotsStayInTheMiddle()
    {
        using var screen = new TestScreen();
        var row = screen.Box("dots", 0, 0);
        var first = new SceneObject("dot", row);
        _ = (new SceneObject("full", first), new SceneObject("empty", first));
        var dots = row.Add<PageIndicatorFlex>(dots => (dots.dotTemplate, dots.xInterval) = (first.Rect!, 40));
        dots.SetActiveIndex(0);
        Assert.Equal(["PageIndicatorFlex: SetIndex called before SetCount."], screen.Game.Errors);
        dots.SetCount(3);
        Assert.Equal([-40, 0, 40], Places());
        dots.SetCount(2);
        dots.SetActiveIndex(1);
        Assert.Equal([-20, 20], Places());
        Assert.Equal([false, true], Shown().Select(dot => dot.Find("full")!.Active));

        IEnumerable<SceneObject> Shown()
        {
            foreach (var dot in row.Children) if (dot.Active) yield return dot;
        }
        IEnumerable<float> Places() => Shown().Select(dot => dot.Rect!.Anchored.X);
    }
}
