namespace Zyrel.Tests;

public class LastPagesTests
{
    [Fact]
    public void ThePosterShowsEachPieceOnceAndTheStagesWhenItIsWhole()
    {
        using var screen = new TestScreen();
        foreach (var stage in (List<StageIDPair>)[.. TestPlayer.StagesOf(1, last: 3), .. TestPlayer.StagesOf(2, last: 2), .. TestPlayer.StagesOf(3)]) Win(stage);
        ZData.Save.storylinesSave.SetCheckedCompleteStorylineCount(1);
        var (page, poster) = Open();
        Assert.Equal([true, false, false, false], poster.posterPieces.Select(piece => piece.Object.Active));
        var ends = 0;
        page.AnimateUnlockStages(() => ends++);
        screen.Game.RunSeconds(4);
        Assert.Equal((1, 0), (ZData.Save.storylinesSave.GetCheckedCompleteStorylineCount(), ends));
        screen.Game.RunSeconds(4);
        Assert.Equal((3, 1), (ZData.Save.storylinesSave.GetCheckedCompleteStorylineCount(), ends));
        Assert.Equal([true, true, true, false], poster.posterPieces.Select(piece => piece.Object.Active));
        Assert.DoesNotContain(poster.stamps, stamp => stamp.Object.Active);

        foreach (var stage in TestPlayer.StagesOf(4)) Win(stage);
        (page, poster) = Open();
        page.AnimateUnlockStages(() => ends++);
        screen.Game.RunSeconds(6);
        Assert.Equal(2, ends);
        Assert.All(poster.stamps, stamp => Assert.True(stamp.Object.Active));
        foreach (var stamp in poster.stamps) stamp.RefStageIDPair.GetOrCreateStageSave!.SetStageLockState(StageLockState.Visited);
        (page, poster) = Open();
        Assert.All(poster.stamps, stamp => Assert.True(stamp.Object.Active));
        // They lie one below the other: sideways leads nowhere.
        Assert.Null(page.Navi!.FindSelectable(poster.stamps[0].GetAvailableButton()!, 1, 0));

        (PageContentStoryGrid Page, PageContentStoryGrid.FinalChapterInfo Poster) Open()
        {
            var page = new Template("book/final-chapter").Make<PageContentStoryGrid>(screen.Canvas);
            page.OnPrePageContentLoad();
            return (page, page.finalChapterInfo);
        }
    }

    [Fact]
    public void APieceThatWasNeverWrittenDownFallsForWhoeverLeafsToThePoster()
    {
        using var screen = new TestScreen();
        foreach (var stage in TestPlayer.StagesOf(1, last: 3)) Win(stage);
        var page = new Template("book/final-chapter").Make<PageContentStoryGrid>(screen.Canvas);
        page.OnPrePageContentLoad();
        page.OnPostPageContentLoad();
        screen.Game.RunSeconds(8);
        Assert.Equal([true, false, false, false], page.finalChapterInfo.posterPieces.Select(piece => piece.Object.Active));
    }

    [Fact]
    public void ACardShowsItsStageAsItWasBeforeTheLastVisit()
    {
        using var screen = new TestScreen();
        var stage = new StageIDPair(1, 1);
        stage.GetOrCreateStageSave!.SetStageLockState(StageLockState.UnlockableJustNow);
        Assert.False(Open().GetStoryEntry(stage)!.infoCard.Object.Active);
        stage.StageSave!.MarkAsRead_Unlock();
        ZData.Runtime.SetStageSaveCopyBeforeEnter(stage);
        Win(stage);
        var before = Open().GetStoryEntry(stage)!.stageStatusText.Words;
        ZData.Runtime.RemoveStageSaveCopyBeforeEnter();
        Assert.Equal(StageInfo.StageSaveStatusToText(StageSaveStatus.Default), before);
        Assert.Equal(StageInfo.StageSaveStatusToText(StageSaveStatus.Success), Open().GetStoryEntry(stage)!.stageStatusText.Words);
        // An hour that did not happen after all keeps its page.
        stage.StageSave!.SetStageDiscarded();
        Assert.True(Open().GetStoryEntry(stage)!.infoCard.Object.Active);

        PageContentStoryStages Open()
        {
            var page = new Template("book/storyline-stages").Make<PageContentStoryStages>(screen.Canvas);
            page.OnPrePageContentLoad();
            return page;
        }
    }

