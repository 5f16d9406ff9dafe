using System.Collections;

namespace Zyrel;

/// <remarks>The card that offers one place at a time to be written in.</remarks>
public sealed partial class PageContentGeographyNotes
{
    /// <summary>Not there when everything is written in; the purse stays.</summary>
    public SceneObject picker;
    public GeographyNoteRing geoRing;
    public Button prevButton;
    public Button nextButton;
    public Button unlockButton;
    public Text coinRemainText;

    /// <summary>Shows where the offered place will be.</summary>
    public Rectangle wantedMark;

    private readonly RoutineStub aniUnlockRoutine = new();
    private int unlockPickerIndex;

    public void RefreshUnlockPicker()
    {
        var count = unlockableGeoNoteIDs.Count;
        coinRemainText.Words = ZData.Save.currencySave.GetBalanceText(CurrencyType.Druem);
        picker.Active = wantedMark.Object.Active = count > 0;
        prevButton.Object.Active = nextButton.Object.Active = count > 1;
        RefreshNaviTips();
        if (count == 0) return;

        var id = unlockableGeoNoteIDs[unlockPickerIndex];
        if (Save.IsGeoNoteNewUnlockable(id))
        {
            newUnlockableIDs.Add(id);
            Save.SetGeoNoteMarkAsRead(id);
            ZyrelDataManager.Instance.SaveWhatWasRead();
        }
        var note = Config.GetGeographyNoteByID(id);
        geoRing.SetText(note?.geographyName ?? "");
        geoRing.SetState(GeographyNoteRing.State.Unlocked);
        geoRing.SetIcon(note?.icon.GetSprite());
        geoRing.SetNewGlow(newUnlockableIDs.Contains(id));
        if (ringPool.TryGetValue(id, out var ring)) wantedMark.Object.SetParent(ring.Object.Parent);
    }

    [Callable]
    public void OnClickPrev() => SelectAdjacentUnlockableNote(false);

    [Callable]
    public void OnClickNext() => SelectAdjacentUnlockableNote(true);

    public void SelectAdjacentUnlockableNote(bool isNext)
    {
        ZyrelSoundManager.TriggerSound("typewriter_select");
        var count = unlockableGeoNoteIDs.Count;
        if (count < 2) return;
        unlockPickerIndex = (unlockPickerIndex + (isNext ? 1 : count - 1)) % count;
        geoRing.AnimateSlide(isNext, RefreshUnlockPicker);
    }

    /// <summary>A click may be a slip of the hand, so it is asked about.</summary>
    [Callable]
    public void OnClickUnlockNote()
    {
        ZyrelSoundManager.TriggerSound("typewriter_select");
        if (ZyrelUI.IsController) OnConfirmUnlockNote();
        else UINavigator.ShowTopConfirm("$<UI-Geo-WriteIn>", OnConfirmUnlockNote, static () => { }, xl: false, textCenter: true, costsNothing: true);
    }

    public void OnConfirmUnlockNote()
    {
        if (IsGone || unlockableGeoNoteIDs.Count == 0) return;
        ZyrelSoundManager.TriggerSound("typewriter_click");
        // The card may still be sliding on to this place.
        RefreshUnlockPicker();
        var id = unlockableGeoNoteIDs[unlockPickerIndex];
        Save.SetGeoNoteUnlock(id);
        unlockableGeoNoteIDs.RemoveAt(unlockPickerIndex);
        newUnlockedIDs.Add(id);
        HasUnsavedChanges = true;
        SaveChanges();
        aniUnlockRoutine.Start(AniUnlock_Routine(id), this);
    }

    private IEnumerator AniUnlock_Routine(int id)
    {
        canvasGroup.Interactable = wantedMark.Object.Active = false;
        geoRing.AnimateUnlockFade(fadeIn: false);
        yield return RoutineYields.WaitForSeconds(0.3f);
        RefreshMapNotes();
        if (ringPool.TryGetValue(id, out var ring)) ring.AnimateUnlockFade(fadeIn: true);
        // Nothing more will come on the card.
        if (unlockableGeoNoteIDs.Count == 0) new ZyrelCanvasGroupTweener(picker, this).AnimateAlphaFadeTo(0.3f, 0);
        yield return RoutineYields.WaitForSeconds(0.7f);
        unlockPickerIndex = unlockableGeoNoteIDs.Count == 0 ? 0 : unlockPickerIndex % unlockableGeoNoteIDs.Count;
        RefreshUnlockPicker();
        if (unlockableGeoNoteIDs.Count > 0)
        {
            geoRing.AnimateNewUnlockable();
            yield return RoutineYields.WaitForSeconds(0.3f);
        }
        canvasGroup.Interactable = true;
    }
}
