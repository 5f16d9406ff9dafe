namespace Zyrel.Tests;

public sealed class NewsTests : IDisposable
{
    private static readonly StageIDPair lantern = new(1, 1);

    private readonly TestScreen screen = new();
    private readonly DelegateQueue queue = new();
    private readonly List<string> told = [];

    public NewsTests()
    {
        screen.Game.Make("Camera").Add<Camera>();
        screen.Game.Make("Bridge").Add<FrameworkEventHandler>();
        ZData.Runtime.SetStageSaveCopyBeforeEnter(lantern);
        ZData.Runtime.SetStageSessionIDP(lantern, ZyrelRuntimeData.CheckpointIDNull);
    }

    private static bool IsBlurred => CameraCache.main!.Blur.Strength > 0;
    private static T? Find<T>() where T : Component => Scenes.Find<T>();

    public void Dispose()
    {
        // As a HUD does at its end.
        UINavigator.AdrefEffectSlideUI?.UnloadTemplate();
        screen.Dispose();
    }

    private void Tell(int storyEvent, NewEventPopup.CallbackPhase phase = NewEventPopup.CallbackPhase.Disappear)
    {
        ZData.Save.storylinesSave.SetStageStoryEventActive(1, 1, storyEvent, 0, null, phase);
        var ev = lantern.StageInfo!.GetStoryEvent(storyEvent)!;
        Queue(ev.IsButterflyEffect, $"event {storyEvent}", phase, popup => popup.InitWithStoryEvent(ev, lantern.StageSave!.GetStoryEvent(storyEvent, createIfNotFound: false)));
    }

    private void TellQuest(int questEvent)
    {
        ZData.Save.storylinesSave.SetStageQuestEventActive(1, 1, questEvent, null, default);
        var ev = lantern.StageInfo!.GetQuestEvent(questEvent)!;
        Queue(!ev.IsEffect, $"quest {questEvent}", default, popup => popup.InitWithQuestEvent(ev, lantern.StageSave!.GetQuestEvent(questEvent, createIfNotFound: false), isNew: true));
    }

    private void Queue(bool isGreat, string name, NewEventPopup.CallbackPhase phase, Action<NewEventPopup> fill) =>
        PopupBox.EnqueueInstantiatePopup(new(isGreat ? "events/great-news" : "events/news"), queue, screen.Canvas, box =>
        {
            var popup = (NewEventPopup)box;
            (popup.refStageIDPair, popup.NotifyCallbackWhen) = (lantern, phase);
            fill(popup);
        }, () => told.Add(name));

    private void ShowSlides(SceneObject over, string name)
    {
        UINavigator.AdrefEffectSlideUI!.PreloadTemplate();
        while (!UINavigator.AdrefEffectSlideUI.IsTemplateLoaded) screen.Game.Run();
        EffectSlideUI.Show(lantern.StageInfo!.GetEffectSlideChain(1), EffectSlideUI.OpenMode.Auto, over, () => told.Add(name));
    }

    private void Click(Vector2 place)
    {
        var mouse = new MouseState { IsPresent = true, Position = place };
        screen.Hold(InputFrame.Empty with { Mouse = mouse });
        screen.Hold(InputFrame.Empty with { Mouse = mouse with { Held = MouseButtons.Left, Pressed = MouseButtons.Left } });
        screen.Hold(InputFrame.Empty with { Mouse = mouse with { Released = MouseButtons.Left } });
    }

    private void Confirm() => screen.Press(TestScreen.Keys(Key.Space));

    [Fact]
    public void SmallNewsWaitForOneAnotherAndForTheReader()
    {
        Tell(1, NewEventPopup.CallbackPhase.ShowFullGrid);
        Tell(6);
        screen.Game.RunSeconds(0.5);
        Confirm();
        screen.Game.RunSeconds(2);
        Assert.Empty(told);
        Assert.True(IsBlurred);

        Confirm();
        screen.Game.RunSeconds(0.3);
        Assert.Equal(["event 1"], told);
        Assert.True(IsBlurred);
        screen.Game.RunSeconds(1.1);
        Confirm();
        screen.Game.RunSeconds(0.5);
        Assert.Equal(["event 1", "event 6"], told);
        Assert.Null(Find<NewEventPopup>());
        Assert.False(IsBlurred);
    }

