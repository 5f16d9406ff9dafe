/*
 * Puts a generated config and a new save in place of the loaded ones, and plays every stage to its
 * end. Both Prepare methods start from this state: one returns the refresh of all unlockables, the
 * other a loop of comparisons between a stage and its alias. The config stays replaced afterwards,
 * so benchmarks that need the real story have to run before these.
 */
namespace Zyrel.Benchmarks;

/// <summary>A story much larger than ours: a hundred stages that open one another, and forty mind maps about them.</summary>
internal static class StoryState
{
    private const int Storylines = 10;
    private const int StagesEach = 10;
    private const int Maps = 40;

    /// <summary>What happens whenever a stage ends.</summary>
    public static Action PrepareUnlocking()
    {
        Play();
        return ZData.Save.storylinesSave.GetStageSaveByID(1, 1, createIfNotFound: true)!.RefreshAllUnlockables;
    }

    /// <summary>
    /// Play is needed here for its config, which holds the alias that makes the two ids equal.
    /// </summary>
    public static Action PrepareComparing()
    {
        Play();
        // Different numbers for one stage: the config names 99-1 as the alias of 1-2, so Equals
        // has to look further than the numbers.
        StageIDPair shown = new(99, 1), own = new(1, 2);
        return () =>
        {
            // The check keeps the result in use and stops the benchmark if the alias is not
            // followed.
            for (var i = 0; i < 10_000; i++)
                if (!shown.Equals(own)) throw new InvalidOperationException("both name the same stage");
        };
    }

    private static void Play()
    {
        // The config comes first, since the saves made below belong to its stages.
        ZyrelDataManager.Instance.ConfigData = Write();
        ZyrelDataManager.Instance.SaveData = new();
        foreach (var stage in Stages())
        {
            var save = stage.GetOrCreateStageSave!;
            // Success also keeps the one StageFailed condition of each group from holding.
            save.SetStageStatus(StageSaveStatus.Success, forceSet: true);
            save.MarkAsRead_Enter();
            for (var ev = 1; ev <= 10; ev++) save.SetStoryEventActive(ev, 0);
            // Includes event 5, which the other seven conditions of each group ask for.
            for (var ev = 1; ev <= 5; ev++) save.SetQuestEventActive(ev);
        }
    }

    /// <summary>
    /// Stage i gets condition group i + 1 for unlocking and for discarding alike. Map id belongs to
    /// stages[id]: map 1 to stage 1-2, map 40 to stage 5-1.
    /// </summary>
    private static ZyrelData Write()
    {
        // An array, because the groups and maps below reach stages by their index.
        var stages = Stages().ToArray();
        return new()
        {
            storylines = new()
            {
                storylines = [.. Enumerable.Range(1, Storylines).Select(id => new StageStoryline
                {
                    storylineID = id, stages = [.. Enumerable.Range(1, StagesEach).Select(MakeStage)],
                })],
                stageIdAliases = [new() { original = new(1, 2), alias = new(99, 1) }],
                dependency = new()
                {
                    dependencyList = [.. stages.Select((stage, i) => new StageDependency { stageIDPair = stage, unlockConditionGroup = i + 1, discardConditionGroup = i + 1 })],
                },
            },
            conditionConfig = new() { conditionGroups = [.. stages.Select((_, i) => MakeGroup(i, stages))] },
            mindmapConfig = new() { maps = [.. Enumerable.Range(1, Maps).Select(id => MakeMap(id, stages[id]))] },
            timelineConfig = new(),
            currencyConfig = new(),
        };
    }

    /// <summary>
    /// Ordered by storyline and then by stage, so index 0 is 1-1 and index 10 is 2-1. The indexes
    /// in Write and MakeGroup rest on this order.
    /// </summary>
    private static IEnumerable<StageIDPair> Stages() =>
        from storyline in Enumerable.Range(1, Storylines) from stage in Enumerable.Range(1, StagesEach) select new StageIDPair(storyline, stage);

    private static StageInfo MakeStage(int id) => new()
    {
        localStageID = id,
        storyEvents = [.. Enumerable.Range(1, 10).Select(ev => new StageStoryEvent { info = { id = ev } })],
        questChain = new()
        {
            chains = new("1-2-3-4-5"),
            events = [.. Enumerable.Range(1, 5).Select(ev => new StageQuestEvent
            {
                info = { id = ev }, type = ev == 1 ? StageQuestEventType.Start : StageQuestEventType.Default, passiveOverrideLevel = true,
            })],
        },
    };

    /// <summary>Seven conditions that hold and one that does not, so that all are asked and nothing is ever discarded.</summary>
    private static ZyrelConditionGroup MakeGroup(int index, StageIDPair[] stages) => new()
    {
        groupID = index + 1,
        conditions = [.. Enumerable.Range(0, 8).Select(i => new ZyrelCondition
        {
            conditionType = i == 7 ? ZyrelConditionType.StageFailed : ZyrelConditionType.QuestEventActive,
            stageIDPair = stages[(index + i) % stages.Length], intParam1 = 5,
        })],
    };

    /// <summary>
    /// The 24 nodes go round the ten story events of the stage: node 1 asks for event 2, node 9 for
    /// event 10 and node 10 for event 1.
    /// </summary>
    private static ZyrelMindMap MakeMap(int id, StageIDPair stage) => new()
    {
        id = id, refStage = stage, unlockMode = TopicUnlockMode.QuestStart,
        nodes = [.. Enumerable.Range(1, 24).Select(node => new ZyrelMindNode { id = node, conditionCode = $"event:{stage}:{node % 10 + 1}" })],
    };
}
