using System.Collections;

namespace Zyrel;

/// <summary>A cover with a padlock, over something that has to be opened first.</summary>
public sealed class PadlockCover(CanvasGroup cover, Image padlock, Component host)
{
    private readonly ZyrelImageTweener tweener = new(padlock, host) { AniCurve = ZyrelAnimationCurves.Presets.QuartEaseInOut };

    public void SetLocked(bool isLocked)
    {
        cover.Object.Active = padlock.Object.Active = isLocked;
        cover.Alpha = 1;
        ZyrelTweenHelper.SetImageAlpha(padlock, 1);
        padlock.Rect.Angle = 0;
        tweener.RestoreRT();
    }

    /// <summary>The lock springs open and away, then the cover goes.</summary>
    /// <param name="whileFading">Told which part of the cover has gone.</param>
    public IEnumerator Open(ZyrelFloatDelegate? whileFading = null)
    {
        ZyrelSoundManager.TriggerSound("ratchet_turn2");
        tweener.RestoreRT();
        tweener.AnimateRT(0.4f, 1.5f, new(-40, 30));
        host.Start(ZyrelTweenHelper.Tween(0.4f, tweener.AniCurve!, part => padlock.Rect.Angle = 6 * part));
        yield return RoutineYields.WaitForSeconds(0.1f);
        tweener.AnimateAlphaFade(0.2f, fadeIn: false);
        yield return RoutineYields.WaitForSeconds(0.1f);
        yield return ZyrelTweenHelper.DelegateTweenRoutine(0.2f, part =>
        {
            cover.Alpha = 1 - part;
            whileFading?.Invoke(part);
        });
    }
}
