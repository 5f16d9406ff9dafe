namespace Zyrel.Tests;

/// <summary>Thinks every thought and tells every evening that the game has, without a screen.</summary>
public class ThoughtTests
{
    private static ZyrelReasonConfig Thoughts => ZData.Config.reasonConfig;

    /// <summary>What went into one thought is gone for the others, so each of them has to do without.</summary>
    [Fact]
    public void EveryThoughtCanBeThoughtThroughInEveryOrder()
    {
        using var player = new TestPlayer();
        foreach (var order in Orders.Of([.. Thoughts.topics.Select(static topic => topic.id)]))
        {
            ZData.Save.reasonSave.save.Clear();
            ZData.Save.reasonSave.inferenceSaves.Clear();
            foreach (var topic in order.Select(id => Thoughts.GetTopic(id)!))
            {
                while (!topic.CheckAllComplete()) Think(topic);
                Assert.All(topic.steps, step => Assert.True(topic.Resume().GetStep(step.id) is { isStepEnd: true }, $"thought {topic.id}, step {step.id}, order {string.Join('/', order)}"));
                Assert.All(topic.steps, static step => Assert.All(step.outputs, static thought => Assert.True(thought.InferenceEventActive)));
            }
        }
        Assert.Empty(player.Game.Errors);
    }

    [Fact]
    public void AThoughtSaysWhatItMissesAndKeepsNothingThatIsWrong()
    {
        using var player = new TestPlayer();
        var topic = Thoughts.GetTopic(1)!;
        Think(topic);
        ReasonRefEventInfo[] answer = [topic.steps[1].inputs[0].isotopes![0], default], wrong = [answer[0], topic.steps[2].inputs[1].isotopes![0]];
        Assert.Equal(new ReasonVerdict(2, IsInferrable: false, IsChaos: false), topic.Judge(answer));
        Assert.Equal(new ReasonVerdict(2, IsInferrable: false, IsChaos: true), topic.Judge(wrong));
        Assert.Null(topic.Infer(answer));
        Assert.Null(topic.Infer(wrong));
        Assert.Equal([1, ReasonSave.WorkingStepID], topic.Resume().steps.Select(static step => step.stepID));
    }

    [Fact]
    public void AThoughtThatWaitedForAnotherOneIsGoneOnWith()
    {
        using var player = new TestPlayer();
        ReasonRefEventInfo seen = ReasonRefEventInfo.StoryEventRef(new(1, 1), 1, 0), late = ReasonRefEventInfo.InferEventRef(new(1, 1), 2);
        var topic = new ReasonTopic { id = 9, steps = [new() { id = 1, inputs = [new() { isotopes = [seen] }] }, new() { id = 2, inputs = [new() { isotopes = [late] }] }] };
        Assert.NotNull(topic.Infer([seen, default]));
        Assert.True(topic.IsThoughtThrough);
        Assert.Single(topic.Resume().steps);
        topic.Resume().isEnd = true;
        ZData.Save.reasonSave.SetInferenceEvent(late);
        Assert.False(topic.IsThoughtThrough || topic.Resume().isEnd);
        Assert.NotNull(topic.Infer([late, default]));
        Assert.True(topic.IsThoughtThrough);
    }

    /// <summary>Of the first of these hours only cards are left that nobody has found, of the second nothing at all.</summary>
    [Theory, InlineData(1), InlineData(2)]
    public void TheNextStepDoesNotBeginInAnHourWhereNothingCanBeTaken(int looked)
    {
        using var screen = new TestScreen();
        var topic = Thoughts.GetTopic(2)!;
        foreach (var known in topic.steps.SelectMany(static step => step.inputs).Select(static input => input.isotopes![0]).Where(static ev => !ev.IsInference))
            known.stage.GetOrCreateStageSave!.SetStoryEventActive(known.eventID, known.overrideOptionID);
        var envelope = new Template("thinking/envelope").Make<ZyrelEventPicker>(screen.Canvas);
        envelope.Init(topic, topic.EnumerateStages(), isForReasoning: true);
        envelope.SelectStage(new(4, looked), 0);
        envelope.RefreshCurrentStage();
        Assert.Equal(new StageIDPair(4, looked).StageInfo!.stageName, envelope.infoText.Words);
        Think(topic);
        Think(topic);
        envelope.RefreshCurrentStage();
        Assert.Equal(topic.refStage.StageInfo!.stageName, envelope.infoText.Words);
    }

