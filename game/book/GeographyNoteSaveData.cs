namespace Zyrel;

/// <summary>The places the player has heard of, in their order.</summary>
public sealed partial class GeographyNoteSaveData
{
    public List<GeographyNoteInfo_Save> geographyNotesSave = [];
}

public sealed partial class GeographyNoteInfo_Save
{
    public int geographyID;
    public GeographyNoteState state;
}

public enum GeographyNoteState { Hidden, NewUnlockable, Unlockable, Unlocked }
