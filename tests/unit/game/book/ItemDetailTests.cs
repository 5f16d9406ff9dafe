namespace Zyrel.Tests;

public class ItemDetailTests
{
    [Fact]
    public void AThingIsPutAwayOnceAndThenTellsWhoeverWaits()
    {
        using var screen = new TestScreen();
        var config = ZData.Config.itemDetailPageConfig;
        Assert.Null(config.GetInfo(0));
        var thing = config.GetInfo(301)!;
        var popup = config.defaultPopupTemplate!.Make<ItemDetailPopup>(screen.Canvas);
        var closed = 0;
        popup.InitWithInfo(thing);
        popup.SetOnClose(() => closed++);
        popup.Popup();
        Assert.Equal((thing.image, thing.text), (popup.image!.Sprite, popup.text!.Words));
        screen.Game.RunSeconds(0.3f);

        popup.OnClickClose();
        popup.OnClickClose();
        Assert.Equal(0, closed);
        screen.Game.RunSeconds(0.3f);
        Assert.Equal((true, 1), (popup.IsGone, closed));
    }
}
