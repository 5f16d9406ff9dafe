namespace Zyrel;

/// <summary>The threads from what happened to what came of it.</summary>
public sealed partial class QuestEventGrid
{
    private readonly List<StampLink> chainLinks = [];

    public sealed record StampLink(Rectangle rt, int fromID, int toID);

    public void LinkStamps(StageEventStamp? from, StageEventStamp? to)
    {
        if (from is null || to is null) return;
        var link = from.MakeThreadTo(to, chainLinkTemplate);
        chainLinks.Add(new(link.Rect!, from.ID, to.ID));
    }

    public void ClearChainLinks()
    {
        foreach (var link in chainLinks) link.rt.Object.Destroy();
        chainLinks.Clear();
    }

    /// <summary>The thread between two events, whichever came first.</summary>
    public StampLink? GetLink(int fromID, int toID) =>
        chainLinks.Find(link => (link.fromID, link.toID) == (fromID, toID) || (link.toID, link.fromID) == (fromID, toID));

    private void RefreshChainLinks()
    {
        ClearChainLinks();
        foreach (var extra in extraStamps)
        {
            if (!IsQuestEventActive(extra.ID, checkOverrideLevel: true)) continue;
            var host = GetStamp(extra.ID, autoCreate: false);
            if (extra.IsExtraStampAfter) LinkStamps(host, extra);
            else LinkStamps(extra, host);
        }
        foreach (var (id, next) in RefStageInfo!.questChain.chains.EnumerateIDPairs().Distinct())
            if (IsQuestEventActive(id, checkOverrideLevel: true) && IsQuestEventActive(next, checkOverrideLevel: true))
                LinkStamps(GetStamp(id, autoCreate: false), GetStamp(next, autoCreate: false));
    }
}
