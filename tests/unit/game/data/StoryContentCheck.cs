namespace Zyrel.Tests;

/// <summary>What the story's files say about one another.</summary>
public class StoryContentCheck
{
    [Fact]
    public void EveryReferenceLeadsSomewhere()
    {
        using var player = new TestPlayer();
        var config = ZData.Config;
        var lost = new List<string>();

        foreach (var map in config.mindmapConfig.maps)
            foreach (var qed in map.EnumerateQEDNodes())
            {
                var way = map.qedChains.EnumerateIdsFromChainEndWith(qed.id, inReverse: false).ToList();
                Expect(way.Count > 1 && way.TrueForAll(id => map.FindNode(id) is not null), $"map {map.id}: the way to {qed.id}, {string.Join('-', way)}");
            }

        foreach (var map in config.mindmapConfig.maps)
            foreach (var node in map.nodes)
            {
                Expect(HasBeginning(map, node), $"map {map.id}: {node.id} follows from itself");
                foreach (var outlet in node.link.EnumerateOutlets())
                    Expect(map.nodes.Exists(other => other.id == outlet.linkedNodeID), $"map {map.id}: {node.id} to {outlet.linkedNodeID}");
                var jump = new DraftRefEventInfo(node.qedJumpToStage, node.extra.qedTargetButterflyEventId);
                if (jump.eventID != 0) Expect(Exists(jump), $"map {map.id}: {node.id} to {jump}");
            }

        foreach (var topic in config.draftConfig.topics)
            foreach (var step in topic.steps)
            {
                foreach (var next in step.branches.Select(branch => branch.nextStepID).Append(step.nextStepID).Append(step.wrongStepID))
                    Expect(next == 0 || topic.GetStep(next) is not null, $"draft {topic.id}: {step.id} to {next}");
                foreach (var ev in step.branches.SelectMany(branch => branch.eventAnswer.events).Concat(step.eventAnswer.events).Append(step.unlockEffect))
                    Expect(ev.IsNull || Exists(ev), $"draft {topic.id}: {step.id} to {ev}");
            }

        foreach (var topic in config.reasonConfig.topics)
            foreach (var step in topic.steps)
                foreach (var fact in step.inputs.SelectMany(input => input.EnumerateIsotopes()).Concat(step.outputs))
                    Expect(fact.IsInference ? fact.InferenceEvent is not null : Exists(new(fact.stage, fact.eventID, fact.overrideOptionID)), $"topic {topic.id}: {fact}");

        foreach (var mark in config.timelineConfig.dayparts.SelectMany(daypart => daypart.timemarks))
            Expect(mark.unlockInfo is var when && (when.storyEventID == 0 ? when.stage.StageInfo is not null : Exists(new(when.stage, when.storyEventID))), mark.infoText);

        Assert.Empty(lost);

        void Expect(bool isThere, string what)
        {
            if (!isThere) lost.Add(what);
        }
    }

    private static bool HasBeginning(ZyrelMindMap map, ZyrelMindNode? node)
    {
        for (var steps = 0; steps < map.nodes.Count && node is not null; steps++) node = map.GetParentNode(node.id);
        return node is null;
    }

    private static bool Exists(DraftRefEventInfo ev) => ev.stage.StageInfo?.GetStoryEvent(ev.eventID)?.GetOverrideOption(ev.overrideOptionID) is not null;
}
