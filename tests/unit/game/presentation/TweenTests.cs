namespace Zyrel.Tests;

public class TweenTests
{
    [Fact]
    public void WhatTakesNoTimeIsDoneAtOnce()
    {
        using var screen = new TestScreen();
        var box = screen.Box("box", 10, 20);
        var tweener = new ZyrelUITweener(box, box.Add<Image>());
        var ends = 0;
        tweener.AnimateRT(0, 2, new(5, 5), () => ends++);
        Assert.Equal((1, new Vector2(15, 25), new Vector3(2, 2, 1)), (ends, box.Rect!.Anchored, box.Rect.LocalScale));

        // The end of a move that is over at once may begin the next one, which can still be stopped.
        tweener.AnimateRT(0, 1, default, () => tweener.AnimateRT(1, 1, new(100, 0), () => ends++));
        tweener.Stop();
        screen.Game.RunSeconds(2);
        Assert.Equal((1, new Vector2(10, 20)), (ends, box.Rect.Anchored));
    }

    [Fact]
    public void ANewMoveTakesOverWhereTheLastOneWas()
    {
        using var screen = new TestScreen();
        var box = screen.Box("box", 0, 0);
        var tweener = new ZyrelCanvasGroupTweener(box, box.Add<Image>());
        var told = new List<string>();
        tweener.AniCurve = ZyrelAnimationCurves.Linear;
        tweener.AnimateRT(1, 1, new(100, 0), () => told.Add("away"));
        tweener.AnimateAlphaFade(1, fadeIn: true, () => told.Add("first fade"));
        screen.Game.RunSeconds(0.5);
        Assert.Equal(50, box.Rect!.Anchored.X, 0.1f);
        Assert.Equal(0.5f, box.Get<CanvasGroup>()!.Alpha, 0.01f);
        tweener.AnimateRestoreRT(0.2f, () => told.Add("back"));
        tweener.AnimateAlphaFadeTo(0.2f, 0.25f, () => told.Add("second fade"));
        screen.Game.RunSeconds(1);
        Assert.Equal(["back", "second fade"], told);
        Assert.Equal((Vector2.Zero, 0.25f), (box.Rect.Anchored, box.Get<CanvasGroup>()!.Alpha));
        // What is put away while it still comes does not shine up first.
        tweener.AnimateAlphaFade(0.2f, fadeIn: false);
        screen.Game.RunSeconds(0.1);
        Assert.InRange(box.Get<CanvasGroup>()!.Alpha, 0.05f, 0.2f);
    }

    [Fact]
    public void WhatComesAndGoesSoftlyCanBeUsedAsLongAsItIsWanted()
    {
        using var screen = new TestScreen();
        var box = screen.Box("box", 0, 0);
        box.Active = false;
        var part = box.Add<FadingPart>();
        part.Show(true);
        var group = box.Get<CanvasGroup>()!;
        Assert.Equal((true, true, 0f), (box.Active, group.Interactable && group.BlocksPointer, group.Alpha));
        screen.Game.RunSeconds(0.5);
        Assert.Equal(1, group.Alpha);
        part.Show(false);
        Assert.Equal((true, false, 1f), (box.Active, group.Interactable || group.BlocksPointer, group.Alpha));
        screen.Game.RunSeconds(0.5);
        Assert.False(box.Active);
    }

    [Fact]
    public void WhatWasSwitchedOffIsNotSuddenlyThere()
    {
        using var screen = new TestScreen();
        var (box, strip, host) = (screen.Box("box", 0, 0), screen.Box("strip", 0, 0), screen.Box("host", 0, 0).Add<Image>());
        box.Active = strip.Active = false;
        new SlidingPart(strip.Rect!, new(0, 100), host).Show(true);
        var popping = new PoppingPart(box.Rect!, host);
        popping.Show(true);
        Assert.Equal((100, 0.9f), (strip.Rect!.Anchored.Y, box.Rect!.LocalScale.X));
        screen.Game.RunSeconds(0.5);
        Assert.Equal((0, 1), (strip.Rect.Anchored.Y, box.Rect.LocalScale.X));

        popping.Show(false);
        Assert.Equal((true, false, false), (box.Active, popping.IsShown, box.Get<CanvasGroup>()!.Interactable));
        screen.Game.RunSeconds(0.1);
        popping.Show(true);
        screen.Game.RunSeconds(0.5);
        Assert.Equal((true, 1), (box.Active, box.Rect.LocalScale.X));
        popping.Show(false);
        screen.Game.RunSeconds(0.5);
        Assert.False(box.Active);
    }

    [Fact]
    public void FastForwardHurriesTweensAndAPauseHoldsThem()
    {
        using var screen = new TestScreen();
        var box = screen.Box("box", 0, 0);
        var ends = 0;
        new ZyrelUITweener(box, box.Add<Image>()).AnimateRT(3, 1, new(10, 0), () => ends++);
        Clock.Scale = 0;
        screen.Game.RunSeconds(10);
        Assert.Equal(0, ends);
        Clock.Scale = 6;
        screen.Game.RunSeconds(0.56);
        Assert.Equal(1, ends);
    }

    [Fact]
    public void ARunningTweenAllocatesNothing()
    {
        using var screen = new TestScreen();
        var box = screen.Box("box", 0, 0);
        var image = box.Add<Image>();
        var tweener = new ZyrelImageTweener(image, image);
        tweener.AnimateRT(100, 2, new(10, 0));
        tweener.AnimateAlphaFade(100, fadeIn: false);
        tweener.AnimateBrightness(100, 1, 0);
        screen.Game.Run(50);
        Garbage.ExpectNone(() => screen.Game.Run(50));
    }

    [Fact]
    public void WhatNeverEndsMovesOnAfterWeeks()
    {
        using var screen = new TestScreen();
        var (glow, cork) = (screen.Box("glow", 0, 0).Rect!, screen.Box("cork", 0, 0));
        var host = cork.Add<Image>();
        host.Start(ZyrelTweenHelper.AniRotation(glow, -10));
        new ZyrelUIFloatingTweener(cork.Rect!, host) { FloatingFreq = MathF.PI, FloatingOffsetRangeOnDirection = 5 }.AnimateFloating(0);
        const double weeks = 14 * 24 * 3600;
        Clock.Scale = weeks / 10;
        screen.Game.RunSeconds(10);
        Clock.Scale = 1;

        var (angle, places) = (glow.Angle, new List<float>());
        for (var second = 0.0; second < 1; second += Clock.Delta)
        {
            screen.Game.Run(1);
            places.Add(cork.Rect!.Anchored.X);
        }
        Assert.Equal(-10, MathF.IEEERemainder(glow.Angle - angle, 360), 0.3f);
        Assert.InRange(places.Max() - places.Min(), 4, 10);
    }
}