    /// <summary>The next news lie over the open sheet, and the stage stays blurred until the last of both is closed.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheStoryMayGoOnWhileTheSheetIsOpen(bool byMouse)
    {
        Tell(3, NewEventPopup.CallbackPhase.ShowFullGrid);
        Tell(6);
        screen.Game.RunSeconds(3.4);
        Confirm();
        Assert.Empty(told);
        screen.Game.RunSeconds(2.8);
        Assert.Equal(["event 3"], told);
        Assert.Equal(2, Scenes.FindAll<NewEventPopup>().Count());

        Confirm();
        screen.Game.RunSeconds(0.5);
        Assert.Equal(["event 3", "event 6"], told);
        Assert.True(IsBlurred);
        // Here nothing lies behind the card of a butterfly effect, so the press is for the sheet.
        var sheet = Find<NewEventPopup>()!;
        var card = sheet.storyFullGrid.GetStoryStamp(3, autoCreate: false)!;
        if (byMouse) Click(card.Object.Rect!.ScreenArea.Center);
        else
        {
            sheet.Get<ZyrelUINaviGroup>()!.Select(card);
            Confirm();
        }
        screen.Game.RunSeconds(0.5);
        Assert.Null(Find<NewEventPopup>());
        Assert.False(IsBlurred);
    }

    [Theory]
    [InlineData(0.5)]
    [InlineData(3.4)]
    [InlineData(7)]
    public void AStageThatEndsInTheMiddleLeavesNothingBehind(double seconds)
    {
        Tell(3);
        screen.Game.RunSeconds(3.4);
        if (seconds > 3.4) Confirm();
        screen.Game.RunSeconds(seconds);
        Find<NewEventPopup>()!.Dismiss();
        screen.Game.Run(2);
        Assert.False(IsBlurred || PlayerCursor.ForceShow);
        Assert.True(StateHandler.InteractionIsOn);
        Assert.Equal(["event 3"], told);
    }

    /// <summary>A finger can only look at something by a tap, and a mouse may lie on a card since before there was anything to read.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ACardIsReadBeforeTheSheetIsClosedBesideIt(bool byFinger)
    {
        lantern.GetOrCreateStageSave!.SetStoryEventActive(1, 0);
        Tell(3);
        screen.Game.RunSeconds(3.4);
        var sheet = Find<NewEventPopup>()!;
        var card = sheet.storyFullGrid.GetStoryStamp(1, autoCreate: false)!.rectTransform.ScreenArea.Center;
        Press(byFinger ? default : card);
        screen.Game.RunSeconds(2.8);
        if (byFinger) Press(card);
        screen.Game.RunSeconds(0.5);
        Assert.Single(sheet.infoBoxContainer.Object.GetAllBelow<Text>());
        Press(default);
        screen.Game.RunSeconds(0.5);
        Assert.Equal(["event 3"], told);

        void Press(Vector2 place)
        {
            if (byFinger) screen.Tap(place);
            else Click(place);
        }
    }

    /// <summary>It neither closes them, which nobody has offered yet, nor lights a card that says something else.</summary>
    [Fact]
    public void APressAsTheWordsAppearLeavesThem()
    {
        lantern.GetOrCreateStageSave!.SetQuestEventActive(1);
        TellQuest(2);
        screen.Game.RunSeconds(1.2);
        Confirm();
        while (Words() is "") screen.Game.Run();
        var words = Words();
        screen.Game.RunSeconds(0.3);
        Assert.DoesNotContain("GoOn", Find<NewEventPopup>()!.Get<ZyrelUINaviGroup>()!.ShownTips);
        Confirm();
        screen.Game.RunSeconds(0.5);
        Assert.Equal(words, Words());
        Assert.False(Find<GoOnMark>()!.mark.Enabled);
        screen.Game.RunSeconds(1);
        Assert.True(Find<GoOnMark>()!.mark.Enabled);
        Assert.Contains("GoOn", Find<NewEventPopup>()!.Get<ZyrelUINaviGroup>()!.ShownTips);

        static string Words() => string.Concat(Find<NewEventPopup>()!.infoBoxContainer.Object.GetAllBelow<Text>().Select(static text => text.Words));
    }

