namespace Zyrel.Tests;

public class StoryEntryCardTests
{
    [Fact]
    public void TheOpenedCardTellsWhatTheLastVisitHasChanged()
    {
        using var screen = new TestScreen();
        var stage = new StageIDPair(1, 1);
        var save = stage.GetOrCreateStageSave!;
        save.SetStageLockState(StageLockState.Visited);
        save.SetTaskStatus(1, StageTaskStatus.InProgress, force: false);
        ZData.Runtime.SetStageSaveCopyBeforeEnter(stage);
        save.SetTaskStatus(1, StageTaskStatus.Finished, force: false);
        save.SetClueCollected(2);

        var card = Open(screen, stage);
        var ends = 0;
        card.SetPopupAnimationEndDelegate(() => ends++);
        Assert.True(Task().open.Enabled && !Task().done.Enabled);
        Assert.Null(card.Object.GetBelow<ClueNote>());

        card.Popup();
        screen.Game.RunSeconds(2.5f);
        Assert.True(Task().done.Enabled);
        Assert.Contains(card.Object.GetBelow<ClueNote>()!, card.Get<ZyrelUINaviGroup>()!.selectables);
        Assert.All(card.Object.GetAllBelow<StageCardLine>(), line => Assert.Equal((1, Vector2.Zero), (line.Object.Parent!.Get<CanvasGroup>()!.Alpha, line.Object.Parent.Rect!.Anchored)));
        Assert.Equal(1, ends);

        card.Dismiss();
        card.Dismiss();
        screen.Game.RunSeconds(1);
        Assert.Null(card.Alive());

        StageCardLine Task() => card.Object.GetBelow<StageCardLine>()!;
    }

    [Fact]
    public void WhoeverLeafsPastTheLastHourDoesNotStepIntoIt()
    {
        using var screen = new TestScreen();
        foreach (var stage in (StageIDPair[])[new(1, 1), new(1, 2)]) stage.GetOrCreateStageSave!.SetStageLockState(StageLockState.Visited);
        ZyrelUI.ForceSetControllerMode();
        var card = Open(screen, new(1, 1));
        card.Popup();
        screen.Game.RunSeconds(1);
        var navi = card.Get<ZyrelUINaviGroup>()!;
        navi.Select(card.flipNextButton);
        screen.Press(TestScreen.Keys(Key.Space));
        Assert.Equal(card.flipPrevButton, navi.LocalSelected);
    }

    /// <summary>By the first key after the mouse, with that on nothing.</summary>
    [Fact]
    public void TheFirstHourCountsAlsoWhenItIsEnteredFromHere()
    {
        using var screen = new TestScreen();
        Open(screen, new(3, 1)).Popup();
        screen.Game.RunSeconds(1);
        ZyrelUI.ZyrelInputMethod = ZyrelInputMethod.PC;
        screen.Hold(InputFrame.Empty);
        screen.Press(TestScreen.Keys(Key.Space));
        Assert.True(ZData.Save.achievementSave.IsCollected(ZyrelAchievementAccess.FirstStage));
    }

    private static AddLayerContentStoryEntry Open(TestScreen screen, StageIDPair stage)
    {
        var card = new Template("book/story-entry").Make<AddLayerContentStoryEntry>(screen.Canvas);
        screen.Box("layers", 0, 0).Add<AddLayerContainer>().AttachLayerContent(card);
        card.InitWithStageIDPair(stage);
        return card;
    }
}
