namespace Zyrel;

/// <summary>What a card shows when it stands for something that happened, or for something that follows from it.</summary>
public sealed partial class StageEventStamp
{
    /// <param name="ev">The null reference for an empty place.</param>
    public void ShowEvent(ReasonRefEventInfo ev, bool isKnown)
    {
        var (story, inference) = (ev.IsNull ? null : ev.StoryEvent, ev.InferenceEvent);
        (IsInference, ID) = (ev.IsInference, ev.eventID);
        SetType(StampType.Event, story?.iconStyle ?? inference?.iconStyle ?? default);
        SetInferRank(isKnown ? inference?.rank : null);
        SetIcon(ev.IsNull ? null : ev.Card?.icon);
        SetFlipped(!isKnown || ev.IsNull, false);
    }
}
