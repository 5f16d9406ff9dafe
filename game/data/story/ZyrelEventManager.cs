namespace Zyrel;

/// <summary>Tells screens what has just happened in the story. They outlive no scene, so each takes its callbacks back when it goes.</summary>
public sealed partial class ZyrelEventManager
{
    public static ZyrelEventManager Instance { get; } = new();

    public delegate void StageEndDelegate(StageInfo stage, bool showPauseUI);
    public delegate void StageRoleChangeDelegate(string? roleName);
    public delegate void StageButterflyEffectDelegate(StageIDPair stage, int effectID, bool isNew);
    public delegate void StageTaskStatusDelegate(int storylineID, int localStageID, int localTaskID, StageTaskStatus prevStatus);
    public delegate void StageClueDelegate(int storylineID, int localStageID, int localClueID, bool isNew);
    public delegate void StageCheckpointDelegate(int storylineID, int localStageID, int localCheckpointID, bool isNew);
    public delegate void TutorialDelegate(int tutorialGroupID, int tutorialNoteID, bool isNew);
    public delegate void CurrencyDelegate(CurrencyType type, int amount);
    public delegate void ZyrelGenericIDCollectDelegate(int id, bool isNew);

    // Whoever listens to one of these three calls onEnd once, when the player has seen it or when there is nothing to see.
    public delegate void ZyrelGenericIDCallbackDelegate(int id, bool isNew, ZyrelVoidDelegate? onEnd);
    public delegate void StageStoryEventDelegate(
        StageIDPair stage, int eventID, int optionID, bool isNew, ZyrelVoidDelegate? onEnd, NewEventPopup.CallbackPhase callbackPhase);
    public delegate void StageQuestEventDelegate(
        StageIDPair stage, int eventID, bool isNew, ZyrelVoidDelegate? onEnd, NewEventPopup.CallbackPhase callbackPhase);

    public event StageEndDelegate? OnStageEnd;
    public event StageRoleChangeDelegate? OnStageRoleChange;
    public event StageButterflyEffectDelegate? OnStageButterflyEffect;
    public event StageTaskStatusDelegate? OnStageTaskStatusChange;
    public event StageClueDelegate? OnStageClueCollected;
    public event StageCheckpointDelegate? OnStageCheckpointUnlocked;
    public event ZyrelGenericIDCollectDelegate? OnStoryGadgetCollected;
    public event ZyrelGenericIDCollectDelegate? OnGeographyNoteReveal;
    public event ZyrelGenericIDCallbackDelegate? OnMemorieCollected;
    public event TutorialDelegate? OnTutorialTriggeredEvent;
    public event StageStoryEventDelegate? OnStageStoryEventChange;
    public event StageQuestEventDelegate? OnStageQuestEventChange;
    public event ZyrelGenericIDCollectDelegate? OnMindmapQED;
    public event CurrencyDelegate? OnCurrencyFound;
}
