namespace Zyrel;

public sealed partial class StageUI
{
    /// <summary>The buttons of the HUD. Whatever they do not take moves the character.</summary>
    protected override void OnUpdate()
    {
        ExplainKeys();
        popupDelegateQueue.Resume();
        if (ZyrelInput.IsConsumed) return;
        if (IsPauseButtonForcedShown && canvasGroup.Interactable && ZyrelUINaviHandler.Instance.ActiveGroupPriority == 0)
        {
            ReadScreenButtons();
            ZyrelUI.ReceiveCharacterMoveInput = true;
            return;
        }
        if (ZyrelInput.menu && IsKeptInTalk && ZyrelInput.Take(this)) AskToLeave();
        ZyrelUI.ReceiveCharacterMoveInput = IsStageHUDShown && canvasGroup.Interactable && IsNaviGroupActive && ReadButtons();
        if (!ZyrelUI.ReceiveCharacterMoveInput) ZyrelUI.AutoSetControllerModeOnNavi();
    }

    /// <summary>Explains what no button of the HUD shows itself: how to walk, or how to go on while somebody talks.</summary>
    private void ExplainKeys() =>
        navi.SetInputTips(IsStageHUDShown ? "Move:$<Btip-Move>" : DialogueUIZyrel.Current is { IsForThePlayer: true } ? "Confirm:$<Btip-GoOn>" : "");

    /// <summary>The sheet of the pause waits for the end of a talk. Nobody has to, so a question takes its place.</summary>
    private bool IsKeptInTalk => PauseUI.HasWayOut && !ZData.Runtime.stageSession.IsOver && StateHandler.State switch
    {
        GameState.Cutscene => IsNaviGroupActive,
        GameState.DialogOptions => !IsAskedWithPause && ZyrelUINaviHandler.Instance.ActiveGroupPriority < ZyrelUINaviGroup.Priority_Prompt && !IsGoingBack,
        _ => false,
    };

    /// <summary>One key goes back and opens the menu. Back comes first: one of the answers may be what it means.</summary>
    private static bool IsGoingBack => ZyrelInput.cancel && ZyrelUINaviHandler.Instance.ActiveGroup is { CanGoBack: true };

    /// <summary>The way out where there is no sheet of the pause.</summary>
    public static void AskToLeave()
    {
        ZyrelSoundManager.TriggerSound("typewriter_space");
        UINavigator.ShowTopConfirm("$<UI-Pause-Exit>",
            static () => ZyrelDataManager.Instance.LoadMainScene(forceReload: false), static () => { }, xl: false, textCenter: false);
    }

    /// <summary>Answers whether the player still walks.</summary>
    private bool ReadButtons()
    {
        if (ReadScreenButtons()) return false;
        // The items may still be on their way back from the past. Taking one would keep them out of the picture.
        if (itemSlide is { IsAway: true } || !(ZyrelInput.inventory && ZyrelInput.Take(this)))
        {
            ReadTipButtons();
            return true;
        }
        inventoryBar.SetNaviGroupActive(true);
        return false;
    }

    private bool ReadScreenButtons()
    {
        Action? open = pauseButton.IsActive && ZyrelInput.opensMenu && !IsGoingBack ? PauseGame
            : questEventButton.IsActive && ZyrelInput.quest ? OnClickQuestEvent
            : storyEventButton.IsActive && ZyrelInput.events ? OnClickStoryEvent
            : draftButton is { IsActive: true } && ZyrelInput.mindmap ? OnClickDraft
            : clueNoteContainer is { IsActive: true, HasAnyClueNote: true } && ZyrelInput.clues ? clueNoteContainer.Read
            : null;
        if (open is null || !ZyrelInput.Take(this)) return false;
        if (IsPauseButtonAvailable()) open();
        return true;
    }

    private void ReadTipButtons()
    {
        var isClosing = tutorialNoteContainer.IsOpen && ZyrelInput.cancel;
        if (ZyrelInput.tips || isClosing) tutorialNoteContainer.ClickTipsButton();
        else if (ZyrelInput.confirm && tutorialNoteContainer.IsPagedByButton && ZyrelInput.Take(this)) tutorialNoteContainer.ShowNextTip();
    }
}
