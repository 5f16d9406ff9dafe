using System.Collections;

namespace Zyrel;

/// <summary>Tells of a memory that was found: its picture swings in on a pin and waits to be looked at.</summary>
public sealed class NewMemoriePopup : NewsPopup
{
    private ZyrelImageTweener blackTweener;
    private MemorieInfo? memory;
    private bool isWaiting;

    public Image bottomMask;
    public Rectangle rotationPivot;

    /// <summary>Turns behind the picture.</summary>
    public Image pivotGlow;
    public Image memorieIcon;
    public TooltipBox infoBox;

    public void InitWithMemorieID(int id)
    {
        memory = ZData.Config.memoriesConfig.Get(id);
        if (memory is null) Log.Error($"Memorie#{id} not found.");
        memorieIcon.Sprite = memory?.icon;
        memorieIcon.Enabled = memorieIcon.Sprite is not null;
        infoBox.Initialize();
        infoBox.SetText(memory?.unlockResponse ?? "", animatePopup: false);
        infoBox.SetActive(false);
        blackTweener = new(bottomMask, this);
        blackTweener.SetAlpha(0);
        ZyrelTweenHelper.SetImageAlpha(pivotGlow, 0);
        rotationPivot.Angle = 90;
    }

    public override void Popup()
    {
        // What nobody knows has nothing to show, and nobody may wait for it.
        if (memory is null) Dismiss();
        else base.Popup();
    }

    protected override void OnUpdate()
    {
        if (isWaiting && !UINavigator.IsUIBlocked() && (layer.Takes(ZyrelInput.cancel) || layer.Takes(ZyrelInput.confirm))) OnClickMask();
    }

    protected override IEnumerator AnimatePopupRoutine()
    {
        var curves = ZyrelAnimationCurves.Presets;
        canvasGroup.Interactable = false;
        ZyrelSoundManager.TriggerSound("eventgrid_expand");
        blackTweener.AnimateRestoreAlphaFade(0.2f);
        // Beside its pin it still hangs halfway into the picture.
        var print = new ZyrelCanvasGroupTweener(rotationPivot, this);
        print.AnimateAlphaFade(0.1f, fadeIn: true);
        ZyrelTweenHelper.SetImageAlpha(pivotGlow, 1);
        Start(ZyrelTweenHelper.AniRotation(pivotGlow.Rect, 15));
        yield return Swing(90, -20, 0.2f, curves.QuartEaseOut);
        yield return Swing(-20, 15, 0.1f, curves.QuartEaseInOut);
        ZyrelSoundManager.TriggerSound("event_fadein_bfx");
        infoBox.SetActive(true);
        infoBox.AnimatedPopup(true);
        yield return Swing(15, -10, 0.1f, curves.QuartEaseInOut);
        yield return Swing(-10, 0, 0.1f, curves.QuartEaseInOut);
        ZData.Config.uiGuideConfig.TryTriggerFirstMemoryRunnerGetGuide();
        yield return RoutineYields.WaitForSeconds(0.1f);

        canvasGroup.Interactable = isWaiting = true;
        Foreground.ShowCursor(this, true);
        yield return WaitForReader(hasWords: true);

        canvasGroup.Interactable = isWaiting = false;
        Foreground.ShowCursor(this, false);
        infoBox.Dismiss(0);
        ZyrelSoundManager.TriggerSound("eventgrid_dismiss");
        yield return Swing(0, -15, 0.1f, curves.QuartEaseInOut);
        blackTweener.AnimateAlphaFadeTo(0.2f, 0);
        print.AnimateAlphaFade(0.2f, fadeIn: false);
        yield return Swing(-15, 90, 0.2f, curves.QuartEaseInOut);
        Dismiss();
    }

    private IEnumerator Swing(float from, float to, float time, Curve curve) =>
        ZyrelTweenHelper.Tween(time, curve, part => rotationPivot.Angle = float.Lerp(from, to, part));
}
