namespace Zyrel;

/// <summary>The places the player has heard of, in their order.</summary>
public sealed partial class GeographyNoteSaveData
{
    public List<GeographyNoteInfo_Save> geographyNotesSave = [];

    /// <summary>Whether the player has heard of any place at all.</summary>
    public bool IsGeoNoteEnabled() => geographyNotesSave.Exists(note => note.state != GeographyNoteState.Hidden);
}

public sealed partial class GeographyNoteInfo_Save
{
    public int geographyID;
    public GeographyNoteState state;
}

public enum GeographyNoteState { Hidden, NewUnlockable, Unlockable, Unlocked }
