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
            var gifts = GiftsOf(qed).Where(node => save.TryUnlock(node.id, markNew: true) && node.IsEvent);
            if (gifts.Select(node => node.id).ToArray() is { Length: > 0 } cards) yield return new(qed.id, cards);
        }
    }

    /// <summary>Whether cards wait that will be handed over when the player opens the map.</summary>
    public bool HasGift(ZyrelMindMap_Save save) => EnumerateQEDNodes().Any(qed => GiftsOf(qed).Any(node => node.IsEvent && !save.Has(node.id)));

    private IEnumerable<ZyrelMindNode> GiftsOf(ZyrelMindNode qed) =>
        qed.IsQEDButterflyEffectEventTriggered() && GetParentNode(qed.id) is { } parent ? EnumerateNodesByTag(parent.tags) : [];
}
