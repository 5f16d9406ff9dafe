namespace Zyrel.Tests;

public class HudTests
{
    private static readonly StageIDPair lantern = new(1, 1);

    /// <summary>The HUD of the game, while the first stage is played.</summary>
    private static StageUI Open(TestScreen screen)
    {
        ZData.Runtime.SetStageSessionIDP(lantern, ZyrelRuntimeData.CheckpointIDNull);
        screen.Game.Make("Bridge").Add<FrameworkEventHandler>();
        var hud = Assets.Get<Template>("hud").Make<StageUI>();
        screen.Game.Run(2);
        return hud;
    }

    /// <summary>The past of the first stage, for the first quest.</summary>
    private static RewriteUI OpenPast(TestStage stage)
    {
        ZData.Runtime.SetStageSessionIDP(lantern, ZyrelRuntimeData.CheckpointIDNull);
        ZData.Save.globalVarSave.SetVarBoolValue("isEnabledRewriteMode", true);
        lantern.GetOrCreateStageSave!.SetQuestEventActive(1);
        var past = Scenes.Find<RewriteUI>()!;
        past.SetUIVisible(true);
        past.OnClickToggle();
        stage.Game.RunSeconds(1.5);
        return past;
    }

    /// <summary>The same, ready for something to be put in.</summary>
    private static RewriteUI OpenPastForTheLantern(TestStage stage)
    {
        var past = OpenPast(stage);
        var forWhom = Scenes.Find<RewriteTaskPicker>()!;
        forWhom.selectStageDelegate!(lantern);
        forWhom.Close();
        stage.Game.RunSeconds(0.5);
        return past;
    }

    private static void Ask(TestStage stage, string answer) =>
        stage.Game.Make("ask").Add<Conversation>(ask => ask.Options = [new() { Id = 1, Label = answer }]).Show();

    private static void SetTask(int task, StageTaskStatus status) =>
        ZData.Save.storylinesSave.SetStageTaskStatus(1, 1, task, status, forceSetStatus: false, alsoSetCurrentStageSessionData: true);

    private static string[] Popups => [.. Scenes.FindAll<PopupBox>().Select(static popup => popup.optionalInfoText!.Words)];

    [Fact]
    public void NoticesComeOneAfterAnotherAndTheEndOfAStageSweepsThemAway()
    {
        using var screen = new TestScreen();
        var hud = Open(screen);
        SetTask(1, StageTaskStatus.InProgress);
        SetTask(1, StageTaskStatus.InProgress);
        SetTask(2, StageTaskStatus.InProgress);
        Assert.Equal(["$<Stage1-1-Task1>"], Popups);
        Assert.NotNull(hud.taskNoteContainer.GetTaskNote(1));

        screen.Game.RunSeconds(PopupTaskBox.PopupTaskTransitionTime + 0.1);
        Assert.Equal(["$<Stage1-1-Task2>"], Popups);

        SetTask(1, StageTaskStatus.Finished);
        Assert.Null(hud.taskNoteContainer.GetTaskNote(1));
        ZData.Save.storylinesSave.SetStageStatus(1, 1, StageSaveStatus.Failed, alsoSetCurrentStageSessionData: true);
        ZData.Save.storylinesSave.SetStageEnd(1, 1, showPauseUI: true);
        screen.Game.RunSeconds(PopupTaskBox.PopupTaskTransitionTime + 0.1);
        Assert.Empty(Popups);
        Assert.Equal("$<Stage1-1-InfoFailed>", Scenes.Find<PauseUI>()!.infoText.Words);
    }

    /// <summary>Somebody may also have won the quest of an hour that was then lost.</summary>
    [Theory]
    [InlineData(StageSaveStatus.Success, 2, 2, "$<Stage2-1-InfoFailed>")]
    [InlineData(StageSaveStatus.Success, 2, 3, "$<Stage2-1-InfoBurned>")]
    [InlineData(StageSaveStatus.Failed, 1, 8, "$<Stage1-1-InfoFailed>")]
    public void WhoeverLosesReadsOfThisLossWhateverWasWonBefore(StageSaveStatus status, int storyline, int questEvent, string told)
    {
        using var screen = new TestScreen();
        var hud = Open(screen);
        var hour = new StageIDPair(storyline, 1);
        ZData.Runtime.SetStageSessionIDP(hour, ZyrelRuntimeData.CheckpointIDNull);
        hour.GetOrCreateStageSave!.SetStageStatus(status, forceSet: true);
        hour.StageSave!.SetQuestEventActive(questEvent);
        ZData.Runtime.stageSession.SetQuestEventActive(questEvent);
        hud.ShowStageFailed(isTrivialTask: false);
        screen.Game.RunSeconds(1);
        var sheet = Scenes.Find<PauseUI>()!;
        Assert.Equal(("$<StageStatus_Failed>", told), (sheet.titleText.Words, sheet.infoText.Words));
    }

    [Fact]
    public void WhatWasLostBeforeIsAskedForUntilItIsThere()
    {
        using var screen = new TestScreen();
        var hud = Open(screen);
        foreach (var (happens, isAsked) in new[] { (7, false), (1, true), (4, false) })
        {
            ZData.Runtime.stageSession.SetQuestEventActive(happens);
            hud.RefreshQuestNote();
            Assert.Equal(isAsked, hud.currentQuestNote.Object.Active);
        }
    }

