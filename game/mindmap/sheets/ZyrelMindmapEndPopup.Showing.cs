using System.Collections;

namespace Zyrel;

/// <summary>How light and ribbon come, and how the ribbon grows into the sheet with the way.</summary>
public sealed partial class ZyrelMindmapEndPopup
{
    private const float RiseFrom = -120;
    private const float StripHeight = 16;

    public Image backgroundMask;

    /// <summary>Rings of light, and the rays that turn in them.</summary>
    public CanvasGroup raylightGroup;
    public Rectangle rays;

    /// <summary>The conclusion with a gull on it.</summary>
    public CanvasGroup figure;
    public CanvasGroup gull;

    /// <summary>Moves when the conclusion comes up: it is "Born", and goes on as its machine says.</summary>
    public Animator? skeletonAni;

    /// <summary>The words on their ribbon, and the sheet that comes out from behind it.</summary>
    public CanvasGroup infoTextGroup;
    public CanvasGroup bannerMask;

    private ZyrelCanvasGroupTweener lightTweener => field ??= new(raylightGroup, this);
    private ZyrelCanvasGroupTweener figureTweener => field ??= new(figure, this);
    private ZyrelCanvasGroupTweener gullTweener => field ??= new(gull, this);
    private ZyrelCanvasGroupTweener wordsTweener => field ??= new(infoTextGroup, this);
    private ZyrelCanvasGroupTweener bannerTweener => field ??= new(bannerMask, this);

    private static ZyrelAnimationCurves Curves => ZyrelAnimationCurves.Presets;

    private IEnumerator ShowLight()
    {
        foreach (var part in (ZyrelCanvasGroupTweener[])[lightTweener, figureTweener, gullTweener, wordsTweener, bannerTweener]) part.SetAlpha(0);
        yield return ZyrelTweenHelper.DelegateTweenRoutine(0.4f, time => ZyrelTweenHelper.SetImageAlpha(backgroundMask, time));
        ZyrelSoundManager.TriggerSound("eventfx_popup");
        Start(ZyrelTweenHelper.AniRotation(rays, -5));
        lightTweener.SetRT(0.6f, Vector2.Zero, offsetFromInitAp: true);
        lightTweener.AniCurve = Curves.ExpoEaseOut;
        lightTweener.AnimateRT(2.2f, 1);
        lightTweener.AnimateAlphaFade(0.6f, fadeIn: true);
        figureTweener.SetAlpha(1);
        skeletonAni?.Play("Born");
        figureTweener.SetRT(1, new(0, RiseFrom), offsetFromInitAp: true);
        figureTweener.AniCurve = Curves.ExpoEaseOut;
        figureTweener.AnimateRT(0.3f, 1);
        yield return RoutineYields.WaitForSeconds(0.8f);

        ZyrelSoundManager.TriggerSound("paper_cut1");
        wordsTweener.AnimateAlphaFade(0.1f, fadeIn: true);
        Start(ZyrelCommonPopupTweener.UnfoldRoutine(infoTextGroup.Object.Rect!, infoTextGroup.Object.Rect!.Size, isPopup: true, StripHeight));
        yield return RoutineYields.WaitForSeconds(0.5f);

        gullTweener.SetAlpha(1);
        gullTweener.ComeFrom(new(260, 220), 0.6f);
    }

    private IEnumerator ShowChain()
    {
        ZyrelSoundManager.TriggerSound("eventgrid_expand");
        lightTweener.AnimateAlphaFade(0.3f, fadeIn: false);
        figureTweener.Leave(new(0, RiseFrom), 0.3f);
        figureTweener.AnimateAlphaFade(0.3f, fadeIn: false);
        Start(ZyrelTweenHelper.DelegateTweenRoutine(0.6f, time => ZyrelTweenHelper.SetImageAlpha(backgroundMask, float.Lerp(1, 0.6f, time))));
        var (sheet, from, to) = (bannerMask.Object.Rect!, infoTextGroup.Object.Rect!, new Vector2(WayLength, 290) * container.LocalScale.X);
        (sheet.Size, sheet.Anchored) = (from.Size, from.Anchored);
        bannerTweener.SetAlpha(1);
        var (size, place) = (sheet.Size, sheet.Anchored);
        Start(ZyrelTweenHelper.Tween(0.5f, Curves.QuartEaseInOut, part => (sheet.Size, sheet.Anchored) = (Vector2.Lerp(size, to, part), Vector2.Lerp(place, Vector2.Zero, part))));
        wordsTweener.AniCurve = Curves.QuartEaseInOut;
        yield return wordsTweener.AnimateRT(0.5f, 1, new(0, 260 - from.Anchored.Y));

        container.Object.Active = true;
        foreach (var piece in pieces) piece.canvasGroup.Alpha = 0;
        SetLinks(0);
        var pitch = 1f;
        foreach (var piece in pieces)
        {
            piece.AnimateShowUp(pitch);
            pitch += 0.05f;
            yield return RoutineYields.WaitForSeconds(0.2f);
        }
        yield return RoutineYields.WaitForSeconds(0.2f);
        ZyrelSoundManager.TriggerSound("eventlink_fadein");
        yield return ZyrelTweenHelper.DelegateTweenRoutine(0.2f, SetLinks);
    }

    private IEnumerator Close()
    {
        ZyrelSoundManager.TriggerSound("eventgrid_dismiss");
        yield return ZyrelTweenHelper.DelegateTweenRoutine(0.2f, time => canvasGroup.Alpha = 1 - time);
    }

    private void SetLinks(float time)
    {
        var scale = float.Lerp(1.5f, 1, Curves.QuartEaseIn.At(time));
        foreach (var link in links)
        {
            ZyrelTweenHelper.SetImageAlpha(link, time);
            link.Rect.LocalScale = new(scale, scale, 1);
        }
    }
}
