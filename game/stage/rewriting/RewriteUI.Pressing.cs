using System.Collections;

namespace Zyrel;

/// <remarks>A thing is held down, and either there is room in its past or not.</remarks>
public sealed partial class RewriteUI
{
    private const float ShadeWhilePressing = 0.8f;

    /// <summary>How long the answer can be read.</summary>
    private const float ResultTime = 2;

    /// <summary>Whoever has never put anything into the past is not left to search for long.</summary>
    private const int RefusalsBeforeHelp = 2;

    private readonly RoutineStub longPressRoutine = new();

    /// <summary>The answer is being shown, and nobody can take anything back.</summary>
    private bool isRewriteEndInProgress;

    /// <summary>The answer was no. Whoever holds the next thing down has read it.</summary>
    private bool isRefused;
    private int refusals;

    /// <summary>In seconds.</summary>
    public float longPressTimeThreshold = 4;
    public AudioSource rewritingSFXLoop;

    /// <summary>Darkens everything but what is held.</summary>
    public CanvasGroup blackMaskGroup;
    public RewriteStatusBox statusBox;
    public HeldThing heldThing;

    /// <summary>Sends whoever found no room to where one can think about it.</summary>
    public Rectangle draftTipRoot;

    /// <summary>Begins a press, or ends it too early with null.</summary>
    public void SetLongPressTargetHotspot(Hotspot? hotspot)
    {
        if (isRefused && hotspot is not null) CancelPress();
        if (targetStage.IsNull || !isInteractable || isRewriteEndInProgress || IsTaskPickerShown) return;
        if (hotspot is not null) longPressRoutine.Start(LongPressHotspot_Routine(hotspot), this);
        else if (heldThing.IsHeld)
        {
            CancelPress();
            ReturnToTaskView();
        }
    }

    private void OnSelectTargetHotspot(Hotspot? hotspot)
    {
        Log.Info($"SelectRewriteTargetHotspot: {hotspot?.Object.Name}");
        SetLongPressTargetHotspot(hotspot);
    }

    private IEnumerator LongPressHotspot_Routine(Hotspot hotspot)
    {
        Log.Info("HotspotTarget: begin long press");
        heldThing.Show(hotspot, FadeTime);
        statusBoxSlide.Show(true);
        statusBox.AnimateRewriteStart();
        ShowBars(false, animate: true);
        AnimateToggleButtonSlide(false);
        AnimateRewritedTagsFade(false);
        blackMask.AnimateAlphaFadeTo(longPressTimeThreshold, ShadeWhilePressing);
        rewritingSFXLoop.Play();
        for (var elapsed = 0f; elapsed < longPressTimeThreshold; elapsed += Clock.Delta)
        {
            var part = elapsed / longPressTimeThreshold;
            heldThing.ring.Part = part;
            statusBox.SetProgress(part);
            var strain = ZyrelAnimationCurves.Presets.QuartEaseOut.At(part);
            (rewritingSFXLoop.Volume, rewritingSFXLoop.Pitch) = (float.Lerp(0.5f, 1, strain), float.Lerp(1, 1.5f, strain));
            yield return null;
        }
        isRewriteEndInProgress = true;
        rewritingSFXLoop.Stop();
        var place = hotspot.Alive()?.Get<HotspotRewriteTarget>();
        var target = place?.GetTarget(targetStage, isSuperRewrite: false);
        var fits = target is not null && PutIn(target);
        isRefused = !fits;
        if (isRefused && IsFirstVisit && ++refusals == RefusalsBeforeHelp) PointOutWhatFits();
        ShowResult(fits, target, isForOthers: place is { HasRoom: true }, isTooEarly: !fits && place?.IsTooEarlyFor(targetStage) == true);
        yield return RoutineYields.WaitForSeconds(ResultTime);
        CancelPress();
        if (fits && target!.IsMinigame)
        {
            PopupMinigame(target);
            yield break;
        }
        ReturnToTaskView();
        if (!fits || target!.IsTrivial) yield break;
        hasPutIn = true;
        // Where a conclusion has led to, there is no room left.
        if (StageUI.Current is { } hud && hud.currentEffectAreaTarget == target) hud.SetEffectAreaIndicator(null);
        LetGo();
        SayHow();
        ZData.Config.uiGuideConfig.TryTriggerRewriteSuccessGuide();
    }

    /// <summary>Answers whether it is in there now. What a minigame puts into the past is decided and saved at its end.</summary>
    private static bool PutIn(HotspotRewriteTargetInfo target)
    {
        target.RewriteTarget();
        target.ClearCache();
        if (!target.IsMinigame) ZyrelDataManager.Instance.SaveCurrentPlayerData();
        return target.IsMinigame || target.IsRewrited;
    }

    /// <summary>Whoever was held here until something fits may go and look.</summary>
    private void LetGo()
    {
        if (!isRewriteGuideMode) return;
        isRewriteGuideMode = false;
        ShowToggleButton(true);
        RefreshUI();
    }

    private void PointOutWhatFits()
    {
        foreach (var target in nearbyRewriteTargets)
            if (target.Alive() is { IsOpen: true } open) open.IsPointedOut = true;
    }

    private void ShowResult(bool fits, HotspotRewriteTargetInfo? target, bool isForOthers, bool isTooEarly)
    {
        Log.Info(fits ? "HotspotTarget: success" : "HotspotTarget: wrong target");
        statusBox.AnimateRewriteEnd(fits, target, isForOthers, isTooEarly);
        ZyrelSoundManager.TriggerSound(fits ? "rewrite_success" : "rewrite_failed");
        ShowDraftTips(rewriteFailed: !fits && !isTooEarly);
        heldThing.ring.Part = fits ? 1 : 0;
        ClearAllTargetInfoCaches();
        blackMask.AnimateAlphaFadeTo(0.1f, 0);
        RefreshUI();
        if (fits) AnimateRewritedTagsFade(true);
    }

    /// <summary>Leaves no trace of a press, however far it has come.</summary>
    private void CancelPress()
    {
        longPressRoutine.Stop(this);
        isRewriteEndInProgress = isRefused = false;
        heldThing.LetGo(FadeTime);
        rewritingSFXLoop.Stop();
        statusBox.AnimateRewriteCancel();
        statusBoxSlide.Show(false);
        blackMask.AnimateAlphaFadeTo(FadeTime, 0);
    }

    private void ReturnToTaskView()
    {
        AnimateRewritedTagsFade(true);
        ShowBars(true, animate: true);
        AnimateToggleButtonSlide(true);
    }

    /// <summary>Only where a conclusion is still of use.</summary>
    private void ShowDraftTips(bool rewriteFailed) =>
        draftTipRoot.Object.Active = rewriteFailed && ZyrelGlobalVarAccess.IsDraftEnabled && targetStage is { IsMindmapRevealed: true, IsQuestComplete: false } && !isTargetStageFreeToRewrite;
}
