namespace Zyrel;

/// <summary>What comes in once, and what it was spent on.</summary>
public sealed partial class ZyrelCurrencySaveData
{
    /// <summary>Fills the purse when a game begins.</summary>
    public void InitGain()
    {
        if (hasGotInitialGain) return;
        ApplyCurrencyInfo(ZData.Config.currencyConfig.initialGain);
        hasGotInitialGain = true;
    }

    public bool HasStageGainQuestSuccessCurrency(StageIDPair stage) => questSuccessStageRecords.Contains(stage);

    /// <summary>Pays for the quest of a stage, the first time it is won.</summary>
    public void ApplyOnceStageGainQuestSuccessCurrency(StageIDPair stage)
    {
        if (HasStageGainQuestSuccessCurrency(stage)) return;
        ApplyCurrencyInfo(ZData.Config.currencyConfig.questSuccess);
        questSuccessStageRecords.Add(stage);
    }

    public bool IsDropObtained(string key) => obtainedDropKeys.Contains(key);

    public void SetDropObtained(string key)
    {
        if (!IsDropObtained(key)) obtainedDropKeys.Add(key);
    }

    /// <summary>Lets the player find money, and tells of it. False when there is none, or it was found before.</summary>
    public bool TryObatainDrop(string key)
    {
        if (IsDropObtained(key) || ZData.Config.currencyConfig.GetCurrencyDrop(key) is not { } drop) return false;
        ApplyCurrencyInfo(drop.info);
        SetDropObtained(key);
        foreach (var unit in drop.info.units) ZyrelEventManager.Instance.NotifyCurrencyFound(unit.currencyType, unit.amount);
        return true;
    }

    public DraftConsumptionSave? GetDraftConsumption(int topicID, bool autoCreate) =>
        unlockedDraftTopics.Find(topicID, static (topic, id) => topic.topicID == id, autoCreate, static id => new() { topicID = id });

    public bool IsDraftTopicUnlocked(int topicID) => GetDraftConsumption(topicID, autoCreate: false) is not null;
    public void SetDraftTopicUnlocked(int topicID) => GetDraftConsumption(topicID, autoCreate: true);
    public bool IsDraftStepUnlocked(int topicID, int stepID) => GetDraftConsumption(topicID, autoCreate: false)?.IsStepUnlocked(stepID) ?? false;
    public void SetDraftStepUnlocked(int topicID, int stepID) => GetDraftConsumption(topicID, autoCreate: true)!.SetStepUnlocked(stepID);
}
