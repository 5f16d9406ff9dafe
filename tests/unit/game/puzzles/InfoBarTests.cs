namespace Zyrel.Tests;

public class InfoBarTests
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ALockedStageOpensWhetherItsLockIsSeenOrNot(bool hasLock)
    {
        using var screen = new TestScreen();
        var bar = Assets.Get<Template>("events/quest-line").Make<ZyrelDraftInfoBar>(screen.Canvas);
        if (hasLock) (bar.lockedMask, bar.unlockIcon) = (screen.Box("cover", 0, 0).Add<CanvasGroup>(), screen.Box("lock", 0, 0).Add<Image>());
        bar.SetLockedStyle(true);
        Assert.InRange(bar.iconQuest.Color.R, 0.4f, 0.6f);

        var isOpen = false;
        bar.AnimateUnlock(() => isOpen = true);
        Assert.Equal(!hasLock, isOpen);
        screen.Game.RunSeconds(0.6);
        Assert.True(isOpen);
        if (!hasLock) return;
        Assert.Equal((0, 0, 1), (bar.lockedMask!.Alpha, bar.unlockIcon!.Color.A, bar.iconQuest.Color.R));

        // The same bar may show another one next.
        bar.SetLockedStyle(true);
        Assert.Equal(Vector2.Zero, bar.unlockIcon.Rect.Anchored);
    }

    [Fact]
    public void ABarThatIsPutAwayWhileItComesStaysAway()
    {
        using var screen = new TestScreen();
        var bar = Assets.Get<Template>("events/quest-line").Make<ZyrelDraftInfoBar>(screen.Canvas);
        var group = bar.Object.GetOrAdd<CanvasGroup>();
        bar.Popup(popup: true, animate: true);
        bar.Popup(popup: false, animate: false);
        screen.Game.RunSeconds(0.5);
        Assert.Equal(0, group.Alpha);
    }
}
