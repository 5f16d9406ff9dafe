namespace Zyrel.Tests;

public class MemoriesPageTests
{
    [Fact]
    public void PagesLeadOnToTheNextMemoryAndRoundAgain()
    {
        using var screen = new TestScreen();
        ZData.Save.memoriesSave.SetCollected(301, null);
        ZData.Save.memoriesSave.SetCollected(303, null);
        var seen = new List<int>();
        var layer = Open(screen, 301, seen);
        Assert.Equal([301], seen);
        Assert.False(ZData.Save.memoriesSave.IsNew(301));
        Assert.Equal("He lost one a year.", layer.textInfo.Words);

        Turn(next: false);
        Assert.Equal([301, 303], seen);
        Turn(next: false);
        // Nobody has found this one.
        Assert.Equal(("", "Where I would look:\nBehind the hedge. The hedge is proud of that."), (layer.textInfo.Words, layer.textHint.Words));
        Turn(next: false);
        Turn(next: true);
        Turn(next: true);
        Assert.Equal("\"A sock that wants to go should go.\"", layer.textInfo.Words);
        // The stamp itself stays with its own pages.
        layer.stamps[0].OnSubmit();
        screen.Game.RunSeconds(0.5f);
        Assert.Equal(("He lost one a year.", ""), (layer.textInfo.Words, layer.textHint.Words));

        void Turn(bool next)
        {
            if (next) layer.OnClickNext();
            else layer.OnClickPrev();
            screen.Game.RunSeconds(0.5f);
        }
    }

    [Fact]
    public void APictureThatComesLateIsNotShownOnAnotherMemory()
    {
        using var screen = new TestScreen();
        ZData.Save.memoriesSave.SetCollected(301, null);
        var layer = Open(screen, 301, []);
        layer.SelectStamp(1);
        screen.Game.RunSeconds(2);
        Assert.Equal(0, layer.imgCanvasGroup.Alpha);
    }

    [Fact]
    public void TheRowHasRoomForEveryMemoryOfAPerson()
    {
        using var screen = new TestScreen();
        var layer = Open(screen, 301, []);
        layer.stamps.RemoveAt(2);
        layer.InitWithMemorieID(303);
        Assert.Equal([301, 302, 303], layer.stamps.Select(static stamp => stamp.ID));
    }

    private static AddLayerContentMemories Open(TestScreen screen, int id, List<int> seen)
    {
        var container = screen.Box("layers", 0, 0).Add<AddLayerContainer>();
        var layer = new Template("book/memory").Make<AddLayerContentMemories>(screen.Canvas);
        container.AttachLayerContent(layer);
        layer.SetMarkAsReadDelegate(seen.Add);
        layer.InitWithMemorieID(id);
        screen.Game.RunSeconds(1);
        return layer;
    }
}
