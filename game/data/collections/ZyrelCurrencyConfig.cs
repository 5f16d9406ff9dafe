namespace Zyrel;

/// <summary>What is paid and what it costs.</summary>
[Config("currency")]
public sealed class ZyrelCurrencyConfig
{
    public CurrencyInfo initialGain = new();
    public CurrencyInfo questSuccess = new();
    public CurrencyInfo unlockGeoNote = new();
    public CurrencyInfo unlockDraftTopic = new();
    public CurrencyInfo unlockDraftEventSlot = new();
    public CurrencyInfo rewriteTargetHotspot = new();
    public CurrencyInfo unlockReasonHint = new();

    /// <summary>The one stage whose rewriting costs nothing.</summary>
    public StageIDPair freeRewriteQuestStage;
    public CurrencyDrop[] drops = [];

    public CurrencyDrop? GetCurrencyDrop(string key) => Array.Find(drops, drop => drop.HasKey(key));
}

/// <summary>Money that can be found once under each of its keys.</summary>
public sealed class CurrencyDrop
{
    public string[] keys = [];
    public CurrencyInfo info = new();

    public bool HasKey(string key) => keys.Contains(key);
}
