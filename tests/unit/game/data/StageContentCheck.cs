using System.Text.RegularExpressions;

namespace Zyrel.Tests;

/// <summary>What the stages' files say about one another.</summary>
public partial class StageContentCheck
{
    [GeneratedRegex("\"(?:play |minigameKey\": \")(\\w+)\"")]
    private static partial Regex PlayedGame { get; }

    [GeneratedRegex("\\bcs_\\w+")]
    private static partial Regex Cutscene { get; }

    [GeneratedRegex("\"(?:note down |sceneVar\\w+\": \")([^\"]+)\"")]
    private static partial Regex Noted { get; }

    [GeneratedRegex("(?:noted down |optionalConditionSceneVar\": \")([^\":]+)")]
    private static partial Regex Asked { get; }

    [GeneratedRegex("\"group\": \"(\\w+)\"")]
    private static partial Regex Heard { get; }

    /// <summary>Whoever misspells it asks for something that never happens.</summary>
    [Fact]
    public void WhatIsAskedForIsNotedDownSomewhere() => Assert.Empty(WordsOf(Asked).Except(WordsOf(Noted)));

    /// <summary>Any other group would play on when the game mutes its own.</summary>
    [Fact]
    public void WhatIsHeardIsInAGroupThatTheGameKnows()
    {
        using var player = new TestPlayer();
        Assert.Empty(WordsOf(Heard).Except(Enum.GetValues<ZyrelSoundMixerGroup>().Select(ZData.Config.soundConfig.GetMixerGroup)));
    }

    [Fact]
    public void RulesNameCardsThatAreInTheGame() => Assert.All(Config.All<ZyrelMinigameCardGameConfig>(), static game =>
    {
        var (rules, cards) = (game.rule.matches, game.playerDeck.cards.Concat(game.enemyDeck.cards));
        Assert.Empty(rules.SelectMany(static rule => (string[])[rule.questionKey, rule.answerKey]).Except(cards.Select(static card => card.key).Append(ZyrelCardKeyMatchPair.Any)));
        Assert.Empty(rules.Select(static rule => rule.resultKey).Except(game.resultDeck.cards.Select(static card => card.key).Append("")));
    });

    private static IEnumerable<string> WordsOf(Regex pattern) => Directory.GetFiles(ContentFolder.Root, "*.json", SearchOption.AllDirectories)
        .SelectMany(file => pattern.Matches(File.ReadAllText(file)).Select(static match => match.Groups[1].Value));

