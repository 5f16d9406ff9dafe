namespace Zyrel;

/// <summary>The drafts begun and finished, and the butterfly events they hinted at.</summary>
public sealed class ZyrelDraftSaveData
{
    public List<DraftSave> save = [];
    public List<DraftRefEventInfo> hintedButterflyEvents = [];

    /// <summary>Begins a draft; null while another one is still open.</summary>
    public DraftSave? CreateDraft(int topicID)
    {
        if (HasTempDraft()) return null;
        var draft = new DraftSave { topicID = topicID };
        save.Add(draft);
        return draft;
    }

    public bool HasTempDraft() => save.Exists(draft => !draft.isEnd);
    public DraftSave? GetTempDraft(int topicID) => save.Find(draft => !draft.isEnd && draft.topicID == topicID && draft.CanBeRead);
    public void ClearTempDrafts() => save.RemoveAll(draft => !draft.isEnd);

    /// <summary>A finished draft, by its ending or, with 0, any.</summary>
    public DraftSave? GetEndDraft(int topicID, int lastStepID) =>
        EnumerateEndDrafts(topicID).FirstOrDefault(draft => lastStepID <= 0 || draft.GetLastStepID() == lastStepID);

    public bool HasDraftEnd(int topicID) => EnumerateEndDrafts(topicID).Any();
    public IEnumerable<DraftSave> EnumerateEndDrafts(int topicID) => save.Where(draft => draft.isEnd && draft.topicID == topicID);

    /// <summary>Makes room for a new draft with the same ending.</summary>
    public void RemoveOldDraft(int topicID, int lastStepID)
    {
        if (GetEndDraft(topicID, lastStepID) is { } old) save.Remove(old);
    }

    public void MarkButterflyEventAsHinted(DraftRefEventInfo ev)
    {
        if (!IsButterflyEventHinted(ev)) hintedButterflyEvents.Add(ev);
    }

    public bool IsButterflyEventHinted(DraftRefEventInfo ev) => hintedButterflyEvents.Exists(hinted => hinted.RawEquals(ev));
    public bool IsButterflyEventHinted(StageIDPair stage, int eventID) =>
        hintedButterflyEvents.Exists(hinted => hinted.eventID == eventID && hinted.stage.Equals(stage));
}
