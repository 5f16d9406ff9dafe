namespace Zyrel;

/// <summary>Chains of numbers, each leading to the next: "1-2-3/1-4".</summary>
public readonly struct IDChain(string idChains)
{
    public const char Separator_ID = '-';
    public const char Separator_Chain = '/';

    public readonly string? idChains = idChains;

    /// <summary>Every number with the one that follows it.</summary>
    public IEnumerable<(int id, int nextID)> EnumerateIDPairs() => Chains.SelectMany(ids => ids.Zip(ids.Skip(1)));

    /// <summary>All numbers of the chains that end with a certain one.</summary>
    public IEnumerable<int> EnumerateIdsFromChainEndWith(int endId, bool inReverse) =>
        Chains.Where(ids => ids[^1] == endId).SelectMany(ids => inReverse ? ids.Reverse() : ids);

    /// <summary>The numbers that lead to a certain one.</summary>
    public IEnumerable<int> EnumeratePreviousIDs(int pivotID)
    {
        foreach (var ids in Chains)
            if (Array.IndexOf(ids, pivotID) is > 0 and var place) yield return ids[place - 1];
    }

    /// <summary>Reads chains from a content file; null when they are none.</summary>
    public static IDChain? Parse(string text) =>
        text == "" || Array.TrueForAll(text.Split(Separator_Chain, Separator_ID), static id => int.TryParse(id, out _)) ? new(text) : null;

    private IEnumerable<int[]> Chains =>
        string.IsNullOrEmpty(idChains) ? [] : idChains.Split(Separator_Chain).Select(static ids => Array.ConvertAll(ids.Split(Separator_ID), int.Parse));
}
