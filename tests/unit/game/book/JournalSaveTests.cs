namespace Zyrel.Tests;

public class JournalSaveTests
{
    [Fact]
    public void APlaceIsHeardOfThenNoted()
    {
        using var player = new TestPlayer();
        var notes = ZData.Save.geographyNoteSave;
        notes.SetGeoNoteUnlock(21);
        Assert.Equal((false, false), (notes.IsGeoNoteCollected(21), ZyrelGlobalVarAccess.IsGeoEnabled));
        notes.SetGeoNoteReveal(11);
        notes.SetGeoNoteReveal(11);
        Assert.Equal(["GeographyNote#11: (isNew:True)", "GeographyNote#11: (isNew:False)"],
            player.Game.Lines.Select(line => line.Text).Where(text => text.StartsWith("GeographyNote#")));
        Assert.Equal((true, true, false), (ZyrelGlobalVarAccess.IsGeoEnabled, notes.HasNewNote("harbour"), notes.HasNewNote("reef")));
        notes.SetGeoNoteMarkAsRead(11);
        notes.SetGeoNoteUnlock(11);
        Assert.Equal((true, false), (notes.IsGeoNoteCollected(11), notes.HasNewNote()));
    }

    [Fact]
    public void MomentsAppearOnceTheirStageWasEntered()
    {
        using var player = new TestPlayer();
        var timeline = ZData.Save.timelineSave;
        var stage = new StageIDPair(1, 1).GetOrCreateStageSave!;
        timeline.UnlockAvailableTimemarks();
        Assert.Empty(timeline.dayparts);
        stage.MarkAsRead_Enter();
        new StageIDPair(1, 2).GetOrCreateStageSave!.MarkAsRead_Enter();
        timeline.dayparts.Add(new() { timespan = new(2, 1) });
        timeline.UnlockAvailableTimemarks();
        timeline.UnlockAvailableTimemarks();
        Assert.Equal([new(1, 2), new(1, 3), new(2, 1)], timeline.dayparts.Select(daypart => daypart.timespan));
        var evening = timeline.GetDaypart(new(1, 3), autoCreate: false)!;
        Assert.Equal([1], evening.unlockedTimemarkIds);
        Assert.Equal([1], evening.newTimemarkIds);
        evening.MarkAllAsRead();
        Assert.False(evening.HasNew());
    }
}
