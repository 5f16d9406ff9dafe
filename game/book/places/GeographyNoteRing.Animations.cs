using System.Collections;

namespace Zyrel;

public sealed partial class GeographyNoteRing
{
    private const float Step = 0.1f;
    private const float SlideWay = 40;

    private readonly RoutineStub animation = new();
    private ZyrelCanvasGroupTweener? tweener;

    private ZyrelCanvasGroupTweener Tweener => tweener ??= new(Object, this);

    /// <summary>Springs out of the map, or shrinks away.</summary>
    public void AnimateUnlockFade(bool fadeIn) => animation.Start(fadeIn ? PopIn() : ShrinkAway(), this);

    /// <summary>Comes up as the next one that can be written in.</summary>
    public void AnimateNewUnlockable()
    {
        animation.Stop(this);
        ZyrelSoundManager.TriggerSound("event_fadein");
        Tweener.SetRT(1.2f, Vector2.Zero, offsetFromInitAp: true);
        Tweener.AniCurve = ZyrelAnimationCurves.Presets.QuartEaseOut;
        Tweener.AnimateRT(0.3f, 1);
        Tweener.AnimateAlphaFade(Step, fadeIn: true);
    }

    /// <summary>Makes room for another note, which comes from the other side.</summary>
    /// <param name="refreshNote">Puts the other note into the ring while nobody sees it.</param>
    public void AnimateSlide(bool slideToNext, ZyrelVoidDelegate refreshNote, ZyrelVoidDelegate? onEnd = null) =>
        animation.Start(Slide(new(slideToNext ? -SlideWay : SlideWay, 0), refreshNote, onEnd), this);

    private IEnumerator PopIn()
    {
        ZyrelSoundManager.TriggerSound("pop_click");
        Tweener.SetRT(1, Vector2.Zero, offsetFromInitAp: true);
        Tweener.AniCurve = ZyrelAnimationCurves.Presets.CubicEaseInOut;
        Tweener.AnimateAlphaFade(Step, fadeIn: true);
        foreach (var scale in (float[])[1.16f, 1, 1.08f, 1, 1.04f, 1])
            yield return Tweener.AnimateRT(Step, scale);
    }

    private IEnumerator ShrinkAway()
    {
        Tweener.SetRT(1, Vector2.Zero, offsetFromInitAp: true);
        // It may just be fading on its way to this place.
        Tweener.AnimateAlphaFadeTo(0, 1);
        Tweener.AniCurve = ZyrelAnimationCurves.Presets.QuartEaseIn;
        Tweener.AnimateRT(2 * Step, 0.6f);
        yield return RoutineYields.WaitForSeconds(Step);
        Tweener.AnimateAlphaFadeTo(Step, 0);
    }

    private IEnumerator Slide(Vector2 away, ZyrelVoidDelegate refreshNote, ZyrelVoidDelegate? onEnd)
    {
        Tweener.SetRT(1, Vector2.Zero, offsetFromInitAp: false);
        Tweener.SetAlpha(1);
        Tweener.Leave(away, 2 * Step);
        yield return RoutineYields.WaitForSeconds(Step);
        yield return Tweener.AnimateAlphaFadeTo(Step, 0);
        Tweener.Stop();
        Tweener.SetRT(1, -away, offsetFromInitAp: true);
        refreshNote();
        yield return RoutineYields.WaitForSeconds(Step);
        Tweener.AnimateAlphaFadeTo(Step, 1);
        yield return Tweener.ComeHome(2 * Step);
        onEnd?.Invoke();
    }
}
