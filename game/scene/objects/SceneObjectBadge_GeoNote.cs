using System.Collections;

namespace Zyrel;

/// <summary>Says that this is a place for the map: a banner jumps up, then its picture, then a small arrow from below.</summary>
public sealed class SceneObjectBadge_GeoNote : SceneObjectBadge
{
    private const float FadeTime = 0.1f;

    public Image icon;
    public Image indicator;
    public CanvasGroup bannerGroup;

    private ZyrelCanvasGroupTweener? _bannerTweener;
    private ZyrelImageTweener? _indicatorTweener;
    private ZyrelImageTweener? _iconTweener;

    public override void AnimatePopup() => Start(Popup());

    private IEnumerator Popup()
    {
        _bannerTweener ??= new(bannerGroup, this);
        _indicatorTweener ??= new(indicator, this);
        _iconTweener ??= new(icon, this);
        _bannerTweener.SetAlpha(0);
        _iconTweener.SetAlpha(0);
        _indicatorTweener.SetAlpha(0);

        _bannerTweener.AnimateAlphaFade(FadeTime, fadeIn: true);
        Start(Bounce(_bannerTweener));
        yield return RoutineYields.WaitForSeconds(FadeTime);
        _iconTweener.AnimateAlphaFade(FadeTime, fadeIn: true);
        Start(Bounce(_iconTweener));
        ZyrelSoundManager.TriggerSound("geonote");
        yield return RoutineYields.WaitForSeconds(0.7f);

        _indicatorTweener.SetRT(1, new(0, -24), offsetFromInitAp: true);
        _indicatorTweener.AniCurve = ZyrelAnimationCurves.Presets.QuartEaseOut;
        _indicatorTweener.AnimateAlphaFade(FadeTime, fadeIn: true);
        _indicatorTweener.AnimateRT(0.2f, 1);
    }

    private static IEnumerator Bounce(ZyrelUITweener part)
    {
        part.AniCurve = ZyrelAnimationCurves.Presets.QuartEaseOut;
        yield return part.AnimateRT(0.2f, 1, new(0, 36));
        part.AniCurve = ZyrelAnimationCurves.Presets.QuartEaseInOut;
        yield return part.AnimateRT(0.3f, 1, new(0, -12));
        part.AnimateRT(0.3f, 1);
    }
}
