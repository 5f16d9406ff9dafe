using System.Runtime.CompilerServices;

namespace Zyrel.Tests;

public sealed class LayerTests : IDisposable
{
    private readonly TestScreen screen = new();
    private readonly List<string> told = [];

    public void Dispose() => screen.Dispose();

    private Layer Open(string name, bool stopsPlay = true)
    {
        var layer = screen.Box(name, 0, 0).Add<Layer>(layer => layer.stopsPlay = stopsPlay);
        layer.onBack.Add(() =>
        {
            told.Add(name);
            layer.Object.Active = false;
        });
        screen.Hold(InputFrame.Empty);
        return layer;
    }

    [Theory]
    [InlineData(0, 1)]
    [InlineData(1, 0)]
    public void PlayGoesOnWhenTheLastScreenThatStoppedItIsGone(int first, int second)
    {
        Layer[] layers = [Open("page"), Open("question")];
        Open("notice", stopsPlay: false).Object.Destroy();
        layers[first].Object.Active = false;
        Assert.False(StateHandler.InteractionIsOn);
        layers[second].Object.Active = false;
        Assert.True(StateHandler.InteractionIsOn);
    }

    [Fact]
    public void EachPressClosesOneScreen()
    {
        Open("page");
        var question = Open("question");
        question.IsBackLocked = true;
        screen.Press(TestScreen.Keys(Key.Escape));
        question.GoBack();
        Assert.Empty(told);
        question.IsBackLocked = false;
        screen.Press(TestScreen.Keys(Key.Escape));
        Assert.Equal(["question"], told);
        screen.Press(TestScreen.Keys(Key.Escape));
        Assert.Equal(["question", "page"], told);
    }

    [Fact]
    public void APressBelongsToWhoeverTakesItFirst()
    {
        var page = Open("page");
        screen.Game.Input = TestScreen.Keys(Key.Q);
        screen.Game.Run();
        Assert.True(page.Takes(ZyrelInput.switchL) && page.Takes(ZyrelInput.switchL) && ZyrelInput.IsConsumed);
        Assert.False(ZyrelInput.Take(this));
        screen.Game.Run();
        Assert.True(ZyrelInput.Take(this));
        Assert.False(page.Takes(ZyrelInput.switchL));
    }

    /// <summary>Two fingers may do two things in one frame. What the second one opened would lie below the first, and nobody could leave either.</summary>
    [Fact]
    public void WhatJustOpenedHasTheButtonsToItself()
    {
        var page = Open("page");
        screen.Game.Input = TestScreen.Keys(Key.Q, Key.Space);
        screen.Game.Run();
        screen.Box("question", 0, 0).Add<Layer>();
        Assert.False(page.Takes(ZyrelInput.switchL) || ZyrelInput.TakeLit());
    }

    [Fact]
    public void AClosedScreenIsForgotten()
    {
        Open("page");
        var closed = OpenAndClose();
        GC.Collect();
        Assert.False(closed.IsAlive);

        [MethodImpl(MethodImplOptions.NoInlining)]
        WeakReference OpenAndClose()
        {
            var question = Open("question");
            question.Object.Destroy();
            screen.Hold(InputFrame.Empty);
            screen.Hold(InputFrame.Empty);
            return new(question);
        }
    }

    [Fact]
    public void AScreenFindsItsControlsAndExplainsItsWayBack()
    {
        var page = Open("page");
        var late = new SceneObject("late", page.Object);
        late.UseRect();
        var button = late.Add<Button>();
        screen.Press(TestScreen.Keys(Key.Down));
        Assert.Equal(button, page.Navi.LocalSelected);
        Assert.Equal("Confirm:$<Btip-Confirm>/Cancel:$<Btip-Back>/Move:$<Btip-Select>", page.Navi.ShownTips);
        page.IsBackLocked = true;
        screen.Hold(InputFrame.Empty);
        Assert.Equal(page.Navi.inputTips, page.Navi.ShownTips);
    }
}
