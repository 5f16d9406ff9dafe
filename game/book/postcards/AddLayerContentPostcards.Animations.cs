using System.Collections;

namespace Zyrel;

/// <remarks>While cards move, nobody can turn to the next one.</remarks>
public sealed partial class AddLayerContentPostcards
{
    private const float FadeTime = 0.2f;
    private const float MaskAlpha = 0.4f;

    private IEnumerator AniStackIn()
    {
        canvasGroup.Interactable = false;
        ZyrelSoundManager.TriggerSound("hard_pageflipin_ui");
        FadeSurroundings(show: true);
        for (var i = 0; i < LayerCount; i++) GetCard(i).SetAlpha(0);
        LetFall(0, degrees: 15, scale: 1.5f, duration: 0.5f, brightness: 1);
        yield return RoutineYields.WaitForSeconds(0.1f);
        LetFall(1, degrees: -10, scale: 1.2f, duration: 0.4f, brightness: 0.8f);
        yield return RoutineYields.WaitForSeconds(0.1f);
        LetFall(2, degrees: 0, scale: 1.2f, duration: 0.3f, brightness: 0.6f);
        yield return RoutineYields.WaitForSeconds(0.3f);
        canvasGroup.Interactable = true;
    }

    /// <summary>The whole stack is put away to the right.</summary>
    private IEnumerator AniStackOut()
    {
        canvasGroup.Interactable = false;
        ZyrelSoundManager.TriggerSound("hard_pageflipout_ui");
        FadeSurroundings(show: false);
        var (place, angle, curve) = (postcardLayerRoot.Anchored, postcardLayerRoot.Angle, ZyrelAnimationCurves.Presets.QuartEaseIn);
        yield return ZyrelTweenHelper.DelegateTweenRoutine(0.3f, time =>
        {
            postcardLayerRoot.Anchored = place + new Vector2(1200 * curve.At(time), 0);
            postcardLayerRoot.Angle = angle - 45 * time;
        });
        DetachFromContainer();
    }

    /// <summary>The front card goes up, and down again behind all others.</summary>
    private IEnumerator AniSwitchCard()
    {
        canvasGroup.Interactable = false;
        var front = GetCard(0);
        var moving = new ZyrelUITweener(front.Object, this);
        moving.SetInitRT(Vector3.One, Vector2.Zero);
        moving.Leave(new(0, 820), 0.2f);
        ZyrelSoundManager.TriggerSound("paper_cut2");
        yield return RoutineYields.WaitForSeconds(0.3f);

        GetCard(1).AnimateBrightness(0.1f, 1);
        GetCard(2).AnimateBrightness(0.1f, 0.8f);
        front.AnimateBrightness(0.1f, 0.6f);
        GetLayer(0).Object.MoveToBack();
        ZyrelSoundManager.TriggerSound("paper_cut1");
        yield return moving.ComeHome(0.1f);

        currentIndex = (currentIndex + 1) % TotalCount;
        RefreshCards();
        canvasGroup.Interactable = true;
    }

    private void FadeSurroundings(bool show)
    {
        var (from, to) = show ? (0, 1) : (1, 0);
        Start(ZyrelTweenHelper.DelegateTweenRoutine(FadeTime, time =>
        {
            indexIndicator.Alpha = float.Lerp(from, to, time);
            ZyrelTweenHelper.SetImageAlpha(closeMask, indexIndicator.Alpha * MaskAlpha);
        }));
    }

    /// <summary>A card falls onto the desk from near the eye, and turns meanwhile to how it will lie.</summary>
    private void LetFall(int fromFront, float degrees, float scale, float duration, float brightness)
    {
        var (layer, card) = (GetLayer(fromFront), GetCard(fromFront));
        var (angle, curve) = (layer.Angle, ZyrelAnimationCurves.Presets.QuartEaseOut);
        card.SetBrightness(brightness);
        card.FadeIn(FadeTime);
        Start(ZyrelTweenHelper.DelegateTweenRoutine(duration, time =>
        {
            var size = float.Lerp(scale, 1, curve.At(time));
            layer.Angle = angle + degrees * (1 - time);
            layer.LocalScale = new(size, size, 1);
        }));
    }
}