    [Fact]
    public void EveryStageFitsIntoTheStory()
    {
        using var player = new TestPlayer();
        var config = ZData.Config;
        var faults = new List<string>();
        var cards = config.book.postPages.SelectMany(static page => page.templateTemplate.Get<PageContentStoryStages>()?.stageIDPairs ?? []).ToArray();

        foreach (var stage in Config.All<StageInfo>())
        {
            var name = stage.IDPair;
            foreach (var scene in stage.subScenes.Select(scene => scene.filename).Append(stage.stageSceneName))
                Expect(ContentFolder.Has($"scenes/{scene}"), $"{name}: scene {scene}");
            foreach (var words in new[] { stage.stageName, stage.stageComment }) Expect(words.StartsWith("$<"), $"{name}: {words} is said in one language only");
            // The prologue begins by itself.
            Expect(name.storylineID == 0 || config.storylines.initialUnlockedStages!.Contains(name)
                || Array.Exists(config.storylines.dependency.dependencyList, row => row.stageIDPair.Equals(name) && row.unlockConditionGroup != 0), $"{name}: nothing opens it");
            Expect(stage.columnInGrid < 0 || Config.All<StageInfo>().Count(other => other.GetStorylineID() == name.storylineID && other.columnInGrid == stage.columnInGrid) == 1,
                $"{name}: another stage lies in column {stage.columnInGrid}");
            Expect(name.storylineID == 0 || config.book.GetStoryGridPageInfo(name) is not null, $"{name}: no page of the journal has column {stage.columnInGrid}");
            Expect(name.storylineID == 0 || cards.Contains(name), $"{name}: no card among the hours of its person");
            Expect(config.locationConfig.GetLocation(stage.location) is not null, $"{name}: location {stage.location}");
            Expect(config.locationConfig.GetDaypart(stage.daypart) is not null, $"{name}: daypart {stage.daypart}");
            Expect(config.roleIconConfig.GetInfo(stage.stageRoleIconKey) is not null, $"{name}: role {stage.stageRoleIconKey}");
            foreach (var (id, next) in stage.questChain.chains.EnumerateIDPairs())
                Expect(stage.GetQuestEvent(id) is not null && stage.GetQuestEvent(next) is not null, $"{name}: quest {id}-{next}");
            var places = stage.questChain.events.SelectMany(static ev => ev.HasExtraStamp ? [ev.grid, ev.ExtraStampGrid] : (GridXY[])[ev.grid]).ToArray();
            foreach (var place in places.Distinct()) Expect(places.Count(place.Equals) == 1, $"{name}: two quest cards lie at {place.row}, {place.column}");
            // Or leaving in the midst of a later visit could take it back.
            foreach (var won in stage.questChain.GetSuccessEvents())
                Expect(won.overrideLevel == 0 || stage.questChain.events.All(other => other.overrideLevel <= won.overrideLevel), $"{name}: quest {won.id} counts less than what happens on the way");
            foreach (var ev in stage.questChain.events.Where(static ev => ev.IsStart || ev.IsSuccess || ev.IsFail))
                Expect(ev.extraStampInfoText != "", $"{name}: quest {ev.id} lacks extraStampInfoText");
            Expect(stage.failedSummary.info != "" || !stage.subScenes.Select(scene => scene.filename).Append(stage.stageSceneName)
                .Any(scene => File.ReadAllText(ContentFolder.PathOf($"scenes/{scene}.json")).Contains("\"stage fails\"")), $"{name}: can be lost, but lacks failedSummary");
            foreach (var ev in stage.questChain.events.Where(ev => ev.IsEffect))
                Expect(stage.GetEffectChain(ev.effectChainID)?.GetEndOfChain() is not null && stage.GetEffectSlideChain(ev.effectChainID) is not null, $"{name}: effect chain {ev.effectChainID}");
        }

        var conditions = config.conditionConfig;
        foreach (var dependency in config.storylines.dependency.dependencyList)
        {
            Expect(dependency.stageIDPair.IsValid, $"dependency of {dependency.stageIDPair}");
            foreach (var group in new[] { dependency.unlockConditionGroup, dependency.discardConditionGroup })
                Expect(group == 0 || conditions.GetConditionGroup(group) is not null, $"{dependency.stageIDPair}: group {group}");
        }
        foreach (var hidden in conditions.hiddenStoryEvents)
            Expect(hidden.stage.StageInfo?.GetStoryEvent(hidden.storyEventID) is not null && conditions.GetConditionGroup(hidden.revealConditionGroupID) is not null, $"hidden {hidden.stage} #{hidden.storyEventID}");
        foreach (var group in conditions.conditionGroups)
        {
            Expect(Array.TrueForAll(group.subGroups, id => conditions.GetConditionGroup(id) is not null), $"group {group.groupID}: sub-groups");
            foreach (var condition in group.conditions) Expect(condition.NamesSomething(), $"group {group.groupID}: {condition.conditionType} {condition.intParam1}");
        }
        foreach (var scene in Directory.GetFiles(ContentFolder.PathOf("scenes"), "*.json"))
        {
            var words = File.ReadAllText(scene);
            foreach (Match match in PlayedGame.Matches(words))
            {
                var game = config.minigameConfig.GetMinigameVar(match.Groups[1].Value);
                Expect(game is not null, $"{Path.GetFileName(scene)}: there is no minigame {match.Groups[1].Value}");
                if (game is null) continue;
                // Some endings stand in its row, others in its template.
                var lists = game.logicInfo.ruleSets.Select(static ending => ending.triggerCutscene)
                    .Concat(Cutscene.Matches(File.ReadAllText(ContentFolder.PathOf($"templates/{game.asrefTemplate!.Key}.json"))).Select(static list => list.Value));
                foreach (var list in lists) Expect(list == "" || words.Contains($"\"{list}\""), $"{Path.GetFileName(scene)}: plays {game.name}, but its dictionary lacks {list}");
            }
        }
        Assert.Empty(faults);

        void Expect(bool holds, string what)
        {
            if (!holds) faults.Add(what);
        }
    }
}
