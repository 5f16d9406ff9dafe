namespace Zyrel;

/// <summary>What there is to ask.</summary>
public enum ZyrelDataCheckActionCategory
{
    StageTaskCheckStatus = 0,
    StageClueCheckCollected = 1,
    StageCheckpointCheckUnlocked = 2,
    StageCheckButterflyEffect = 3,
    StoryGadgetCheckCollected = 4,
    GeographyNoteCheckCollected = 5,
    ZyrelGlobalVariable = 6,
    ZyrelSceneVariable = 7,
    CheckAccessFlag = 8,
    StoryEvent = 9,
    QuestEvent = 10,
    ButterflyEffectPermit = 11,
    TrivialRewriteTag = 12,
    CurrencyDropCollected = 13,

    /// <summary>Out of use; the answer is no.</summary>
    MinigameRefSceneVar = 14,
    Memorie = 15,
    StageSettled = 16,
}
