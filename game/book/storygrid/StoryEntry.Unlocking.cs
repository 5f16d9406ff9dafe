using System.Collections;

namespace Zyrel;

/// <remarks>How the card of a stage that has just become possible is put into its place.</remarks>
public sealed partial class StoryEntry
{
    private const float DarkAlpha = 0.4f;

    public void AnimateZoom(float transitionTime, bool zoomIn, ZyrelVoidDelegate? onEnd = null)
    {
        if (UINavigator.GetBookBaseRootPanel() is { } book) book.AnimateZoom(transitionTime, zoomIn ? refZoomRectTransform : null, onEnd);
        else onEnd?.Invoke();
    }

    /// <summary>Opens the stage for good.</summary>
    public void RefreshUI_Unlock()
    {
        if (stageIDPair.StageSave is not { IsUnlockableJustNow: true } save) return;
        save.MarkAsRead_Unlock();
        SetEntryUnlocked(true);
    }

    /// <summary>Lifts the card out of the page meanwhile.</summary>
    public void AnimateUnlockOnHighlightClone(ZyrelVoidDelegate? onEnd)
    {
        if (UINavigator.GetBookBaseRootPanel() is not { } book || book.SetHighlightTarget(Object)?.Get<StoryEntry>() is not { } shown)
        {
            RefreshUI_Unlock();
            onEnd?.Invoke();
            return;
        }
        // It moves by itself, and does not follow the card in the page.
        shown.Get<LiftedCopy>()?.Enabled = false;
        shown.AnimateUnlock(() =>
        {
            RefreshUI_Unlock();
            book.SetHighlightTarget(null);
            onEnd?.Invoke();
        });
    }

    public void AnimateUnlock(ZyrelVoidDelegate? onEnd) => Start(StageUnlockRoutine(onEnd));

    /// <summary>The picture comes first, the sheet falls onto it, and the whole card springs into its place.</summary>
    private IEnumerator StageUnlockRoutine(ZyrelVoidDelegate? onEnd)
    {
        var (book, curves) = (UINavigator.GetBookBaseRootPanel(), ZyrelAnimationCurves.Presets);
        var card = new ZyrelUITweener(Object, this) { AniCurve = curves.QuartEaseOut };
        SetEntryUnlocked(false);
        book?.AnimateMaskFade(0.1f, fadeIn: true, DarkAlpha);
        card.AnimateRT(0.2f, 1.1f);
        imageCard.Object.Active = true;
        new ZyrelImageTweener(imageCard, this) { AlphaAniCurve = curves.QuartEaseOut }.AnimateAlphaFade(0.2f, fadeIn: true);
        yield return RoutineYields.WaitForSeconds(0.3f);

        infoCard.Object.Active = true;
        var sheet = new ZyrelImageTweener(infoCard, this) { AniCurve = curves.QuartEaseIn, BrightnessAniCurve = curves.QuartEaseIn };
        sheet.SetRT(1.6f, Vector2.Zero, offsetFromInitAp: true);
        sheet.AnimateRestoreRT(0.1f);
        sheet.AnimateBrightness(0.1f, 0.5f, 1);
        yield return RoutineYields.WaitForSeconds(0.1f);

        ZyrelSoundManager.TriggerSound("stage_unlock");
        card.AniCurve = curves.ExpoEaseOut;
        yield return card.AnimateRT(0.2f, 0.98f);
        card.AniCurve = curves.ElasticEaseOut;
        card.AnimateRT(0.6f, 1.1f);
        yield return RoutineYields.WaitForSeconds(0.7f);
        card.AniCurve = curves.QuartEaseInOut;
        card.AnimateRestoreRT(0.5f);
        yield return RoutineYields.WaitForSeconds(0.4f);
        book?.AnimateMaskFade(0.1f, fadeIn: false);
        yield return RoutineYields.WaitForSeconds(0.1f);
        SetEntryUnlocked(true);
        onEnd?.Invoke();
    }
}