    [Fact]
    public void WhoeverWonInABetterWayBeforeReadsOfThisVisit()
    {
        using var screen = new TestScreen();
        var hud = Open(screen);
        lantern.GetOrCreateStageSave!.SetStageStatus(StageSaveStatus.Success, forceSet: true);
        lantern.GetOrCreateStageSave!.SetQuestEventActive(8);
        ZData.Runtime.stageSession.SetQuestEventActive(1);
        hud.RefreshQuestNote();
        Assert.False(hud.currentQuestNote.Object.Active);
        lantern.GetOrCreateStageSave!.eventSave.DecideStoryEvent(3);
        hud.ShowStageClear();
        screen.Game.RunSeconds(1);
        Assert.Equal("$<Stage1-1-InfoSuccess>", Scenes.Find<PauseUI>()!.infoText.Words);
        // What was put into the past counts before anybody has looked at it.
        Assert.Contains("$<Stage1-1-Event3>", Popups);
    }

    [Fact]
    public void NewsWaitUntilNoSheetHidesThem()
    {
        using var screen = new TestScreen();
        var hud = Open(screen);
        lantern.GetOrCreateStageSave!.SetQuestEventActive(1);
        hud.OnClickQuestEvent();
        SetTask(1, StageTaskStatus.InProgress);
        ZData.Save.storylinesSave.SetStageQuestEventActive(1, 1, 4, null, NewEventPopup.CallbackPhase.Disappear);
        screen.Game.RunSeconds(1);
        Assert.Empty(Popups);
        Assert.Null(Scenes.Find<EffectSlideUI>());
        screen.Press(TestScreen.Keys(Key.Escape));
        screen.Game.RunSeconds(1);
        Assert.Equal(["$<Stage1-1-Task1>"], Popups);
        Assert.NotNull(Scenes.Find<EffectSlideUI>());

        // With a mouse nobody would get out of what lies over slides.
        ZData.Save.storylinesSave.SetStageStoryEventActive(1, 1, 1, 0, null, NewEventPopup.CallbackPhase.Disappear);
        screen.Game.RunSeconds(PopupTaskBox.PopupTaskTransitionTime + 0.1);
        Assert.Empty(Popups);
    }

    /// <summary>The sheet takes a moment to come, and would lock what lies under it while the keys are for that.</summary>
    [Fact]
    public void SlidesThatComeWithAPauseWaitForItsEnd()
    {
        using var screen = new TestScreen();
        Open(screen);
        FrameworkEventHandler.PauseGame();
        ZData.Save.storylinesSave.SetStageQuestEventActive(1, 1, 4, null, NewEventPopup.CallbackPhase.Disappear);
        screen.Game.RunSeconds(1);
        Assert.Null(Scenes.Find<EffectSlideUI>());
        FrameworkEventHandler.ResumeGame();
        screen.Game.RunSeconds(1);
        Assert.NotNull(Scenes.Find<EffectSlideUI>());
    }

    [Fact]
    public void WhoeverLikesItLargerGetsTheSheetMadeForThat()
    {
        using var screen = new TestScreen();
        var hud = Open(screen);
        hud.questCenterUITemplate_Zoomed = new("events/quest-list");
        ZyrelUI.UIScaleMode = UIScaleMode.Zoomed;
        hud.OnClickQuestEvent();
        ZyrelUI.UIScaleMode = UIScaleMode.Standard;
        Assert.NotNull(Scenes.Find<QuestEventUI>());
    }

    [Fact]
    public void WhoeverComesBackFindsTheNotesOfTheLastVisit()
    {
        using var screen = new TestScreen();
        lantern.GetOrCreateStageSave!.SetClueCollected(1);
        Assert.True(Open(screen).clueNoteContainer.HasClueNote(1));
    }

    [Fact]
    public void WhatIsFoundWhileTheNotesAreHiddenLiesAmongThemLater()
    {
        using var screen = new TestScreen();
        var notes = Open(screen).clueNoteContainer;
        notes.Object.Active = false;
        notes.AddClueNote("A sock", "", 1);
        notes.Object.Active = true;
        Assert.Equal("A sock", notes.GetClueNote(1)!.Object.GetBelow<Text>()!.Words);
    }

    [Fact]
    public void WhoeverReadsWhatWasFoundWhenACutsceneBeginsPlaysOnAfterIt()
    {
        using var screen = new TestScreen();
        var notes = Open(screen).clueNoteContainer;
        ZyrelUI.ForceSetControllerMode();
        notes.Read();
        Assert.False(StateHandler.InteractionIsOn);
        notes.Object.Active = false;
        notes.Object.Active = true;
        screen.Game.Run();
        Assert.True(StateHandler.InteractionIsOn);
    }

    [Fact]
    public void WhoeverReadsNotesThatASceneTakesAwayPlaysOn()
    {
        using var screen = new TestScreen();
        var hud = Open(screen);
        hud.clueNoteContainer.AddClueNote("A sock", "Left foot", 1);
        ZyrelUI.ForceSetControllerMode();
        hud.clueNoteContainer.Read();
        screen.Game.RunSeconds(0.2);
        Assert.True(TestStage.Says("Left foot"));
        hud.ClearClues();
        screen.Game.RunSeconds(0.2);
        Assert.False(TestStage.Says("Left foot") || hud.clueNoteContainer.HasAnyClueNote);
        Assert.True(StateHandler.InteractionIsOn);
    }

