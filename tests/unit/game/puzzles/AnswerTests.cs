namespace Zyrel.Tests;

/// <summary>Events are letters here; '-' is an empty slot.</summary>
public class AnswerTests
{
    private static DraftRefEventInfo Event(char letter) => letter == '-' ? default : new(new(1, 1), letter);
    private static DraftRefEventInfo[] Events(string letters) => [.. letters.Select(Event)];
    private static ReasonRefEventInfo[] Facts(string letters) => [.. letters.Select(letter => new ReasonRefEventInfo(Event(letter)))];

    [Theory]
    [InlineData("AB", "BA", false, true)]
    [InlineData("AB", "AA", false, false)]
    [InlineData("AB", "A", false, false)]
    [InlineData("AB", "ABC", false, false)]
    [InlineData("AB", "A-", false, false)]
    [InlineData("AA", "AA", false, true)]
    [InlineData("AB", "AB", true, true)]
    [InlineData("AB", "BA", true, false)]
    public void ADraftWantsEveryEventOnce(string expected, string given, bool inOrder, bool matches)
    {
        using var player = new TestPlayer();
        Assert.Equal(matches, new DraftEventAnswer { events = Events(expected), checkOrder = inOrder }.MatchMultiple(Events(given)));
    }

    [Fact]
    public void BranchesComeBeforeTheMainAnswer()
    {
        using var player = new TestPlayer();
        var question = new DraftStep
        {
            type = DraftStepType.Question,
            eventAnswer = new() { events = Events("AB") },
            options = [new() { id = 1 }],
            optionAnswerID = 1,
            nextStepID = 3,
            wrongStepID = 90,
            branches = [new() { eventAnswer = new() { events = Events("AC") }, optionAnswerID = 2, nextStepID = 5 }],
        };
        Assert.Equal((true, 3), (question.TryGetNextStepID(Events("BA"), out var next), next));
        Assert.Equal((true, 5), (question.TryGetNextStepID(Events("CA"), out next), next));
        Assert.Equal((false, 90), (question.TryGetNextStepID(Events("C"), out next), next));
        Assert.Equal((true, 5), (question.TryGetNextStepID(2, out next), next));
        Assert.Equal((false, 90), (question.TryGetNextStepID(7, out next), next));
        Assert.Equal((false, 0), (question.TryGetNextStepID(out next), next));
        Assert.Single(player.Game.Errors);
    }

    /// <summary>It would stay open for ever, and in the way of every other one.</summary>
    [Fact]
    public void ADraftEndsWhereItsAnswerLeadsNowhereThoughAnotherOneGoesOn()
    {
        using var player = new TestPlayer();
        var topic = new DraftTopic
        {
            steps = [new() { id = 1, type = DraftStepType.Question, options = [new() { id = 1 }, new() { id = 2 }], optionAnswerID = 1, branches = [new() { optionAnswerID = 2, nextStepID = 2 }] }, new() { id = 2 }],
        };
        var draft = new DraftSave();
        draft.AppendStep(1);
        Assert.True(topic.TryGoOn(draft, [], 1, out _));
        Assert.True(draft.isEnd);
    }

    /// <summary>Slots are parted by '/'; each holds the facts that would do.</summary>
    [Theory]
    [InlineData("A", "-A", true, true, 0)]
    [InlineData("A/A", "AA", true, true, 2)]
    [InlineData("A", "AA", false, false, 1)]
    [InlineData("AB/A", "AB", false, false, 1)]
    [InlineData("A/B", "B-", true, false, 1)]
    [InlineData("A", "--", false, false, 0)]
    public void ReasoningTakesTheFirstFreeSlot(string slots, string given, bool fits, bool fitsFully, int count)
    {
        using var player = new TestPlayer();
        var step = new ReasonStep { inputs = [.. slots.Split('/').Select(slot => new ReasonEventIsotope { isotopes = Facts(slot) })] };
        Assert.Equal((fits, fitsFully, count),
            (step.MatchInputs(Facts(given), fullMatch: false), step.MatchInputs(Facts(given), fullMatch: true), step.GetInputMatchCount(Facts(given))));
    }

    [Fact]
    public void AFactServesOnce()
    {
        using var player = new TestPlayer();
        var save = ZData.Save.reasonSave;
        var topic = save.GetReason(1, autoCreate: true)!;
        Assert.Equal(0, topic.GetLastStepID());
        var step = topic.AppendStep(-1);
        step.SetEvents(Facts("A-"));
        Assert.False(save.IsEventUsed(Facts("A")[0]));
        step.isStepEnd = true;
        Assert.True(save.IsEventUsed(Facts("A")[0]));
        save.SetInferenceEvent(Facts("B")[0]);
        Assert.Empty(save.inferenceSaves);
    }

    [Fact]
    public void OneDraftIsOpenAndOneIsKeptForEachEnding()
    {
        var save = new ZyrelDraftSaveData();
        foreach (var ending in (int[])[40, 41, 40])
        {
            var draft = save.CreateDraft(3)!;
            Assert.Null(save.CreateDraft(5));
            draft.AppendStep(ending);
            save.RemoveOldDraft(3, ending);
            draft.isEnd = true;
        }
        save.CreateDraft(5);
        save.ClearTempDrafts();
        Assert.Equal([41, 40], save.EnumerateEndDrafts(3).Select(draft => draft.GetLastStepID()));
        Assert.Equal(41, save.GetEndDraft(3, 0)!.GetLastStepID());
    }
}
