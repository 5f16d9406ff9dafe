namespace Zyrel;

/// <summary>What there is to write.</summary>
public enum ZyrelDataSetActionCategory
{
    StageTaskSetStatus = 0,
    StageClueSetCollected = 1,
    StageCheckpointSetUnlocked = 2,
    StageButterflyEffect = 3,
    StoryGadgetSetCollected = 4,
    GeographyNoteSetReveal = 5,
    TutorialTrigger = 6,
    ZyrelGlobalVariable = 7,
    StageEnd = 8,
    ZyrelSceneVariable = 9,
    StageClueSetDiscarded = 10,
    SetAccessFlag = 11,
    AllowRuntimeFastForward = 12,
    StageLoad = 13,
    StoryEvent = 14,
    QuestEvent = 15,
    ButterflyEffectZone = 16,
    CurrencyDrop = 17,
    Memorie = 18,
}