    [Fact]
    public void TheStoryGoesOnWhenItsNewsWereReadOrTheStageEnds()
    {
        using var screen = new TestScreen();
        Open(screen);
        var goneOn = new List<int>();
        foreach (var id in (int[])[1, 6, 7])
            ZData.Save.storylinesSave.SetStageStoryEventActive(1, 1, id, 0, () => goneOn.Add(id), NewEventPopup.CallbackPhase.Disappear);
        Assert.Equal(["$<Stage1-1-Event1>"], Popups);

        screen.Game.RunSeconds(1.2);
        screen.Press(TestScreen.Keys(Key.Space));
        screen.Game.RunSeconds(0.5);
        Assert.Equal(["$<Stage1-1-Event6>"], Popups);
        Assert.Equal([1], goneOn);

        ZData.Save.storylinesSave.SetStageStatus(1, 1, StageSaveStatus.Success, alsoSetCurrentStageSessionData: true);
        ZData.Save.storylinesSave.SetStageEnd(1, 1, showPauseUI: true);
        Assert.Equal([1, 6, 7], goneOn);
        // Nor does anybody wait whose news come after the verdict.
        screen.Game.RunSeconds(1);
        ZData.Save.storylinesSave.SetStageQuestEventActive(1, 1, 4, () => goneOn.Add(4), NewEventPopup.CallbackPhase.Disappear);
        Assert.Equal([1, 6, 7, 4], goneOn);
        Assert.Empty(Popups);
    }

    [Fact]
    public void NewsAreWrittenDownOnceWhenTheButtonsComeBack()
    {
        using var screen = new TestScreen();
        var hud = Open(screen);
        var before = Saves();
        foreach (var id in (int[])[1, 6]) ZData.Save.storylinesSave.SetStageStoryEventActive(1, 1, id, 0, null, NewEventPopup.CallbackPhase.Disappear);
        for (var time = 0; time < 3; time++)
        {
            hud.MakeWay(true);
            hud.MakeWay(false);
        }
        Assert.Equal(before + 1, Saves());

        // Whoever looks at the same thing again has found nothing new.
        screen.Game.Make("look").Add<ActionList>(list => list.Actions = [new ActionZyrelDataSet { dataCategory = ZyrelDataSetActionCategory.StoryEvent, localEntryID = 1 }]).Run();
        hud.MakeWay(true);
        hud.MakeWay(false);
        Assert.Equal(before + 1, Saves());

        int Saves() => screen.Game.Lines.Count(static line => line.Text.Contains("Save Json File"));
    }

    [Fact]
    public void WhatCanBeHurriedSaysSoAgainAfterTheNews()
    {
        using var screen = new TestScreen();
        var hud = Open(screen);
        ZyrelTimeCenter.SetRuntimeFFAvailable(true, refreshIndicator: true);
        var sign = hud.Object.Find("Hurry")!.Get<CanvasGroup>()!;
        screen.Game.RunSeconds(0.6);
        Assert.Equal(1, sign.Alpha);
        foreach (var id in (int[])[1, 6]) ZData.Save.storylinesSave.SetStageStoryEventActive(1, 1, id, 0, null, NewEventPopup.CallbackPhase.Disappear);
        for (var news = 0; news < 2; news++)
        {
            screen.Game.RunSeconds(1.2);
            Assert.Equal(0, sign.Alpha);
            screen.Press(TestScreen.Keys(Key.Space));
            screen.Game.RunSeconds(0.5);
        }
        screen.Game.RunSeconds(0.5);
        Assert.Equal(1, sign.Alpha);
        ZyrelTimeCenter.SetRuntimeFFAvailable(false, refreshIndicator: false);
    }

    /// <summary>At sea the lantern can go out, and another night show nothing but two hands. Even what was won can be lost.</summary>
    [Theory, InlineData(7), InlineData(8)]
    public void TheSheetTellsOfTheFailureOfThisVisit(int earlier)
    {
        using var screen = new TestScreen();
        Open(screen);
        foreach (var id in (int[])[1, earlier, 10]) lantern.GetOrCreateStageSave!.SetQuestEventActive(id);
        foreach (var id in (int[])[1, 10]) ZData.Runtime.stageSession.SetQuestEventActive(id);
        ZData.Save.storylinesSave.SetStageStatus(1, 1, StageSaveStatus.Failed, alsoSetCurrentStageSessionData: true);
        ZData.Save.storylinesSave.SetStageEnd(1, 1, showPauseUI: true);
        screen.Game.RunSeconds(1);
        Assert.Equal("$<Stage1-1-Quest10-Extra>", Assert.Single(Scenes.FindAll<PopupTaskBox>()).optionalInfoText!.Words);
    }

    /// <summary>The galleries belong to no stage.</summary>
    [Fact]
    public void AgainAlsoBeginsASceneWithoutAStageAnew()
    {
        using var stage = new TestStage();
        FrameworkEventHandler.PauseGame();
        stage.Game.RunSeconds(1);
        ZyrelUI.ForceSetControllerMode();
        Scenes.Find<PauseUI>()!.ShowRestartPrompt();
        stage.Game.RunSeconds(1);
        stage.Hit(Key.Left);
        stage.Hit(Key.Space);
        stage.Game.Run(2);
        Assert.True(stage.Korrin.IsGone);
    }

