namespace Zyrel;

/// <summary>One kind of question to the player's progress.</summary>
/// <param name="Code">How it is written in one word, and which member each part of it fills; empty when it stands in groups only.</param>
/// <param name="Asks">The question.</param>
/// <param name="Exists">Whether there is in the story what it asks about.</param>
internal sealed record ZyrelConditionKind(
    ZyrelConditionType Type, string Code, Func<ZyrelCondition, bool> Asks, Func<ZyrelCondition, bool> Exists)
{
    private const string Stage = "stage", One = "one", Two = "two", Text = "text";

    /// <summary>All there is to ask. A new kind is a new row.</summary>
    private static readonly ZyrelConditionKind[] all =
    [
        new(ZyrelConditionType.StageSuccess, $"success:{Stage}:{One}:{Two}",
            static ask => SaveOf(ask)?.stageStatus == StageSaveStatus.Success, static ask => InfoOf(ask) is not null),
        new(ZyrelConditionType.StageFailed, $"failed:{Stage}:{One}:{Two}",
            static ask => SaveOf(ask)?.stageStatus == StageSaveStatus.Failed, static ask => InfoOf(ask) is not null),
        new(ZyrelConditionType.ButterflyEffectTriggered, "",
            static ask => SaveOf(ask)?.IsButterflyEffectTriggered(ask.intParam1) ?? false, static ask => InfoOf(ask)?.GetButterflyEffectByLocalID(ask.intParam1) is not null),
        new(ZyrelConditionType.TaskFinished, "",
            static ask => SaveOf(ask)?.GetTaskStatusByLocalID(ask.intParam1) == StageTaskStatus.Finished, HasTask),
        new(ZyrelConditionType.TaskFailed, "",
            static ask => SaveOf(ask)?.GetTaskStatusByLocalID(ask.intParam1) == StageTaskStatus.Failed, HasTask),
        new(ZyrelConditionType.ClueCollected, "",
            static ask => SaveOf(ask)?.IsClueCollected(ask.intParam1) ?? false, static ask => InfoOf(ask)?.GetClueByLocalID(ask.intParam1) is not null),
        new(ZyrelConditionType.GeoNoteCollected, "",
            static ask => ZData.Save.geographyNoteSave.IsGeoNoteCollected(ask.intParam1),
            static ask => ZData.Config.geographyNoteConfig.GetGeographyNoteByID(ask.intParam1) is not null),
        new(ZyrelConditionType.StoryEventActive, $"event:{Stage}:{One}:{Two}",
            static ask => SaveOf(ask)?.IsStoryEventActive(ask.intParam1, ask.intParam2) ?? false,
            static ask => InfoOf(ask)?.GetStoryEvent(ask.intParam1)?.GetOverrideOption(ask.intParam2) is not null),
        new(ZyrelConditionType.QuestEventActive, $"quest:{Stage}:{One}:{Two}",
            static ask => SaveOf(ask)?.IsQuestEventActive(ask.intParam1, checkOverrideLevel: true) ?? false, HasQuestEvent),
        // It happened, but something of a higher level counts instead.
        new(ZyrelConditionType.QuestEventOverride, "",
            static ask => SaveOf(ask) is { } save && save.IsQuestEventActive(ask.intParam1, checkOverrideLevel: false)
                && !save.IsQuestEventActive(ask.intParam1, checkOverrideLevel: true), HasQuestEvent),
        new(ZyrelConditionType.MindmapNode, $"mindnode:{One}:{Two}",
            static ask => BoardOf(ask)?.HasOnMap(ask.intParam2) ?? false,
            static ask => ZData.Config.mindmapConfig.Get(ask.intParam1)?.GetNode(ask.intParam2) is not null),
        new(ZyrelConditionType.MindmapTag, $"mindtag:{One}:{Text}",
            static ask => BoardOf(ask) is { } board && NodesOf(ask).All(node => board.HasOnMap(node.id)), static ask => NodesOf(ask).Any()),
    ];

    private readonly string[] parts = Code.Split(':');

    public static ZyrelConditionKind? Of(ZyrelConditionType type) => Array.Find(all, kind => kind.Type == type);
    public static ZyrelConditionKind? Of(string word) =>
        word == "" ? null : Array.Find(all, kind => kind.parts[0].Equals(word, StringComparison.OrdinalIgnoreCase));

    /// <summary>Makes the condition that a code stands for. What is missing or no number stays 0.</summary>
    public ZyrelCondition Read(string[] words)
    {
        var condition = new ZyrelCondition { conditionType = Type };
        foreach (var (part, word) in parts.Zip(words).Skip(1))
            switch (part)
            {
                case Stage: condition.stageIDPair = new(word); break;
                case One: condition.intParam1 = int.TryParse(word, out var one) ? one : 0; break;
                case Two: condition.intParam2 = int.TryParse(word, out var two) ? two : 0; break;
                case Text: condition.stringParam = word; break;
            }
        return condition;
    }

    private static StageInfo_SaveData? SaveOf(ZyrelCondition ask) => ask.stageIDPair.StageSave;
    private static StageInfo? InfoOf(ZyrelCondition ask) => ask.stageIDPair.StageInfo;
    private static bool HasTask(ZyrelCondition ask) => InfoOf(ask)?.GetTaskByLocalID(ask.intParam1) is not null;
    private static bool HasQuestEvent(ZyrelCondition ask) => InfoOf(ask)?.GetQuestEvent(ask.intParam1) is not null;
    private static ZyrelMindMap_Save? BoardOf(ZyrelCondition ask) => ZData.Save.mindmapSave.Get(ask.intParam1, autoCreate: false);
    private static IEnumerable<ZyrelMindNode> NodesOf(ZyrelCondition ask) =>
        ZData.Config.mindmapConfig.Get(ask.intParam1)?.EnumerateNodesByTag(ask.stringParam) ?? [];
}
