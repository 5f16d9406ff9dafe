namespace Zyrel.Tests;

public class MenuTests
{
    [Fact]
    public void OfTheListOfThanksOnlyTheNamesAreRead() =>
        Assert.Equal(["Dunvey, for counting", "Half a Scone", "The \"Sprat\""],
            ThanksList.Parse("who is thanked\n\"Dunvey, for counting\"\n\nHalf a Scone,and whoever had the other half\r\n\"\"\n\"The \"\"Sprat\"\"\"\n"));

    [Fact]
    public void AJournalIsTornUpAlsoWhenTheSheetWasPutAwayBeforeTheAnswer()
    {
        using var screen = new TestScreen();
        ZyrelDataManager.Instance.SaveCurrentPlayerData();
        ZyrelDataManager.Instance.SetCurrentSaveSlot(1);
        var sheet = new Template("book/menu-journals").Make<AddLayerContentSettings_Save>(screen.Canvas);
        Assert.True(ZyrelDataManager.HasSaveDataAtSlot(0));
        ZyrelUI.ForceSetControllerMode();
        sheet.OnClickDelete(0);
        sheet.Object.Destroy();
        screen.Game.RunSeconds(1);
        screen.Press(TestScreen.Keys(Key.Left));
        screen.Press(TestScreen.Keys(Key.Space));
        Assert.False(ZyrelDataManager.HasSaveDataAtSlot(0));
    }

    [Fact]
    public void ThoseWhoMadeTheNightCanOpenAllOfItUnlessSomebodyIsFindingItAlready()
    {
        using var screen = new TestScreen();
        var sheet = new Template("book/menu-staff").Make<AddLayerContentSettings_Staff>(screen.Canvas);
        StageIDPair[] hours = [new(0, 1), .. TestPlayer.StagesOf(1, last: 3), .. TestPlayer.StagesOf(4)];
        sheet.UnlockAllStages();
        Assert.All(hours, static hour => Assert.True(hour.StageSave!.IsAlreadyUnlocked));
        Assert.Equal(4, ZData.Save.storylinesSave.GetCheckedCompleteStorylineCount());

        hours[^1].StageSave!.SetStageLockState(StageLockState.Locked);
        sheet.UnlockAllStages();
        Assert.False(hours[^1].StageSave!.IsAlreadyUnlocked);
    }

    /// <summary>Two sheets say again what can be selected on the first one, since they have more of it.</summary>
    [Theory, InlineData("book/menu-settings"), InlineData("book/first-settings"), InlineData("hud/settings")]
    public void EverySettingCanBeReachedByKeys(string sheet)
    {
        using var screen = new TestScreen();
        var settings = new Template(sheet).Make(screen.Canvas);
        Assert.All(settings.GetAllBelow<ZyrelUISettingSlot>(), static row => Assert.Contains(row.GetSelectable(), row.Object.GetAbove<ZyrelUINaviGroup>()!.selectables));
    }
}