    [Fact]
    public void AHudCanDoWithoutTheTimeOfDayAndWithoutMemories()
    {
        using var screen = new TestScreen();
        var hud = Open(screen);
        (hud.daypartImage, hud.newMemoriePopupTemplate) = (null, null);
        hud.InitWithCurrentStageData();
        var hasGoneOn = false;
        ZData.Save.memoriesSave.SetCollected(301, () => hasGoneOn = true);
        Assert.True(hasGoneOn);
    }

    /// <summary>Some hours know no quest but their own.</summary>
    [Fact]
    public void AHudWithoutAllQuestsOpensThatOfItsStageOnceAndTheEndClosesIt()
    {
        using var screen = new TestScreen();
        var hud = Open(screen);
        hud.questCenterUITemplate = null;
        lantern.GetOrCreateStageSave!.SetQuestEventActive(1);
        hud.OnClickQuestEvent();
        hud.OnClickQuestEvent();
        screen.Game.RunSeconds(0.5);
        Assert.NotNull(Assert.Single(Scenes.FindAll<QuestEventUI>()).grid.GetStamp(1, autoCreate: false));
        ZData.Save.storylinesSave.SetStageEnd(1, 1, showPauseUI: true);
        screen.Game.RunSeconds(1);
        Assert.Empty(Scenes.FindAll<QuestEventUI>());
    }

    [Fact]
    public void WhoeverIsOnACardBeforeItsSheetIsOpenIsToldOfIt()
    {
        using var screen = new TestScreen();
        var hud = Open(screen);
        lantern.GetOrCreateStageSave!.SetStoryEventActive(1, 0);
        foreach (var id in (int[])[1, 2]) lantern.StageSave!.SetQuestEventActive(id);
        hud.OnClickStoryEvent();
        PointAt(static () => Scenes.Find<StoryEventUI>()!.grid.GetStoryStamp(1, autoCreate: false));
        Assert.True(TestStage.Says("The spare lantern hung on its hook."));
        Scenes.Find<EventSheet>()!.Dismiss();
        screen.Game.RunSeconds(1);
        hud.OnClickQuestEvent();
        PointAt(static () => Scenes.Find<QuestCenterUI>()!.grid.GetStamp(2, autoCreate: false));
        Assert.True(TestStage.Says("The lantern weighs almost nothing."));

        void PointAt(Func<StageEventStamp?> card)
        {
            screen.Game.Run(5);
            screen.Game.Input = new() { Mouse = new() { IsPresent = true, Position = card()!.rectTransform.ScreenArea.Center } };
            screen.Game.RunSeconds(0.5);
        }
    }

