namespace Zyrel.Tests;

public class PlacesPageTests
{
    [Fact]
    public void OnlyPlacesThatSomebodyToldOfAreOffered()
    {
        using var screen = new TestScreen();
        var save = ZData.Save.geographyNoteSave;
        Assert.Equal(("Unknown", false), Look(Open(screen, "harbour")));

        save.SetGeoNoteReveal(12);
        save.SetGeoNoteReveal(13);
        save.SetGeoNoteReveal(14);
        save.SetGeoNoteUnlock(14);
        var page = Open(screen, "harbour");
        Assert.Equal(("The Harbour", true), Look(page));
        Assert.Equal(("Unknown", false), Look(Open(screen, "reef")));

        // Whoever has seen a place offered has seen it; the others are still new.
        Assert.Equal((false, true), (save.IsGeoNoteNewUnlockable(12), save.IsGeoNoteNewUnlockable(13)));
        page.SelectAdjacentUnlockableNote(isNext: false);
        screen.Game.RunSeconds(1);
        Assert.Equal("$<GeoNote-13-Name>", page.geoRing.textName!.Words);
        page.SelectAdjacentUnlockableNote(isNext: true);
        screen.Game.RunSeconds(1);
        Assert.Equal("$<GeoNote-12-Name>", page.geoRing.textName!.Words);

        // Whoever leafs on and writes in at once sees which place it is.
        page.SetNaviFocusUnlock(true);
        page.SelectAdjacentUnlockableNote(isNext: true);
        page.OnConfirmUnlockNote();
        Assert.True(save.IsGeoNoteCollected(13));
        Assert.Equal("$<GeoNote-13-Name>", page.geoRing.textName!.Words);

        // Arrows lead nowhere from the last one.
        screen.Game.RunSeconds(1.1f);
        Assert.False(page.Object.Get<ZyrelUINaviGroup>()!.HasMore);
    }

    [Fact]
    public void WhatIsWrittenInIsSavedWhenThePageGoes()
    {
        using var screen = new TestScreen();
        var save = ZData.Save.geographyNoteSave;
        save.SetGeoNoteReveal(11);
        var page = Open(screen, "harbour");
        page.OnPostPageContentUnload();
        Assert.DoesNotContain("BookPage AutoSave GeoNote", Said());

        page.OnConfirmUnlockNote();
        Assert.False(CanvasGroup.LetUse(page.Object));
        screen.Game.RunSeconds(1.1f);
        Assert.Equal((true, false, true), (save.IsGeoNoteCollected(11), page.picker.Active, CanvasGroup.LetUse(page.Object)));
        page.OnPostPageContentUnload();
        Assert.Single(Said(), "BookPage AutoSave GeoNote");

        IEnumerable<string> Said() => screen.Game.Lines.Select(static line => line.Text);
    }

    private static (string, bool) Look(PageContentGeographyNotes page) =>
        (L10N.Localize(page.regionNameText.Words, inScene: false), page.picker.Active);

    private static PageContentGeographyNotes Open(TestScreen screen, string region)
    {
        var page = new Template("book/geography-notes").Make<PageContentGeographyNotes>(screen.Canvas);
        page.SetGeoRegion(region);
        page.OnPrePageContentLoad();
        return page;
    }
}
