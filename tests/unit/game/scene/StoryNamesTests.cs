namespace Zyrel.Tests;

public class StoryNamesTests
{
    /// <summary>What a list says, and what of it does not exist.</summary>
    private static readonly (string Written, string Missing)[] slips =
    [
        ("flag 99", "flag 99"), ("tip 99", "tip 99"), ("checkpoint 99", "checkpoint 99"), ("effect 99", "effect 99"), ("quest 99", "quest 99"),
        ("event 99", "event 99"), ("event 1 option 99", "event 1 option 99"), ("task 99 begins", "task 99"), ("clue 99 discarded", "clue 99"),
        ("if event 99: stop", "event 99"), ("if event 99 of 2-1: stop", "event 99"), ("if event 1 of 9-9: stop", "stage 9-9"), ("unless event 99 allowed: stop", "event 99"),
        ("note 99", "note 99"), ("gadget 99", "gadget 99"), ("memory 99", "memory 99"), ("find nothing", "money nothing"), ("remember nobody", "nobody in config/globals.json"),
        ("music nowhere", "music nowhere"), ("sound nowhere", "sound nowhere"), ("open scene nowhere", "scene nowhere"), ("play nothing", "minigame nothing"),
        ("explain 99", "guide 99"), ("show detail 99", "detail 99"), ("page 99", "page 99"), ("played by nobody", "role nobody"),
    ];

    [Fact]
    public void ASlipInAListIsReportedWhereItWasWritten()
    {
        using var player = new TestPlayer();
        using var papers = new Papers().Write("scenes/stage-1-1.json", $$"""
            [{ "name": "Right", "ActionList": ["flag 1", "tip 1", "if event 12 of 1-1: stop", "music evening"], "HotspotRewriteTarget": [{ "unlockButterflyEventID": 3, "targetQuestStage": "2-1" }] }, { "name": "Wrong", "ActionList": [
            {{string.Join(",\n", slips.Select(slip => $"\"{slip.Written}\""))}}], "HotspotRewriteTarget": [
            { "unlockButterflyEventID": 1, "targetQuestStage": "2-1" },
            { "unlockButterflyEventID": 3, "targetQuestStage": "9-9" }] }]
            """);
        SceneFiles.Read("stage-1-1");
        Assert.Equal(slips.Select(slip => slip.Missing).Concat(["butterflyEffect 1", "stage 9-9"]).Select((missing, index) => $"scenes/stage-1-1.json({index + 2}): there is no {missing}"), player.Game.Errors);
    }
}
