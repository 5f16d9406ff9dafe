namespace Zyrel;

/// <remarks>The places on the map, and what is known about the one that the player looks at.</remarks>
public sealed partial class PageContentGeographyNotes
{
    private const float NoteHeight = 150;

    /// <summary>Holds a place for each note, named as its <see cref="GeographyNoteInfo.mapSlot"/>.</summary>
    public SceneObject mapSlotRoot;
    public Template ringTemplate;
    public Template noteInfoPopupTemplate;

    private readonly Dictionary<int, GeographyNoteRing> ringPool = [];
    private GeographyNoteRing? hoveringNote;
    private BannerPopup? noteInfo;

    public void RefreshMapNotes()
    {
        foreach (var id in geoNoteIDs)
        {
            if (Config.GetGeographyNoteByID(id) is not { } note || GetMapNoteRingInstance(note) is not { } ring) continue;
            var state = Save.GetSaveByID(id)?.state ?? GeographyNoteState.Hidden;
            ring.SetState(state, newUnlockedIDs.Contains(id));
            ring.SetIcon(note.icon.GetSprite());
        }
        if (!isNaviFocusUnlock) naviGroup.SetCandidates(ringPool.Values);
        // The place under the pointer may be the one that was just written in.
        hoveringNote?.RefreshHoverState();
    }

    private GeographyNoteRing? GetMapNoteRingInstance(GeographyNoteInfo note)
    {
        if (ringPool.TryGetValue(note.geographyID, out var known)) return known;
        if (mapSlotRoot.Find(note.mapSlot) is not { } slot)
        {
            Log.Error($"GeographyNote#{note.geographyID}: no place {note.mapSlot} on the map", this);
            return null;
        }
        var ring = ringTemplate.Make<GeographyNoteRing>(slot);
        ring.GeoNoteID = note.geographyID;
        ring.SetHoverDelegate(OnHoverNote);
        return ringPool[note.geographyID] = ring;
    }

    private void OnHoverNote(HoverableUI sender, bool isIn)
    {
        var ring = (GeographyNoteRing)sender;
        if (!isIn && ring != hoveringNote) return;
        hoveringNote?.SetFocus(false);
        hoveringNote = isIn ? ring : null;
        if (!isIn || Config.GetGeographyNoteByID(ring.GeoNoteID) is not { } note)
        {
            HideNoteInfo();
            return;
        }
        ring.SetFocus(true);
        ZyrelSoundManager.TriggerSound("event_focus");
        if (Save.IsGeoNoteCollected(note.geographyID)) ShowNoteInfo(note.geographyDescription, note.geographyName, ring.rectTransform);
        else if (Save.IsGeoNoteRevealed(note.geographyID)) ShowNoteInfo("$<UI-Geo-NotYet>", note.geographyName, ring.rectTransform);
        else ShowNoteInfo(note.geographyHint, "$<UI-Unknown>", ring.rectTransform);
    }

    /// <summary>Lays the note beside its place, as far as it stays on the map.</summary>
    private void ShowNoteInfo(string text, string title, Rectangle place)
    {
        noteInfo ??= noteInfoPopupTemplate.Make<BannerPopup>(mapSlotRoot);
        var sheet = noteInfo.Object.Rect!;
        var room = (mapSlotRoot.Rect!.Area.Size - sheet.Area.Size) / 2;
        var middle = sheet.AnchoredOver(place);
        var side = Vector2.Clamp(middle + new Vector2(0, middle.Y + NoteHeight > room.Y ? -NoteHeight : NoteHeight), -room, room);
        // It does not jump from place to place, but comes anew.
        if (sheet.Anchored != side) sheet.Object.Get<CanvasGroup>()!.Alpha = 0;
        sheet.Anchored = side;
        noteInfo.Object.MoveToFront();
        noteInfo.SetText(text);
        noteInfo.SetTitle(title);
        noteInfo.AnimatePopup(true);
    }

    private void HideNoteInfo() => noteInfo?.AnimatePopup(false);
}
