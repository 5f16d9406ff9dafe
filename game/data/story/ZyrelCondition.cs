namespace Zyrel;

/// <summary>One question to the player's progress; what the numbers mean depends on its type.</summary>
public sealed partial class ZyrelCondition
{
    public ZyrelConditionType conditionType;
    public StageIDPair stageIDPair;
    public int intParam1;
    public int intParam2;
    public string stringParam = "";

    /// <summary>A stage that the player has not reached answers no.</summary>
    public bool Evaluate() => conditionType switch
    {
        ZyrelConditionType.StageSuccess => Evaluate_StageStatus(StageSaveStatus.Success),
        ZyrelConditionType.StageFailed => Evaluate_StageStatus(StageSaveStatus.Failed),
        ZyrelConditionType.ButterflyEffectTriggered => Evaluate_StageButterfly(),
        ZyrelConditionType.TaskFinished => Evaluate_StageTaskStatus(StageTaskStatus.Finished),
        ZyrelConditionType.TaskFailed => Evaluate_StageTaskStatus(StageTaskStatus.Failed),
        ZyrelConditionType.ClueCollected => Evaluate_Clue(),
        ZyrelConditionType.GeoNoteCollected => Evaluate_GeoNote(),
        ZyrelConditionType.StoryEventActive => Evaluate_StoryEvent(),
        ZyrelConditionType.QuestEventActive => Evaluate_QuestEventActive(),
        ZyrelConditionType.QuestEventOverride => Evaluate_QuestEventOverridden(),
        ZyrelConditionType.MindmapNode => Evaluate_MindmapNode(),
        ZyrelConditionType.MindmapTag => Evaluate_MindmapTag(),
        ZyrelConditionType.Undefined => true,
        _ => false,
    };

    private bool Evaluate_StageStatus(StageSaveStatus status) => Stage?.stageStatus == status;
    private bool Evaluate_StageButterfly() => Stage?.IsButterflyEffectTriggered(intParam1) ?? false;
    private bool Evaluate_StageTaskStatus(StageTaskStatus status) => Stage?.GetTaskStatusByLocalID(intParam1) == status;
    private bool Evaluate_Clue() => Stage?.IsClueCollected(intParam1) ?? false;
    private bool Evaluate_GeoNote() => ZData.Save.geographyNoteSave.IsGeoNoteCollected(intParam1);
    private bool Evaluate_StoryEvent() => Stage?.IsStoryEventActive(intParam1, intParam2) ?? false;
    private bool Evaluate_QuestEventActive() => Stage?.IsQuestEventActive(intParam1, checkOverrideLevel: true) ?? false;

    /// <summary>It happened, but something of a higher level counts instead.</summary>
    private bool Evaluate_QuestEventOverridden() => Stage is { } stage
        && stage.IsQuestEventActive(intParam1, checkOverrideLevel: false) && !stage.IsQuestEventActive(intParam1, checkOverrideLevel: true);

    private bool Evaluate_MindmapNode() => Map?.HasOnMap(intParam2) ?? false;
    private bool Evaluate_MindmapTag() => Map is { } map
        && (ZData.Config.mindmapConfig.Get(intParam1)?.EnumerateNodesByTag(stringParam).All(node => map.HasOnMap(node.id)) ?? true);

    private StageInfo_SaveData? Stage => stageIDPair.StageSave;
    private ZyrelMindMap_Save? Map => ZData.Save.mindmapSave.Get(intParam1, autoCreate: false);
}

public enum ZyrelConditionType
{
    StageSuccess,
    StageFailed,
    ButterflyEffectTriggered,
    TaskFinished,
    TaskFailed,
    ClueCollected,
    GeoNoteCollected,
    StoryEventActive,
    QuestEventActive,
    QuestEventOverride,
    MindmapNode,
    MindmapTag,
    Undefined,
}