    /// <summary>Given as it was, the lantern goes out; with the full can that never happened.</summary>
    [Fact]
    public void TheSheetEndsWithWhatCountsNow()
    {
        foreach (var id in new[] { 1, 2, 3, 7 }) lantern.GetOrCreateStageSave!.SetQuestEventActive(id);
        foreach (var id in new[] { 1, 2, 3, 7 }) ZData.Runtime.stageSession.SetQuestEventActive(id);
        ZData.Runtime.stageSession.ClearPendingNotifyQuestEvents();
        TellQuest(4);
        screen.Game.RunSeconds(1.2);
        Confirm();
        screen.Game.RunSeconds(6);

        var grid = Find<NewEventPopup>()!.questFullGrid;
        Assert.All(grid.EnumerateStamps(includeExtraStamps: true), static stamp => Assert.Equal(1, stamp.canvasGroup.Alpha));
        Assert.Equal([3, 7], grid.EnumerateStamps(includeExtraStamps: false).Where(static stamp => stamp.board_Back.Object.Active).Select(static stamp => stamp.ID).Order());
        Assert.Equal(0, grid.GetLink(3, 7)!.rt.Object.Get<CanvasGroup>()!.Alpha);
        Assert.Equal(1, grid.GetLink(2, 4)!.rt.Object.Get<CanvasGroup>()!.Alpha);
        Confirm();
        screen.Game.RunSeconds(0.5);
        Assert.Empty(ZData.Runtime.stageSession.EnumeratePendingNotifyQuestEventID());
    }

    /// <summary>They turn over as well, and are whole until then.</summary>
    [Fact]
    public void CardsOfAnEarlierVisitLieOnTheSheetAsTheyWere()
    {
        foreach (var id in new[] { 1, 2, 3, 7 }) lantern.GetOrCreateStageSave!.SetQuestEventActive(id);
        TellQuest(4);
        screen.Game.RunSeconds(1.2);
        Confirm();
        screen.Game.RunSeconds(0.4);
        Assert.True(Find<NewEventPopup>()!.questFullGrid.GetStamp(3, autoCreate: false)!.board_Quest_Stack.Object.Active);
    }

    [Fact]
    public void SlidesRunToTheLastOneBeforeTheyCanBeClosed()
    {
        ShowSlides(screen.Canvas, "closed");
        screen.Game.RunSeconds(3);
        Assert.Equal("$<Stage1-1-EffectSlide1-1>", Find<EffectSlideUI>()!.txtDialogue.Words);
        Confirm();
        screen.Game.RunSeconds(8);
        Assert.Empty(told);
        Assert.Equal("$<Stage1-1-EffectSlide1-3>", Find<EffectSlideUI>()!.txtDialogue.Words);
        Confirm();
        screen.Game.RunSeconds(1.2);
        Assert.Equal(["closed"], told);
        Assert.Null(Find<EffectSlideUI>());
        // The news that belong to them may still have to wait for others.
        Assert.False(IsBlurred);
    }

    /// <summary>Whoever waits for slides goes on, also when there are none or their screen is swept away.</summary>
    [Fact]
    public void NobodyWaitsForSlidesInVain()
    {
        EffectSlideUI.Show(null, EffectSlideUI.OpenMode.Auto, screen.Canvas, () => told.Add("none"));
        Assert.Equal(["none"], told);
        screen.Game.Lines.Clear();

        var hud = screen.Box("hud", 0, 0);
        ShowSlides(hud, "swept away");
        screen.Game.RunSeconds(2);
        Assert.True(IsBlurred);
        hud.Destroy();
        screen.Game.Run();
        Assert.Equal(["none", "swept away"], told);
        Assert.False(IsBlurred);
    }

    [Fact]
    public void AMemoryIsLookedAtAndAnUnknownOneHoldsNobodyUp()
    {
        foreach (var id in new[] { 9999, 301 })
            PopupBox.EnqueueInstantiatePopup(new("events/memory"), queue, screen.Canvas, popup => ((NewMemoriePopup)popup).InitWithMemorieID(id), () => told.Add($"{id}"));
        Assert.Equal(["9999"], told);
        screen.Game.Lines.Clear();
        // Its words have only just come.
        screen.Game.RunSeconds(1);
        Confirm();
        screen.Game.RunSeconds(1);
        // One also clicks on the words.
        Click(Find<NewMemoriePopup>()!.infoBox.Object.Rect!.ScreenArea.Center);
        screen.Game.RunSeconds(0.5);
        Assert.Equal(["9999", "301"], told);
        Assert.Null(Find<NewMemoriePopup>());
    }
}
