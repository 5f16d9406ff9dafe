namespace Zyrel;

public sealed partial class ZyrelMindMap
{
    /// <summary>A conclusion whose event has happened, and the cards that came with it.</summary>
    public readonly record struct QEDChainNodeIdList(int qedNodeId, int[] chainNodeIds);

    /// <summary>Hands over the cards of every conclusion that the player brought about without thinking of it. Each comes once.</summary>
    public IEnumerable<QEDChainNodeIdList> TryAutoGetQEDButterflyEffectUnlockChainNodes()
    {
        if (ZData.Save.mindmapSave.Get(id, autoCreate: IsRevealed()) is not { } save) yield break;
        foreach (var qed in EnumerateQEDNodes())
        {
            if (!qed.IsQEDButterflyEffectEventTriggered() || GetParentNode(qed.id) is not { } parent) continue;
            var gifts = EnumerateNodesByTag(parent.tags).Where(node => save.TryUnlock(node.id, markNew: true) && node.IsEvent);
            if (gifts.Select(node => node.id).ToArray() is { Length: > 0 } cards) yield return new(qed.id, cards);
        }
    }
}