    /// <summary>The end of a stage may come at any moment of a pause.</summary>
    [Theory]
    [InlineData(0.1)]
    [InlineData(0.5)]
    [InlineData(2)]
    public void AStageThatEndsInAPauseStillTellsHowItWent(double secondsLater)
    {
        using var screen = new TestScreen();
        Open(screen);
        FrameworkEventHandler.PauseGame();
        screen.Game.RunSeconds(secondsLater);
        ZData.Save.storylinesSave.SetStageStatus(1, 1, StageSaveStatus.Success, alsoSetCurrentStageSessionData: true);
        ZData.Save.storylinesSave.SetStageEnd(1, 1, showPauseUI: true);
        screen.Game.RunSeconds(2);
        Assert.True(Assert.Single(Scenes.FindAll<PauseUI>()).HasResult);
        Assert.Empty(screen.Game.Errors);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void SomeQuestionsLeaveTimeForAPause(bool isAllowed)
    {
        using var stage = new TestStage();
        ZData.Runtime.SetStageSessionIDP(lantern, ZyrelRuntimeData.CheckpointIDNull);
        ZData.Save.globalVarSave.SetVarBoolValue(ZyrelGlobalVarAccess.Key_EnablePauseUI, true);
        Scenes.Find<StageUI>()!.AllowPauseOnDialogOptions = isAllowed;
        Ask(stage, "Take it.");
        stage.Game.RunSeconds(0.5);
        stage.Hit(Key.Escape);
        stage.Game.RunSeconds(1);
        Assert.Equal(isAllowed, Scenes.Find<PauseUI>() is not null);
        Assert.True(TestStage.Says("Take it."));
        var answers = Scenes.Find<DialogueOptionContainer>()!.Get<CanvasGroup>()!;
        Assert.True(answers is { Alpha: 0, BlocksPointer: false }, "they are seen and clicked under an open sheet");
        stage.Hit(Key.Escape);
        stage.Game.RunSeconds(1);
        Assert.True(answers is { Alpha: 1, BlocksPointer: true });
        if (!isAllowed) return;
        // The menu button of a pad is not the one for "back".
        foreach (var isOpen in (bool[])[true, false])
        {
            stage.Play(new() { Pads = [new("pad", PadButtons.Menu, PadButtons.Menu, default, default, default)] });
            stage.Game.RunSeconds(1);
            Assert.Equal(isOpen, Scenes.Find<PauseUI>() is not null);
        }
    }

    /// <summary>Nor does whoever presses on through a talk want it at its end, or whoever leafs through the tips.</summary>
    [Theory, InlineData(1, 1, true), InlineData(0.3, 1, false), InlineData(1, 2, false)]
    public void EnterOpensTheMenuWhereThereIsNothingElseToDo(double pause, int tips, bool isOpened)
    {
        using var stage = new TestStage();
        for (var tip = 1; tip <= tips; tip++) ZData.Save.tutorialSave.SetTutorialNoteUnlocked(1, tip);
        ZData.Runtime.SetStageSessionIDP(lantern, ZyrelRuntimeData.CheckpointIDNull);
        ZData.Save.globalVarSave.SetVarBoolValue(ZyrelGlobalVarAccess.Key_EnablePauseUI, true);
        StageUI.Current!.RefreshPauseButton();
        stage.Hit(Key.Space);
        stage.Game.RunSeconds(pause);
        stage.Hit(Key.Enter);
        stage.Game.RunSeconds(0.5);
        Assert.Equal(isOpened, Scenes.Find<PauseUI>() is not null);
    }

    [Fact]
    public void WhoeverTakesUpTheKeysWithEnterOnAnAnswerIsNotAskedToLeave()
    {
        using var stage = new TestStage();
        StateHandler.BeginCutscene(this);
        Ask(stage, "Take it.");
        stage.Game.RunSeconds(1);
        var mouse = new MouseState { IsPresent = true, Position = Scenes.Find<DialogueOptionBubble>()!.button.Object.Rect!.ScreenArea.Center };
        stage.Game.Input = new() { Mouse = mouse };
        stage.Game.RunSeconds(1);
        stage.Play(TestScreen.Keys(Key.Enter) with { Mouse = mouse });
        stage.Game.Run();
        Assert.Null(Scenes.Find<ConfirmMaskLayer>());
    }

    /// <summary>An answer cannot be taken back, and what follows it can be left like any other talk.</summary>
    [Fact]
    public void ANumberOpensWhatItStandsAtInTheMidstOfAQuestion()
    {
        using var stage = new TestStage();
        ZData.Runtime.SetStageSessionIDP(lantern, ZyrelRuntimeData.CheckpointIDNull);
        lantern.GetOrCreateStageSave!.SetQuestEventActive(1);
        StageUI.Current!.AllowPauseOnDialogOptions = true;
        StateHandler.BeginCutscene(this);
        Ask(stage, "Take it.");
        stage.Game.RunSeconds(0.5);
        stage.Hit(Key.D1);
        stage.Game.RunSeconds(0.5);
        Assert.True(TestStage.Says("Take it.") && Scenes.Find<QuestCenterUI>() is not null);
        stage.Hit(Key.Escape);
        stage.Game.RunSeconds(0.5);
        Scenes.Find<DialogueOptionContainer>()!.SelectOption(0);
        stage.Game.RunSeconds(0.5);
        stage.Hit(Key.Escape);
        stage.Game.Run();
        Assert.NotNull(Scenes.Find<ConfirmMaskLayer>());
    }

    [Fact]
    public void WhereGoingBackIsAnAnswerItDoesNotPause()
    {
        using var stage = new TestStage();
        ZData.Runtime.SetStageSessionIDP(lantern, ZyrelRuntimeData.CheckpointIDNull);
        ZData.Save.globalVarSave.SetVarBoolValue(ZyrelGlobalVarAccess.Key_EnablePauseUI, true);
        Scenes.Find<StageUI>()!.AllowPauseOnDialogOptions = true;
        Ask(stage, "@Not yet.");
        stage.Game.RunSeconds(1);
        stage.Hit(Key.Escape);
        stage.Game.RunSeconds(1);
        Assert.False(TestStage.Says("Not yet.") || Scenes.Find<PauseUI>() is not null);
    }

    [Fact]
    public void NobodyWaitsForAnAnswerAfterTheEnd()
    {
        using var stage = new TestStage();
        ZData.Runtime.SetStageSessionIDP(lantern, ZyrelRuntimeData.CheckpointIDNull);
        Ask(stage, "Take it.");
        Assert.True(TestStage.Says("Take it."));
        ZData.Save.storylinesSave.SetStageEnd(1, 1, showPauseUI: false);
        stage.Game.RunSeconds(0.2);
        Assert.False(TestStage.Says("Take it.") || FrameworkEventHandler.Instance!.DialogueUI!.IsInConversation);
        Ask(stage, "Go on.");
        Assert.True(TestStage.Says("Go on."), "a stage that goes on after its end stops at the next question");
    }

    /// <summary>During some questions only the buttons are there. An answer may lead straight back to play.</summary>
    [Fact]
    public void AllOfTheHudIsBackAfterAQuestion()
    {
        using var screen = new TestScreen();
        var hud = Open(screen);
        var place = hud.inventoryBar.Object.Rect!.Anchored;
        hud.AnimateSlideStageHUD(false, animate: true, includeRewriteUI: true, includeInvBar: true);
        hud.ForceShowPauseButton();
        screen.Game.RunSeconds(0.5);
        Assert.NotEqual(place, hud.inventoryBar.Object.Rect.Anchored);
        hud.AnimateSlideStageHUD(true, animate: true, includeRewriteUI: true, includeInvBar: true);
        screen.Game.RunSeconds(0.5);
        Assert.Equal(place, hud.inventoryBar.Object.Rect.Anchored);
    }

    /// <summary>A notice may still be there when a talk begins, or come up before it ends.</summary>
    [Fact]
    public void TheHudIsAwayInATalkAndBackAfterItWhateverHoldsPlayStill()
    {
        using var screen = new TestScreen();
        screen.Game.OpenScene("stage-1-1");
        var hud = Open(screen);
        StateHandler.Stop(screen);
        StateHandler.BeginCutscene(this);
        Assert.False(hud.IsStageHUDShown);
        StateHandler.EndCutscene(this);
        screen.Game.Run(2);
        Assert.False(hud.IsStageHUDShown);
        StateHandler.Resume(screen);
        screen.Game.Run(2);
        Assert.True(hud.IsStageHUDShown);
    }

    /// <summary>Its buttons can still be clicked on their way out.</summary>
    [Fact]
    public void NothingOpensOverATalkThatHasJustBegun()
    {
        using var screen = new TestScreen();
        screen.Game.OpenScene("stage-1-1");
        var hud = Open(screen);
        StateHandler.BeginCutscene(this);
        hud.OnClickQuestEvent();
        Assert.Null(Scenes.Find<QuestCenterUI>());
    }

    [Fact]
    public void ATalkThatBeginsBehindAScreenHasThePictureForItselfLater()
    {
        using var screen = new TestScreen();
        screen.Game.OpenScene("stage-1-1");
        var hud = Open(screen);
        hud.MakeWay(true);
        StateHandler.BeginCutscene(this);
        hud.MakeWay(false);
        Assert.False(hud.IsStageHUDShown);
        StateHandler.EndCutscene(this);
        screen.Game.Run(2);
        Assert.True(hud.IsStageHUDShown);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void AllOfTheHudIsBackWhenTheItemInHandIsTakenAway(bool isBehindNews)
    {
        using var stage = new TestStage();
        var (hud, past) = (StageUI.Current!, Scenes.Find<RewriteUI>()!);
        ZData.Save.globalVarSave.SetVarBoolValue("isEnabledRewriteMode", true);
        past.SetUIVisible(true, animate: false);
        var (bar, places) = (hud.inventoryBar, Places());
        Inventory.Add(new InventoryItem { Id = 1, Label = "oar" });
        bar.SelectButton(bar.buttonsParent.Object.GetBelow<UIEventDelegateObject>()!.Object);
        stage.Game.RunSeconds(1);
        Assert.Empty(places.Intersect(Places()));
        if (isBehindNews) StateHandler.Stop(this);
        Inventory.Remove(1);
        stage.Game.RunSeconds(1);
        Assert.Equal(places, Places());

        Vector2[] Places() => [hud.pauseButton.Object.Rect!.Anchored, past.toggleButtonOffsetY.Anchored];
    }

    /// <summary>A list that nobody sees can take it at any moment.</summary>
    [Fact]
    public void WhoeverLooksAtAnItemThatIsTakenAwayWalksOn()
    {
        using var stage = new TestStage();
        Inventory.Add(new InventoryItem { Id = 1 });
        stage.Hit(Key.Tab);
        stage.Game.Run(2);
        Assert.False(ZyrelUI.ReceiveCharacterMoveInput);
        Inventory.Remove(1);
        stage.Game.Run(2);
        Assert.True(ZyrelUI.ReceiveCharacterMoveInput);
    }

    [Fact]
    public void FromItemToItemTheMouseIsAlwaysToldWhatAClickDoes()
    {
        using var stage = new TestStage();
        stage.Put("chart", 0);
        var bar = StageUI.Current!.inventoryBar;
        foreach (var id in (int[])[1, 2]) Inventory.Add(new InventoryItem { Id = id });
        stage.Game.Run();
        foreach (var button in bar.buttonsParent.Object.GetAllBelow<UIEventDelegateObject>())
        {
            stage.Game.Input = new() { Mouse = new() { IsPresent = true, Position = button.Object.Rect!.ScreenArea.Center } };
            stage.Game.RunSeconds(0.5);
            Assert.True(bar.focusIcon.Object.Active);
        }
        // So does a key, whatever else is near.
        stage.Play(stage.Game.Input with { Pressed = TestScreen.Keys(Key.Space).Pressed });
        Assert.Equal((2, 0), (Inventory.Selected?.Id, stage.Diary.Count));
    }

    [Fact]
    public void WhoeverLeavesATalkLeavesItsSlowMomentToo()
    {
        using var stage = new TestStage();
        ZyrelTimeCenter.SetTimescale(0.5f);
        ZyrelTimeCenter.SetRuntimeFFAvailable(true, refreshIndicator: false);
        ZyrelUI.ForceSetControllerMode();
        StageUI.AskToLeave();
        stage.Game.RunSeconds(1);
        stage.Hit(Key.Left);
        stage.Hit(Key.Space);
        stage.Game.RunSeconds(1);
        Assert.Equal((1, false), (Clock.Scale, ZyrelTimeCenter.IsRuntimeFFAvailable()));
    }

    [Fact]
    public void AStageThatEndsWhileThePastIsOpenGivesTheMusicBack()
    {
        using var stage = new TestStage();
        var past = OpenPast(stage);
        Assert.True(past.IsUIExpanded && past.rewriteBGMLoop.IsPlaying);
        ZData.Save.storylinesSave.SetStageEnd(1, 1, showPauseUI: true);
        stage.Game.RunSeconds(2);
        Assert.False(past.IsUIExpanded || past.rewriteBGMLoop.IsPlaying);
        Assert.True(FrameworkEventHandler.IsFrameworkSystemPaused);
    }

    /// <summary>Many close it with one hand and go on with the other.</summary>
    [Theory, InlineData(Key.Up), InlineData(Key.Tab)]
    public void WhatThePlayerCarriesComesBackFromThePastWhateverTheyTakeUpNext(Key key)
    {
        using var stage = new TestStage();
        Inventory.Add(new InventoryItem { Id = 1 });
        var bar = StageUI.Current!.inventoryBar.Object.Rect!;
        var place = bar.Anchored;
        OpenPast(stage).Close();
        stage.Game.RunSeconds(0.1);
        stage.Hit(key);
        stage.Hit(Key.Space);
        stage.Game.RunSeconds(1);
        Assert.Equal(place, bar.Anchored);
    }

    [Fact]
    public void TheWayIntoThePastOnlySaysTheWayOutOnceItComesBack()
    {
        using var stage = new TestStage();
        var past = OpenPast(stage);
        past.Close();
        stage.Game.RunSeconds(1);
        stage.Game.Input = new() { Mouse = new() { IsPresent = true, Position = past.toggleButton.Object.Rect!.ScreenArea.Center } };
        stage.Game.Run(2);
        past.OnClickToggle();
        stage.Game.RunSeconds(0.15);
        Assert.Equal(past.label_StartRewrite, past.toggleButtonText.Words);
        var forWhom = Scenes.Find<RewriteTaskPicker>()!;
        forWhom.selectStageDelegate!(lantern);
        forWhom.Close();
        stage.Game.RunSeconds(0.5);
        Assert.Equal(past.label_EndRewrite, past.toggleButtonText.Words);
    }

    [Fact]
    public void WhoeverGoesHomeOutOfThePastTakesNoShadowAlong()
    {
        using var stage = new TestStage();
        OpenPast(stage);
        Assert.True(Foreground.IsCovered);
        StageUI.Current!.Object.Destroy();
        stage.Game.Run();
        Assert.False(Foreground.IsCovered);
    }

    [Fact]
    public void WhoeverMayNotLeaveThePastIsShownWhatFitsAfterTwoRefusals()
    {
        using var stage = new TestStage();
        var (chart, pipe) = (stage.Put("chart", -1), stage.Put("pipe", 1));
        pipe.Object.Add<HotspotRewriteTarget>(static target => target.targetInfos = [new() { targetQuestStage = lantern, unlockButterflyEventID = 3 }]);
        ZyrelSceneVariable.SetSceneVarBool("sv_guide", true);
        var past = OpenPastForTheLantern(stage);
        Assert.Equal([false, true], (bool[])[BeatsAfterRefusal(), BeatsAfterRefusal()]);

        bool BeatsAfterRefusal()
        {
            past.SetLongPressTargetHotspot(chart);
            stage.Game.RunSeconds(6.5);
            var marker = Scenes.FindAll<HotspotSensorUI>().Single(marker => marker.ID == pipe.Object.Id).distantIndicator.Rect;
            var before = marker.Size;
            stage.Game.RunSeconds(0.2);
            return marker.Size != before;
        }
    }

    /// <summary>The key is still there as a press begins.</summary>
    [Fact]
    public void NothingIsHeldWhileAnotherQuestIsChosen()
    {
        using var stage = new TestStage();
        var clock = stage.Put("clock", 1);
        var past = OpenPastForTheLantern(stage);
        past.SetLongPressTargetHotspot(clock);
        stage.Game.Run();
        past.switchTaskButton.OnClick.Invoke();
        stage.Game.RunSeconds(1);
        Assert.True(past.IsTaskPickerShown);
        Assert.False(past.heldThing.IsHeld || past.rewritingSFXLoop.IsPlaying);
    }

    [Fact]
    public void WhatWasPutInIsNotPointedAtAnyMore()
    {
        using var stage = new TestStage();
        var pipe = stage.Put("pipe", 1);
        pipe.Object.Add<HotspotRewriteTarget>(static target => target.targetInfos = [new() { targetQuestStage = lantern, unlockButterflyEventID = 3 }]);
        var past = OpenPastForTheLantern(stage);
        StageUI.Current!.SetEffectAreaIndicator(pipe.Get<HotspotRewriteTarget>()!.targetInfos[0]);
        past.SetLongPressTargetHotspot(pipe);
        stage.Game.RunSeconds(6.5);
        Assert.Null(StageUI.Current!.currentEffectAreaTarget);
    }

    [Fact]
    public void ThePastStaysOpenWhenAListGoesOnBehindIt()
    {
        using var stage = new TestStage();
        var past = OpenPast(stage);
        StateHandler.BeginCutscene(this);
        stage.Game.Run();
        StateHandler.EndCutscene(this);
        stage.Game.Run(2);
        Assert.True(past.IsUIExpanded);

        // What it tells is told afterwards.
        SetTask(1, StageTaskStatus.InProgress);
        stage.Game.RunSeconds(0.5);
        Assert.Empty(Popups);

        // A longer one has the picture for itself.
        StateHandler.BeginCutscene(this);
        past.Close();
        stage.Game.RunSeconds(1);
        Assert.False(past.IsUIExpanded || StageUI.Current!.IsStageHUDShown);
        Assert.Equal(["$<Stage1-1-Task1>"], Popups);
    }

    /// <summary>News may come while the player walks about.</summary>
    [Fact]
    public void NobodyOpensThePastByADoubleClickOrOverNews()
    {
        using var stage = new TestStage();
        var past = OpenPast(stage);
        past.OnPointToggle();
        stage.Game.RunSeconds(0.2);
        past.OnPointToggle();
        stage.Game.RunSeconds(1);
        Assert.False(past.IsUIExpanded);
        ZData.Save.storylinesSave.SetStageStoryEventActive(1, 1, 6, 0, null, NewEventPopup.CallbackPhase.Disappear);
        past.OnPointToggle();
        Assert.False(past.IsUIExpanded);
    }

    [Fact]
    public void TheHudIsBackAfterAStageThatEndedOverTheQuestsGoesOn()
    {
        using var screen = new TestScreen();
        var hud = Open(screen);
        lantern.GetOrCreateStageSave!.SetQuestEventActive(1);
        hud.OnClickQuestEvent();
        screen.Game.RunSeconds(0.5);
        Assert.Equal(0, hud.taskNoteContainer.Get<CanvasGroup>()!.Alpha);
        ZData.Save.storylinesSave.SetStageEnd(1, 1, showPauseUI: true);
        screen.Game.RunSeconds(1);
        FrameworkEventHandler.ResumeGame();
        screen.Game.RunSeconds(1);
        Assert.Equal((true, 1), (hud.IsStageHUDShown, hud.taskNoteContainer.Get<CanvasGroup>()!.Alpha));
    }

    [Fact]
    public void TipsNameTheDeviceInHandAndTheLastAimStandsOut()
    {
        using var screen = new TestScreen();
        var board = Open(screen).tutorialNoteContainer!;
        Assert.False(board.trayIcon.Object.Active);
        ZData.Save.tutorialSave.SetTutorialNoteUnlocked(1, 2);
        Assert.True(board.IsOpen);
        // Nobody has read what a talk puts away at once.
        foreach (var isTalking in (bool[])[true, false])
        {
            StageUI.Current!.MakeWay(isTalking);
            screen.Game.RunSeconds(1);
            Assert.Equal(!isTalking, board.IsOpen);
        }
        Assert.Equal(board.ink, board.noteText.Color);
        ZData.Save.tutorialSave.SetTutorialNoteUnlocked(1, 3);
        Assert.False(board.HasNewNote);
        Assert.Equal("$<Tutorial1-3>", board.noteText.Words);
        screen.Press(TestScreen.Keys(Key.D));
        Assert.Equal("$<Tutorial1-3-Keys>", board.noteText.Words);

        new ActionZyrelDataSet { dataCategory = ZyrelDataSetActionCategory.TutorialTrigger }.Run();
        board.ShowNextTip();
        Assert.Equal(("$<Tutorial1-2>", board.oldInk), (board.noteText.Words, board.noteText.Color));
        screen.Game.RunSeconds(11);
        Assert.False(board.IsOpen);

        screen.Press(TestScreen.Keys(Key.F));
        Assert.True(board.IsOpen);
        screen.Press(TestScreen.Keys(Key.X));
        Assert.False(board.IsOpen);

        // On the next visit there is something else to do first.
        ZData.Save.tutorialSave.SetTutorialNoteUnlocked(1, 4);
        StageUI.Current!.InitWithCurrentStageData();
        Assert.Equal("$<Tutorial1-3-Keys>", board.noteText.Words);
        Assert.True(board.nextButton.Interactable);
    }

    /// <summary>While an item is in hand or the past is open, only the tips are away.</summary>
    [Fact]
    public void ATipThatComesMeanwhileIsReadLaterAndClosesByItself()
    {
        using var screen = new TestScreen();
        var hud = Open(screen);
        hud.AnimateSlideStageHUD(false, animate: true, includeRewriteUI: true, includeInvBar: false);
        screen.Game.RunSeconds(0.5);
        ZData.Save.tutorialSave.SetTutorialNoteUnlocked(1, 4);
        Assert.False(hud.tutorialNoteContainer.IsOpen);
        hud.AnimateSlideStageHUD(true, animate: true, includeRewriteUI: true, includeInvBar: false);
        screen.Game.RunSeconds(1);
        Assert.True(hud.tutorialNoteContainer.IsOpen);
        screen.Game.RunSeconds(10);
        Assert.False(hud.tutorialNoteContainer.IsOpen);
    }

    [Theory]
    [InlineData(false, "", false)]
    [InlineData(true, "", true)]
    [InlineData(true, "2-1/1-1", true)]
    [InlineData(true, "2-1/3-1", false)]
    public void SomeItemsAreOfUseByThemselvesButNotEverywhere(bool canBeLookedAt, string stages, bool isUsable)
    {
        using var screen = new TestScreen();
        ZData.Runtime.SetStageSessionIDP(lantern, ZyrelRuntimeData.CheckpointIDNull);
        var item = new InventoryItem { Texts = { [2] = stages }, Examine = canBeLookedAt ? new Template("thing") : null };
        Assert.Equal(isUsable, ZyrelInventoryBar.CheckInvItemSelfUsableInCurrentStage(item));
    }
}
