using System.Collections;

namespace Zyrel;

/// <remarks>A thing is held down, and either there is room in its past or not.</remarks>
public sealed partial class RewriteUI
{
    private const float ShadeWhilePressing = 0.8f;

    /// <summary>How long the answer can be read.</summary>
    private const float ResultTime = 2;

    private readonly RoutineStub longPressRoutine = new();
    /// <summary>The answer is being shown, and nobody can take anything back.</summary>
    private bool isRewriteEndInProgress;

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
        if (targetStage.IsNull || !isInteractable || isRewriteEndInProgress || IsTaskPickerShown) return;
        if (hotspot is not null) longPressRoutine.Start(LongPressHotspot_Routine(hotspot), this);
        else if (heldThing.IsActive)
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
        heldThing.Show(hotspot);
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
        var hit = hotspot.Alive()?.Get<HotspotRewriteTarget>()?.GetTarget(targetStage, isSuperRewrite: false);
        Judge(hit);
        yield return RoutineYields.WaitForSeconds(ResultTime);
        isRewriteEndInProgress = false;
        CancelPress();
        ReturnToTaskView();
        if (hit is null) yield break;
        ShowDraftTips(rewriteFailed: false);
        ZData.Config.uiGuideConfig.TryTriggerRewriteSuccessGuide();
    }

    private void Judge(HotspotRewriteTargetInfo? hit)
    {
        Log.Info(hit is null ? "HotspotTarget: wrong target" : "HotspotTarget: success");
        hit?.RewriteTarget();
        statusBox.AnimateRewriteEnd(hit is not null);
        ZyrelSoundManager.TriggerSound(hit is null ? "rewrite_failed" : "rewrite_success");
        if (hit is null) ShowDraftTips(rewriteFailed: true);
        heldThing.ring.Part = hit is null ? 0 : 1;
        ClearAllTargetInfoCaches();
        blackMask.AnimateAlphaFadeTo(0.1f, 0);
        RefreshUI(refreshToggleButtonStyle: false);
        if (hit is not null) AnimateRewritedTagsFade(true);
    }

    /// <summary>Leaves no trace of a press, however far it has come.</summary>
    private void CancelPress()
    {
        longPressRoutine.Stop(this);
        heldThing.Object.Active = false;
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

    private void ShowDraftTips(bool rewriteFailed) =>
        draftTipRoot.Object.Active = rewriteFailed && ZyrelGlobalVarAccess.IsDraftEnabled && !targetStage.IsNull && !isTargetStageFreeToRewrite;
}
