namespace Zyrel;

public enum ReasonEventInputSource { StoryEvent, InferenceEvent }

/// <summary>Names a fact: a story event of some stage, or an inference about it.</summary>
public partial struct ReasonRefEventInfo(ReasonEventInputSource source, StageIDPair stage, int eventID, int overrideOptionID = 0)
{
    public ReasonEventInputSource source = source;
    public StageIDPair stage = stage;
    public int eventID = eventID;
    public int overrideOptionID = overrideOptionID;
}