    [Theory]
    [InlineData(false, true, false, false)]
    [InlineData(true, false, true, false)]
    [InlineData(true, true, true, true)]
    public void OnlyWhoeverToldTheTruthFindsTheDrawing(bool isClear, bool toldTruth, bool photo, bool drawing)
    {
        using var screen = new TestScreen();
        ZData.Save.globalVarSave.SetVarBoolValue("isCompleteTheGame", isClear);
        ZData.Save.globalVarSave.SetVarBoolValue("isTellQuarlTruth", toldTruth);
        var page = new Template("book/end-page").Make<PageContentEndPage>(screen.Canvas);
        page.OnPostPageContentLoad();
        Assert.Equal((photo, drawing, !isClear), (page.btnPicPhoto.Object.Active, page.btnPicQuarl.Object.Active, page.waiting!.Active));
    }

    [Fact]
    public void BeforeAnyQuestANoteSaysThatThereIsNothingToThinkAbout()
    {
        using var screen = new TestScreen();
        var stack = screen.Box("layers", 0, 0).Add<AddLayerContainer>();
        var layer = new Template("book/thoughts").Make<AddLayerContentDraftFiles>(screen.Canvas);
        stack.AttachLayerContent(layer);
        screen.Game.RunSeconds(1);
        layer.Object.GetBelow<NothingToThinkAbout>()!.Dismiss();
        // It goes as softly as it has come.
        Assert.False(layer.IsGone);
        screen.Game.RunSeconds(1);
        Assert.Equal((0, true), (stack.GetLayerCount(), layer.IsGone));
    }

    [Theory]
    [InlineData(AddLayerContentDraftFiles.LoadContent.Draft)]
    [InlineData(AddLayerContentDraftFiles.LoadContent.Reason)]
    [InlineData(AddLayerContentDraftFiles.LoadContent.Mindmap)]
    [InlineData(AddLayerContentDraftFiles.LoadContent.QuestCenter)]
    public void WithoutThatNoteTheScreenItselfOpensAndCanBeClosed(AddLayerContentDraftFiles.LoadContent way)
    {
        using var screen = new TestScreen();
        var stack = screen.Box("layers", 0, 0).Add<AddLayerContainer>();
        var layer = new Template("book/thoughts").Make<AddLayerContentDraftFiles>(screen.Canvas);
        (layer.nothingTemplate, layer.loadContent) = (null, way);
        stack.AttachLayerContent(layer);
        screen.Game.RunSeconds(1);
        Assert.Equal(1, stack.GetLayerCount());
        screen.Hold(InputFrame.Empty);
        screen.Press(TestScreen.Keys(Key.Escape));
        screen.Game.RunSeconds(1);
        Assert.Equal(0, stack.GetLayerCount());
        Assert.Empty(screen.Game.Errors);
    }

    [Fact]
    public void ThanksAreDealtOutRowByRow()
    {
        using var screen = new TestScreen();
        var credits = new Template("book/credits").Make<FinaleScroll>(screen.Canvas);
        credits.InitThankslist([.. Enumerable.Range(1, 95).Select(static number => $"{number}")]);
        var columns = credits.groups.Select(static group => group.textParent).OfType<Rectangle>().Select(static texts => texts.Object.Children[0].Get<Text>()!.Words);
        Assert.Equal(["1 5 9 13 17 21 25 29 33 37", "41 45 49 53 57 61 65 69 73 77", "81 85 89 93"], columns.Select(static words => words.Trim().Replace('\n', ' ')));
    }

    [Theory, InlineData("en-us", "logo"), InlineData("zh-Hant", "logo-zh-Hant")]
    public void TheLastWordIsInTheLettersOfThePlayer(string locale, string logo)
    {
        using var screen = new TestScreen();
        ZyrelDataManager.Instance.SetLocaleKey(locale);
        var credits = new Template("book/credits").Make<FinaleScroll>(screen.Canvas);
        credits.InitWithInfo(new());
        Assert.Same(Assets.Get<Sprite>(logo), credits.endOfScroll.Object.Children[0].Get<Image>()!.Sprite);
        ZyrelDataManager.Instance.SetLocaleKey("en-us");
    }

    private static void Win(StageIDPair stage)
    {
        stage.GetOrCreateStageSave!.SetStageLockState(StageLockState.Visited);
        stage.StageSave!.SetStageStatus(StageSaveStatus.Success, forceSet: true);
    }
}
