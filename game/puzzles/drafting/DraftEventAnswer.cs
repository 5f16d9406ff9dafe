namespace Zyrel;

/// <summary>The story events that answer a question.</summary>
public sealed class DraftEventAnswer
{
    public DraftRefEventInfo[] events = [];
    public bool checkOrder;

    public int EventCount => events.Length;

    public bool HasEvent(DraftRefEventInfo ev) => events.Contains(ev);
    public DraftRefEventInfo GetEventByIndex(int index) => index >= 0 && index < events.Length ? events[index] : DraftRefEventInfo.Null;
    public bool MatchSingle(DraftRefEventInfo ev) => EventCount == 1 && events[0].Equals(ev);

    /// <summary>Every event once, none missing and none left over.</summary>
    public bool MatchMultiple(IEnumerable<DraftRefEventInfo> given)
    {
        var open = events.ToList();
        foreach (var ev in given)
        {
            var place = open.IndexOf(ev);
            if (ev.IsNull || place < 0 || checkOrder && place > 0) return false;
            open.RemoveAt(place);
        }
        return events.Length > 0 && open.Count == 0;
    }
}
