using System.Collections;

namespace Zyrel;

/// <remarks>Some things are not simply put in: a minigame opens, and how it is left decides.</remarks>
public sealed partial class RewriteUI
{
    private const float MaskTime = 0.1f;

    /// <summary>What the open minigame may change.</summary>
    private HotspotRewriteTargetInfo? currentMinigameRewriteTarget;
    private IMinigameScreen? attachedMinigameUI;

    private SlidingPart minigameEndButtonSlide;
    private ConfirmMaskLayer? minigameEndConfirm;
    private bool isMinigameEndButtonShown;

    /// <summary>Where minigames lie: under the button that ends them.</summary>
    public Rectangle minigameAttachLayer;
    public Button minigameEndButton;
    public Rectangle minigameEndButtonOffsetY;

    /// <summary>Asked before the end.</summary>
    public string infoMinigameEnd = "";

    /// <summary>Said in the dark after it.</summary>
    public string infoMinigameRewriteChanged = "";
    public string infoMinigameRewriteUnchanged = "";

    private bool IsMinigameOpen => currentMinigameRewriteTarget is not null;

    private void PrepareMinigames()
    {
        minigameEndButtonSlide = new(minigameEndButtonOffsetY, new(0, -160), this);
        minigameEndButton.OnClick.Add(OnClickEndMinigame);
        ShowMinigameEndButton(false, animate: false);
    }

    private void PopupMinigame(HotspotRewriteTargetInfo target)
    {
        currentMinigameRewriteTarget = target;
        isRewriteEndInProgress = true;
        InteractionSystem?.isInMinigame = true;
        ShowToggleButton(false);
        if (ZData.Config.minigameConfig.GetMinigameVar(target.minigameKey) is { } minigame)
            minigame.AttachUIAsync(minigameAttachLayer.Object, rewrite: true, OnMinigameClose, OnMinigameLoaded);
        else OnMinigameClose(changed: false, null);
    }

    /// <summary>Whoever is being guided may leave only when there is something to leave behind.</summary>
    private void OnMinigameLoaded(IMinigameScreen screen)
    {
        attachedMinigameUI = screen;
        if (isRewriteGuideMode) screen.SetOnEndGuideBegin(() => ShowMinigameEndButton(true, animate: false));
        else ShowMinigameEndButton(true, animate: true);
    }

    private void ShowMinigameEndButton(bool show, bool animate)
    {
        isMinigameEndButtonShown = show;
        minigameEndConfirm.Alive()?.Object.Destroy();
        minigameEndButtonSlide.Show(show, animate);
    }

    private void OnClickEndMinigame()
    {
        if (!isMinigameEndButtonShown) return;
        ZyrelSoundManager.TriggerSound("typewriter_select");
        minigameEndConfirm = UINavigator.ShowTopConfirm(infoMinigameEnd, () => attachedMinigameUI?.CloseInRewriteMode(), static () => { }, xl: false, textCenter: true, costsNothing: true);
    }

    private void OnMinigameClose(bool changed, MinigameRuleSet? result)
    {
        if (this.Alive() is null || currentMinigameRewriteTarget is not { } target) return;
        ShowMinigameEndButton(false, animate: true);
        Start(AniMinigameClose_Routine(target, changed, result));
    }

    private IEnumerator AniMinigameClose_Routine(HotspotRewriteTargetInfo target, bool changed, MinigameRuleSet? result)
    {
        (currentMinigameRewriteTarget, attachedMinigameUI) = (null, null);
        blackMask.AnimateAlphaFadeTo(MaskTime, ShadeWhilePressing);
        UINavigator.ShowBlackscreenPopup(Say(changed ? infoMinigameRewriteChanged : infoMinigameRewriteUnchanged));
        if (result is { disableRewriteAfterCutscene: true }) ZData.Runtime.stageSession.SetMinigameRewriteEnd(target.minigameKey);
        if (result is { setAllowButterflyEvent: true }) target.SetAllowCriticalEventEffect();
        if (changed) ZyrelDataManager.Instance.SaveCurrentPlayerData();
        yield return RoutineYields.WaitForSeconds(0.5f);

        ZyrelSoundManager.TriggerSound(changed ? "event_fadein_success" : "event_fadein_fail");
        blackMask.AnimateAlphaFadeTo(MaskTime, 0);
        if (changed)
        {
            isRewriteGuideMode = false;
            SetUIMode(UIMode.Minimized, animate: true);
            isRewriteEndInProgress = true;
            // Whoever presses in a hurry must not use the thing before it tells by itself what came of it.
            StateHandler.BeginCutscene(this);
        }
        yield return RoutineYields.WaitForSeconds(changed && result is { triggerCutsceneDuringBlackfade: true } ? 1 : 2);

        isRewriteEndInProgress = false;
        if (changed)
        {
            result?.TriggerCutscene();
            StateHandler.EndCutscene(this);
        }
        else
        {
            ShowToggleButton(true);
            ClearAllTargetInfoCaches();
            RefreshUI();
            ReturnToTaskView();
        }
        InteractionSystem?.isInMinigame = false;
        // Soup in the pavilion has moved, too, but no hour needed it.
        if (changed && result is { setAllowButterflyEvent: true }) yield return ExplainSuccess();
    }

    /// <summary>What came of it is told first. Nobody has the time to begin something else before this is said.</summary>
    private static IEnumerator ExplainSuccess()
    {
        yield return RoutineYields.WaitForSeconds(0.5f);
        while (StageUI.Current is not { IsNaviGroupActive: true, IsStageHUDShown: true }) yield return null;
        ZData.Config.uiGuideConfig.TryTriggerRewriteSuccessGuide();
    }

    private static string Say(string key) => L10N.Localize(key, inScene: false);
}
