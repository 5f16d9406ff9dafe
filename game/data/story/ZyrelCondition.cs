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
        ZyrelConditionType.StageSuccess => Stage is { IsFinishedSuccess: true },
        ZyrelConditionType.StageFailed => Stage is { IsFinishedFailed: true },
        ZyrelConditionType.ButterflyEffectTriggered => Stage?.IsButterflyEffectTriggered(intParam1) ?? false,
        ZyrelConditionType.TaskFinished => Stage?.GetTaskStatusByLocalID(intParam1) == StageTaskStatus.Finished,
        ZyrelConditionType.TaskFailed => Stage?.GetTaskStatusByLocalID(intParam1) == StageTaskStatus.Failed,
        ZyrelConditionType.ClueCollected => Stage?.IsClueCollected(intParam1) ?? false,
        ZyrelConditionType.GeoNoteCollected => ZData.Save.geographyNoteSave.IsGeoNoteCollected(intParam1),
        ZyrelConditionType.StoryEventActive => Stage?.IsStoryEventActive(intParam1, intParam2) ?? false,
        ZyrelConditionType.QuestEventActive => Stage?.IsQuestEventActive(intParam1, checkOverrideLevel: true) ?? false,
        ZyrelConditionType.QuestEventOverride => Stage is { } stage
            && stage.IsQuestEventActive(intParam1, checkOverrideLevel: false) && !stage.IsQuestEventActive(intParam1, checkOverrideLevel: true),
        ZyrelConditionType.MindmapNode => Map?.HasOnMap(intParam2) ?? false,
        ZyrelConditionType.MindmapTag => Map is { } map
            && (ZData.Config.mindmapConfig.Get(intParam1)?.EnumerateNodesByTag(stringParam).All(node => map.HasOnMap(node.id)) ?? true),
        ZyrelConditionType.Undefined => true,
        _ => false,
    };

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
