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

        var card = new Template("book/story-entry").Make<AddLayerContentStoryEntry>(screen.Canvas);
        screen.Box("layers", 0, 0).Add<AddLayerContainer>().AttachLayerContent(card);
        card.InitWithStageIDPair(stage);
        var ends = 0;
        card.SetPopupAnimationEndDelegate(() => ends++);
        Assert.True(Task().open.Enabled && !Task().done.Enabled);
        Assert.Null(card.Object.GetBelow<ClueNote>());

        card.Popup();
        screen.Game.RunSeconds(2.5f);
        Assert.True(Task().done.Enabled);
        Assert.NotNull(card.Object.GetBelow<ClueNote>());
        Assert.All(card.Object.GetAllBelow<StageCardLine>(), line => Assert.Equal((1, Vector2.Zero), (line.Object.Parent!.Get<CanvasGroup>()!.Alpha, line.Object.Parent.Rect!.Anchored)));
        Assert.Equal(1, ends);

        card.Dismiss();
        card.Dismiss();
        screen.Game.RunSeconds(1);
        Assert.Null(card.Alive());

        StageCardLine Task() => card.Object.GetBelow<StageCardLine>()!;
    }
}
