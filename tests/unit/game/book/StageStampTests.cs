namespace Zyrel.Tests;

public class StageStampTests
{
    [Theory]
    [InlineData(StageLockState.UnlockableNew, StageSaveStatus.Failed, StoryGridStamp.StampState.Unlockable)]
    [InlineData(StageLockState.UnlockedNew, StageSaveStatus.Default, StoryGridStamp.StampState.New)]
    [InlineData(StageLockState.Visited, StageSaveStatus.Default, StoryGridStamp.StampState.InProgress)]
    [InlineData(StageLockState.Visited, StageSaveStatus.Failed, StoryGridStamp.StampState.Fail)]
    [InlineData(StageLockState.Discarded, StageSaveStatus.Success, StoryGridStamp.StampState.Complete)]
    [InlineData(StageLockState.Discarded, StageSaveStatus.Default, StoryGridStamp.StampState.Locked)]
    public void AStampSaysHowFarThePlayerIs(StageLockState lockState, StageSaveStatus status, StoryGridStamp.StampState expected)
    {
        using var screen = new TestScreen();
        var stage = new StageIDPair(1, 1);
        stage.GetOrCreateStageSave!.SetStageLockState(lockState);
        stage.StageSave!.SetStageStatus(status, forceSet: true);
        var stamp = new Template("book/stage-stamp").Make<StoryGridStamp>(screen.Canvas);
        stamp.SetStageIDPair(stage);
        Assert.Equal(expected, stamp.state);
        // Only what can be used is offered to keys and pads.
        Assert.Equal(expected != StoryGridStamp.StampState.Locked, stamp.GetAvailableButton() is not null);
    }

    [Fact]
    public void WhoeverPressesOnWhileAnHourLoadsEntersItOnce()
    {
        using var screen = new TestScreen();
        ZyrelUI.ForceSetControllerMode();
        var card = new Template("book/stage-card").Make<AddLayerContentStageInfo>(screen.Canvas);
        screen.Box("layers", 0, 0).Add<AddLayerContainer>().AttachLayerContent(card);
        card.InitWithStageIDPair(new(1, 1));
        card.Popup(animate: false);
        screen.Hold(InputFrame.Empty);
        var slow = new SlowScenes();
        Scenes.Source = slow;
        for (var i = 0; i < 3; i++) screen.Press(TestScreen.Keys(Key.Space));
        Assert.Equal(["stage-1-1"], slow.Asked);
    }

    [Fact]
    public void TheCardShowsAStageAsItWasUntilItTellsWhatHasChanged()
    {
        using var screen = new TestScreen();
        var stage = new StageIDPair(1, 1);
        stage.GetOrCreateStageSave!.MarkAsRead_Unlock();
        ZData.Runtime.SetStageSaveCopyBeforeEnter(stage);
        stage.StageSave!.SetStageStatus(StageSaveStatus.Success, forceSet: true);
        var container = screen.Box("layers", 0, 0).Add<AddLayerContainer>();
        var card = new Template("book/stage-card").Make<AddLayerContentStageInfo>(screen.Canvas);
        container.AttachLayerContent(card);
        card.InitWithStageIDPair(stage);
        card.Popup(animate: false);
        Assert.False(card.completeImage.Enabled);

        var ends = 0;
        card.AnimateInfoUpdate(() => ends++, hasNewAfterEnd: false);
        screen.Game.RunSeconds(1.3f);
        Assert.Equal((true, 0), (card.completeImage.Enabled, ends));
        // For a second nobody can press on into the stage.
        screen.Game.RunSeconds(0.7f);
        Assert.False(card.canvasGroup.Interactable);
        screen.Game.RunSeconds(0.6f);
        Assert.Equal(1, ends);
        card.AnimateInfoUpdate(() => ends++, hasNewAfterEnd: false);
        Assert.Equal(2, ends);

        card.Dismiss();
        card.Dismiss();
        Assert.Equal(0, container.GetLayerCount());
        screen.Game.RunSeconds(0.7f);
        Assert.True(card.IsGone);
    }

    /// <summary>While the hour itself can still be won, that would lead astray.</summary>
    [Theory, InlineData(StageSaveStatus.Default, false), InlineData(StageSaveStatus.Success, true)]
    public void OnlyTheCardOfAWonHourSaysThatAnotherCanHelp(StageSaveStatus status, bool isSaid)
    {
        using var screen = new TestScreen();
        var stage = new StageIDPair(1, 1);
        stage.GetOrCreateStageSave!.SetQuestEventActive(1);
        stage.StageSave!.SetStageStatus(status, forceSet: true);
        var progress = new Template("book/stage-card").Make<AddLayerContentStageInfo>(screen.Canvas).progress;
        progress.Show(stage.StageInfo!, stage.StageSave);
        Assert.Equal(isSaid, progress.tasks.Object.GetAllBelow<StageCardLine>().Exists(static line => line.words.Words == "$<UI-StageCard-Elsewhere>"));
    }

    [Fact]
    public void APageThatWasTurnedMeanwhileDoesNotGreetAStage()
    {
        using var screen = new TestScreen();
        var stage = new StageIDPair(1, 1);
        stage.GetOrCreateStageSave!.MarkAsRead_Unlock();
        var page = new Template("book/story-grid").Make<PageContentStoryGrid>(screen.Canvas);
        page.SetGrid([1, 2, 3, 4], 0, 3);
        page.OnPrePageContentLoad();
        var stamp = page.GetStamp(stage)!;
        page.Object.Active = false;
        stamp.OnWoken!(stamp);
        Assert.Empty(page.Object.GetAllBelow<DialogueTextBubble>(withInactive: true));
        page.Object.Active = true;
        stamp.OnWoken(stamp);
        Assert.Single(page.Object.GetAllBelow<DialogueTextBubble>());
    }

    [Fact]
    public void SidewaysLeadsToTheNextHourOfTheSamePerson()
    {
        using var screen = new TestScreen();
        StageIDPair supper = new(4, 1), midnight = new(4, 2);
        // This one lies nearer.
        foreach (var stage in (StageIDPair[])[new(3, 1), supper, midnight]) stage.GetOrCreateStageSave!.MarkAsRead_Unlock();
        var page = new Template("book/story-grid").Make<PageContentStoryGrid>(screen.Canvas);
        page.SetGrid([1, 2, 3, 4], 0, 6);
        page.OnPrePageContentLoad();
        Assert.Equal(page.GetStamp(midnight)!.GetAvailableButton(), page.Navi!.FindSelectable(page.GetStamp(supper)!.GetAvailableButton()!, 1, 0));
    }

    /// <summary>Nothing is ever ready.</summary>
    private sealed class SlowScenes : ISceneSource, IPending
    {
        public List<string> Asked { get; } = [];
        public bool IsDone => false;

        public IPending Prepare(string name)
        {
            Asked.Add(name);
            return this;
        }

        public void Build(Scene scene) { }
    }
}