    /// <summary>Also when the mouse has left it: two cards would be lit, and only the first press would turn it.</summary>
    [Fact]
    public void KeysGoOnFromTheCardThatTheyTurn()
    {
        using var screen = new TestScreen();
        var stage = new StageIDPair(1, 1);
        foreach (var option in (int[])[10, 20]) stage.GetOrCreateStageSave!.SetStoryEventActive(2, option);
        var envelope = new Template("thinking/envelope").Make<ZyrelEventPicker>(screen.Canvas);
        envelope.Init(Thoughts.GetTopic(1)!, [stage], isForReasoning: true);
        envelope.ToggleUI(true);
        screen.Game.RunSeconds(1);
        screen.Hold(InputFrame.Empty);
        var card = envelope.Object.GetAllBelow<StageEventStamp>()[1];
        card.NotifyHover(true);
        card.NotifyHover(false);
        screen.Press(TestScreen.Keys(Key.Tab));
        Assert.Same(card, envelope.layer.Navi.LocalSelected);
    }

    [Fact]
    public void AWayThatTheStoryHasNoMoreLeavesTheCardOfTheEvent()
    {
        using var player = new TestPlayer();
        var known = ReasonRefEventInfo.StoryEventRef(new(1, 1), 9, 77);
        Assert.Equal(known.StoryEvent!.info, known.Card);
    }

    /// <summary>Every right answer is given once, and before it every wrong one.</summary>
    [Fact]
    public void EveryEveningCanBeToldToEachOfItsEnds()
    {
        using var player = new TestPlayer();
        foreach (var topic in ZData.Config.draftConfig.topics)
        {
            var replies = topic.steps.Select(static step => step.wrongStepID).Where(static id => id > 0).ToHashSet();
            var ends = topic.steps.Where(step => step.IsLastStep && !replies.Contains(step.id)).Select(static step => step.id).Order();
            Tell(topic, []);
            Assert.Equal(ends, ZData.Save.draftSave.EnumerateEndDrafts(topic.id).Select(static draft => draft.GetLastStepID()).Order());
            Assert.All(topic.steps.Where(static step => step.IsUnlockEffectType), static step => Assert.True(ZData.Save.draftSave.IsButterflyEventHinted(step.unlockEffect)));
        }
        Assert.Empty(player.Game.Errors);
    }

    /// <summary>Opened, it would hold the player on an empty board.</summary>
    [Theory]
    [InlineData(99, 1)]
    [InlineData(1, 99)]
    public void ADraftOfWhatTheGameNoLongerHasIsNotGoneOnWith(int topic, int step)
    {
        using var player = new TestPlayer();
        var drafts = ZData.Save.draftSave;
        drafts.CreateDraft(topic)!.AppendStep(step);
        Assert.Null(drafts.GetTempDraft(topic));
        drafts.ClearTempDrafts();
        drafts.CreateDraft(1)!.AppendStep(1);
        Assert.NotNull(drafts.GetTempDraft(1));
    }

    private static void Think(ReasonTopic topic)
    {
        var step = topic.GetFirstAvailableStep(checkInputEventActive: false, inputs: null);
        Assert.True(step is not null, $"thought {topic.id} lacks a fact that another one has used up");
        ReasonRefEventInfo[] answer = [.. step.inputs.Select(static input => input.isotopes!.First(static ev => !ZData.Save.reasonSave.IsEventUsed(ev)))];
        Assert.True(topic.Judge(answer).IsInferrable);
        Assert.Same(step, topic.Infer(answer));
    }

    /// <summary>Goes on from the answers given so far, in all ways that there are.</summary>
    private static void Tell(DraftTopic topic, (DraftRefEventInfo[] Events, int Option)[] given)
    {
        ZData.Save.draftSave.ClearTempDrafts();
        var draft = ZData.Save.draftSave.CreateDraft(topic.id)!;
        draft.AppendStep(topic.GetFirstStep()!.id);
        foreach (var (events, option) in given) Assert.True(topic.TryGoOn(draft, events, option, out _));
        if (draft.isEnd) return;
        var step = topic.GetStep(draft.GetLastStepID())!;
        (DraftRefEventInfo[], int)[] answers = step.IsQuestionType ? [(step.eventAnswer.events, step.optionAnswerID), .. step.branches.Select(static branch => (branch.eventAnswer.events, branch.optionAnswerID))] : [([], 0)];
        if (step.IsQuestionType)
        {
            var wrong = step.options.Select(static option => option.id).Except(answers.Select(static answer => answer.Item2)).FirstOrDefault(-1);
            Assert.False(topic.TryGoOn(draft, [.. step.eventAnswer.events.Select(static _ => new DraftRefEventInfo(new(9, 9), 9))], wrong, out var reply));
            Assert.NotNull(reply);
            Assert.Equal((step.id, false), (draft.GetLastStepID(), draft.steps[^1].isStepEnd));
        }
        foreach (var answer in answers) Tell(topic, [.. given, answer]);
    }
}
