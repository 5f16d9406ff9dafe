namespace Zyrel;

/// <summary>The player's purse, and what was earned and bought so far.</summary>
public sealed partial class ZyrelCurrencySaveData
{
    public bool hasGotInitialGain;
    public List<CurrencyUnit> balances = [];

    /// <summary>Stages whose quest has already paid.</summary>
    public List<StageIDPair> questSuccessStageRecords = [];
    public List<DraftConsumptionSave> unlockedDraftTopics = [];
    public List<string> obtainedDropKeys = [];

    /// <summary>Fills the purse once, when a game begins.</summary>
    public void InitGain() { }
}
