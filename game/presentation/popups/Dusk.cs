namespace Zyrel;

/// <summary>The dark behind a sheet. It falls and lifts within a moment, or the whole picture would jump.</summary>
public sealed class Dusk : Component
{
    private const float FadeTime = 0.2f;

    private ZyrelCanvasGroupTweener fader;

    /// <summary>Slowly at first: the next one may be falling, and no light shall flash up between the two.</summary>
    public void Lift(ZyrelVoidDelegate? onEnd = null)
    {
        fader.AlphaAniCurve = Eases.Find("sineIn");
        fader.AnimateAlphaFade(FadeTime, fadeIn: false, onEnd);
    }

    protected override void OnCreate() => fader = new(Object, this);
    protected override void OnEnable() => fader.AnimateAlphaFade(FadeTime, fadeIn: true);
}
