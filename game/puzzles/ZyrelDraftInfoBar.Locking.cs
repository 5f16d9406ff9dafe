using System.Collections;

namespace Zyrel;

/// <summary>A stage that cannot be chosen yet lies under a cover with a lock on it.</summary>
public sealed partial class ZyrelDraftInfoBar
{
    private const float Dimmed = 0.5f;

    private ZyrelImageTweener? unlockIconTweener;

    public CanvasGroup? lockedMask;
    public Image? unlockIcon;

    /// <summary>Where somebody is asked whether to open it.</summary>
    public AttachPoint? unlockConfirmAttachPoint;

    public void SetLockedStyle(bool locked)
    {
        lockedMask?.Object.Active = locked;
        lockedMask?.Alpha = 1;
        SetQuestBrightness(locked ? Dimmed : 1);
        if (unlockIcon is null) return;
        unlockIcon.Object.Active = locked;
        ZyrelTweenHelper.SetImageAlpha(unlockIcon, 1);
        unlockIcon.Rect.LocalScale = Vector3.One;
    }

    /// <param name="onEnd">Called at once where there is no lock to be seen.</param>
    public void AnimateUnlock(ZyrelVoidDelegate? onEnd)
    {
        if (lockedMask is not null && unlockIcon is not null) Start(Unlock(lockedMask, unlockIcon, onEnd));
        else onEnd?.Invoke();
    }

    /// <summary>The lock springs open and away, then the cover goes.</summary>
    private IEnumerator Unlock(CanvasGroup mask, Image icon, ZyrelVoidDelegate? onEnd)
    {
        ZyrelSoundManager.TriggerSound("ratchet_turn2");
        var curve = ZyrelAnimationCurves.Presets.QuartEaseInOut;
        unlockIconTweener ??= new(icon, this) { AniCurve = curve };
        unlockIconTweener.RestoreRT();
        unlockIconTweener.AnimateRT(0.4f, 1.5f, new(-40, 30));
        Start(ZyrelTweenHelper.Tween(0.4f, curve, part => icon.Rect.Angle = 6 * part));
        yield return RoutineYields.WaitForSeconds(0.1f);
        unlockIconTweener.AnimateAlphaFade(0.2f, fadeIn: false);
        yield return RoutineYields.WaitForSeconds(0.1f);
        yield return ZyrelTweenHelper.DelegateTweenRoutine(0.2f, part =>
        {
            mask.Alpha = 1 - part;
            SetQuestBrightness(float.Lerp(Dimmed, 1, part));
        });
        onEnd?.Invoke();
    }

    private void SetQuestBrightness(float brightness)
    {
        foreach (var icon in (Image[])[iconQuest, iconQuestComplete, iconQuestFailed]) ZyrelTweenHelper.SetImageBrightness(icon, brightness);
    }
}
