using System.Collections;

namespace Zyrel;

/// <remarks>How a stage that has become possible is woken, and how stamps draw attention.</remarks>
public sealed partial class StoryGridStamp
{
    private const float Wag = 12;
    private const float HopHeight = 30;
    private const float HopTime = 0.5f;
    private const float MaskAlpha = 0.4f;

    private readonly RoutineStub glowFxRoutine = new();
    private readonly RoutineStub aniUnlockableRoutine = new();
    private readonly RoutineStub aniUnlockableRoutine_Move = new();
    private readonly RoutineStub aniReveal = new();
    private ZyrelCanvasGroupTweener? rootTweener;
    private bool wasWoken;

    /// <summary>Tells the page that the celebration is over and the stage can be entered.</summary>
    [Runtime] public Action<StoryGridStamp>? OnWoken { get; set; }

    /// <summary>Slow rays behind the stamp.</summary>
    public void ShowGlowFx(bool isShown)
    {
        if (glowFx is null) return;
        glowFxRoutine.Stop(this);
        glowFx.Object.Active = isShown;
        if (isShown) glowFxRoutine.Start(ZyrelTweenHelper.AniRotation(glowFx, -10), this);
    }

    /// <summary>Lets the part of the day hop and wag until somebody comes.</summary>
    public void AnimateUnlockable(bool animate)
    {
        aniUnlockableRoutine.Stop(this);
        aniUnlockableRoutine_Move.Stop(this);
        if (animate && IsActive) aniUnlockableRoutine.Start(AniUnlockable_Routine(), this);
    }

    /// <summary>Opens the stage for good, and celebrates that once.</summary>
    public void AnimateUnlockNewStage()
    {
        stageIDPair.StageSave?.MarkAsRead_Unlock();
        if (wasWoken || UINavigator.GetBookBaseRootPanel() is not { } book) return;
        wasWoken = true;
        ZyrelDataManager.Instance.SaveCurrentPlayerData();
        // The stamp itself is hidden meanwhile.
        book.Start(AniUnlockNewStage_Routine(book));
    }

    public void AnimateReveal(ZyrelVoidDelegate? onEnd) => aniReveal.Start(AniReveal(onEnd), this);

    private IEnumerator AniUnlockable_Routine()
    {
        var presets = ZyrelAnimationCurves.Presets;
        while (true)
        {
            Hop(0, HopHeight, presets.QuartEaseOut);
            for (var i = 0; i < 5; i++) yield return i % 2 == 0 ? Turn(Wag, -Wag) : Turn(-Wag, Wag);
            Hop(HopHeight, 0, presets.CubicEaseInOut);
            yield return Turn(-Wag, Wag);
            yield return Turn(Wag, -9);
            yield return Turn(-9, 0);
            yield return RoutineYields.WaitForSeconds(0.1f);
        }
    }

    private IEnumerator Turn(float from, float to) =>
        ZyrelTweenHelper.Tween(0.1f, ZyrelAnimationCurves.Linear, part => daypartImage.Rect.Angle = float.Lerp(from, to, part));

    private void Hop(float from, float to, Curve curve) => aniUnlockableRoutine_Move.Start(
        ZyrelTweenHelper.Tween(HopTime, curve, part => daypartImage.Rect.Anchored = new(0, float.Lerp(from, to, part))), this);

    /// <summary>The book goes dark, the stamp springs out of the page, and a press lets the light return.</summary>
    private IEnumerator AniUnlockNewStage_Routine(BookBaseRootPanel book)
    {
        var loader = UINavigator.GetPageLoaderInstance();
        UINavigator.SetUIBlock(true);
        loader?.SetPageControlHidden(true, refresh: true);
        var shown = book.SetHighlightTarget(Object)!.Get<StoryGridStamp>()!;
        // It moves by itself, and does not follow the stamp in the page.
        shown.Get<LiftedCopy>()?.Enabled = false;
        book.AnimateMaskFade(0.1f, fadeIn: true, MaskAlpha);
        (shown.stageIDPair, shown.daypartInitApos, shown.daypartInitAngle) = (stageIDPair, daypartInitApos, daypartInitAngle);
        shown.RefreshUI();
        shown.ShowGlowFx(true);
        shown.entryButton?.Enabled = false;

        ZyrelSoundManager.TriggerSound("stage_unlock");
        var tweener = new ZyrelUITweener(shown.rectTransform, shown) { AniCurve = ZyrelAnimationCurves.Presets.ExpoEaseOut };
        tweener.SetRT(0, Vector2.Zero, offsetFromInitAp: true);
        yield return tweener.AnimateRT(0.1f, 1.16f);
        tweener.AniCurve = ZyrelAnimationCurves.Presets.CubicEaseInOut;
        foreach (var scale in (float[])[0.92f, 1.04f])
            yield return tweener.AnimateRT(0.1f, scale);
        tweener.AnimateRestoreRT(0.1f);
        yield return RoutineYields.WaitForSeconds(0.5f);
        ZyrelUI.SetIconTips("Confirm:$<Btip-GoOn>");
        shown.goOnMark?.Active = true;
        while (!ZyrelUI.TakeAnyPress(this)) yield return null;

        ZyrelUI.SetIconTips("");
        shown.goOnMark?.Active = false;
        RefreshUI();
        book.AnimateMaskFade(0.5f, fadeIn: false);
        if (shown.glowFx?.Object.GetOrAdd<CanvasGroup>() is { } rays)
            yield return ZyrelTweenHelper.Tween(0.5f, ZyrelAnimationCurves.Linear, part => rays.Alpha = 1 - part);
        else yield return RoutineYields.WaitForSeconds(0.5f);
        book.SetHighlightTarget(null);
        UINavigator.SetUIBlock(false);
        loader?.SetPageControlHidden(false, refresh: true);
        OnWoken?.Invoke(this);
    }

    private IEnumerator AniReveal(ZyrelVoidDelegate? onEnd)
    {
        rootTweener ??= new(Object, this);
        rootTweener.AnimateAlphaFade(0.1f, fadeIn: true);
        rootTweener.SetRT(0, Vector2.Zero, offsetFromInitAp: true);
        yield return rootTweener.AnimateRT(0.1f, 1.5f);
        rootTweener.AnimateRestoreRT(0.2f);
        yield return RoutineYields.WaitForSeconds(0.1f);
        onEnd?.Invoke();
    }
}
