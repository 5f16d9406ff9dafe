namespace Zyrel;

/// <summary>Names a story event of some stage, and maybe one of its options.</summary>
public partial struct DraftRefEventInfo(StageIDPair stage, int eventID, int overrideOptionID = 0)
{
    public StageIDPair stage = stage;
    public int eventID = eventID;
    public int overrideOptionID = overrideOptionID;
}
