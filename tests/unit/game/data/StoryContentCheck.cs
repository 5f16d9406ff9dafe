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

        foreach (var map in config.mindmapConfig.maps) Expect(map.refStage.IsValid, $"map {map.id}: about {map.refStage}");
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
                Expect(jump.eventID == 0 ? jump.stage.IsNull || jump.stage.IsValid : Exists(jump), $"map {map.id}: {node.id} to {jump}");
                foreach (var condition in node.unlockCondition.conditions.Concat(node.hideUntilCondition.conditions))
                    Expect(condition.NamesSomething(), $"map {map.id}: {node.id} waits for {node.conditionCode} {node.hideUntilConditionCode}");
            }

        foreach (var topic in config.draftConfig.topics) Expect(topic.GetFirstStep() is not null, $"draft {topic.id} has no steps");
        foreach (var topic in config.draftConfig.topics)
            foreach (var step in topic.steps)
            {
                foreach (var next in step.branches.Select(branch => branch.nextStepID).Append(step.nextStepID).Append(step.wrongStepID))
                    Expect(next == 0 || topic.GetStep(next) is not null, $"draft {topic.id}: {step.id} to {next}");
                foreach (var option in step.IsOptionQuestion ? step.branches.Select(branch => branch.optionAnswerID).Append(step.optionAnswerID) : [])
                    Expect(step.GetOptionInfo(option) is not null, $"draft {topic.id}: {step.id} to option {option}");
                Expect(Array.TrueForAll(step.branches, branch => branch.eventAnswer.EventCount == step.EventCount), $"draft {topic.id}: {step.id} lacks places for a branch, or has too many");
                foreach (var ev in step.branches.SelectMany(branch => branch.eventAnswer.events).Concat(step.eventAnswer.events).Append(step.unlockEffect))
                    Expect(ev.IsNull || CanBeGiven(ev), $"draft {topic.id}: {step.id} to {ev}");
            }

        foreach (var topic in config.reasonConfig.topics)
            foreach (var step in topic.steps)
            {
                Expect(step is { inputs.Length: 1 or 2, outputs.Length: > 0 }, $"topic {topic.id}: {step.id} takes one or two things and makes another");
                foreach (var fact in step.inputs.SelectMany(input => input.EnumerateIsotopes()).Concat(step.outputs))
                    Expect(fact.IsInference ? fact.InferenceEvent is not null : CanBeGiven(new(fact.stage, fact.eventID, fact.overrideOptionID)), $"topic {topic.id}: {fact}");
            }

        // What one step can take, another one may have to do without.
        foreach (var fact in config.reasonConfig.topics.SelectMany(topic => topic.steps).SelectMany(step => step.inputs.SelectMany(input => input.EnumerateIsotopes()).Distinct()).GroupBy(fact => fact))
            Expect(fact.Count() == 1, $"{fact.Count()} steps of thoughts take {fact.Key}");

        var timeline = config.timelineConfig;
        foreach (var daypart in timeline.dayparts)
        {
            var (day, part) = (daypart.timespan.day, daypart.timespan.daypart);
            Expect(timeline.GetDay(day) is not null && config.locationConfig.GetDaypart($"{part}") is not null, $"timeline: day {day}, part {part}");
            foreach (var mark in daypart.timemarks)
            {
                Expect(mark.unlockInfo is var when && (when.storyEventID == 0 ? when.stage.StageInfo is not null : Exists(new(when.stage, when.storyEventID))), mark.infoText);
                foreach (var role in mark.EnumerateRoleKeys()) Expect(Array.Exists(timeline.roles, known => known.key == role), $"{mark.infoText}: {role}");
            }
        }

        foreach (var region in config.geographyNoteConfig.regions)
            foreach (var id in region.EnumerateNoteIDs())
                Expect(config.geographyNoteConfig.GetGeographyNoteByID(id) is not null, $"region {region.key}: note {id}");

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

    /// <summary>Of what can happen in several ways, the envelope always holds one of them.</summary>
    private static bool CanBeGiven(DraftRefEventInfo ev) => Exists(ev) && (ev.overrideOptionID != 0 || !ev.stage.StageInfo!.GetStoryEvent(ev.eventID)!.HasOverrideOption);

    private static bool Exists(DraftRefEventInfo ev) => ev.stage.StageInfo?.GetStoryEvent(ev.eventID)?.GetOverrideOption(ev.overrideOptionID) is not null;
}
