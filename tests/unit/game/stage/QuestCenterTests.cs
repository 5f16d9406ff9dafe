namespace Zyrel.Tests;

public class QuestCenterTests
{
    /// <summary>The screen of all quests for somebody who has begun some of them.</summary>
    private static QuestCenterUI Open(TestScreen screen, params StageIDPair[] begun)
    {
        foreach (var stage in begun) stage.GetOrCreateStageSave!.SetQuestEventActive(stage.StageInfo!.questChain.GetStartEvent()!.id);
        var quests = Assets.Get<Template>("events/quests").Make<QuestCenterUI>();
        screen.Game.RunSeconds(0.5);
        return quests;
    }

    private static string Shown(QuestCenterUI quests) => $"{quests.grid.RefStageInfo?.IDPair}";

    [Fact]
    public void OnlyQuestsThatWereBegunAreTurnedToAndAfterTheLastComesTheFirst()
    {
        using var screen = new TestScreen();
        var quests = Open(screen, new(1, 1), new(3, 1));
        Assert.Equal("1-1", Shown(quests));
        quests.SelectAdjacentStage(next: true);
        Assert.Equal("3-1", Shown(quests));
        quests.SelectAdjacentStage(next: true);
        Assert.Equal("1-1", Shown(quests));
        quests.SelectAdjacentStage(next: false);
        Assert.Equal("3-1", Shown(quests));

        var letters = Scenes.FindAll<StoryGridRoleStamp>().ToDictionary(static letter => letter.Object.Name, static letter => letter.Object.Get<Button>()!.IsInteractable);
        Assert.Equal((true, false, true), (letters["1-1"], letters["2-1"], letters["3-1"]));
    }

    [Fact]
    public void TheQuestBeingPlayedComesBeforeOneThatIsStillOpen()
    {
        using var screen = new TestScreen();
        ZData.Runtime.SetStageSessionIDP(new(3, 1), ZyrelRuntimeData.CheckpointIDNull);
        Assert.Equal("3-1", Shown(Open(screen, new(1, 1), new(3, 1))));
    }

    /// <summary>The first question is there long before drafts are open.</summary>
    [Fact]
    public void AQuestHasAStarUntilItsQuestionWasLookedAt()
    {
        using var screen = new TestScreen();
        new StageIDPair(1, 1).GetOrCreateStageSave!.SetQuestEventActive(1);
        ZData.Save.mindmapSave.RefreshAllUnlockables();
        var quests = Open(screen);
        Assert.True(quests.newmarkMindmap!.Enabled);
        quests.OnClickMindmap();
        Assert.False(Open(screen).newmarkMindmap!.Enabled);
    }

    [Fact]
    public void SomebodyWithoutQuestsSeesAnEmptySheetAndCanGoBack()
    {
        using var screen = new TestScreen();
        var quests = Open(screen);
        Assert.Equal("", Shown(quests));
        quests.SelectAdjacentStage(next: true);
        screen.Hold(InputFrame.Empty);
        screen.Press(TestScreen.Keys(Key.Escape));
        screen.Game.RunSeconds(0.5);
        Assert.True(quests.IsGone);
        Assert.Empty(screen.Game.Errors);
    }

    [Fact]
    public void TheLabelSaysWhatThereIsToDoUntilACardIsLookedAt()
    {
        using var screen = new TestScreen();
        var quests = Open(screen, new StageIDPair(1, 1));
        var label = quests.infoBox.Object.GetBelow<Text>()!;
        var start = quests.grid.RefStageInfo!.questChain.GetStartEvent()!;
        Assert.Equal(L10N.Localize(start.extraStampInfoText, inScene: false), label.Words);
        quests.grid.GetStamp(start.id, autoCreate: false)!.DoHover(true);
        Assert.Equal(L10N.Localize(start.info.text, inScene: false), label.Words);
    }

    [Fact]
    public void ASheetOfEventsGoesWithoutATraceAndSaysOneThingForEachWay()
    {
        using var screen = new TestScreen();
        StageIDPair stage = new(1, 1);
        ZData.Runtime.SetStageSessionIDP(stage, ZyrelRuntimeData.CheckpointIDNull);
        stage.GetOrCreateStageSave!.SetStoryEventActive(2, 10);
        stage.StageSave!.SetStoryEventActive(2, 20);
        var list = Assets.Get<Template>("events/story-list").Make<StoryEventUI>();
        screen.Game.RunSeconds(0.5);
        list.grid.GetStoryStamp(1, autoCreate: false)!.DoHover(true);
        Assert.Empty(Scenes.FindAll<TooltipBox>());
        list.grid.GetStoryStamp(2, autoCreate: false)!.DoHover(true);
        Assert.Equal(2, Scenes.FindAll<TooltipBox>().Count());

        screen.Hold(InputFrame.Empty);
        screen.Press(TestScreen.Keys(Key.Space));
        screen.Press(TestScreen.Keys(Key.Space));
        screen.Game.RunSeconds(0.5);
        Assert.True(list.IsGone);
    }
}
