namespace Zyrel;

/// <summary>Fades a picture or makes it darker, beside moving it.</summary>
public sealed class ZyrelImageTweener : ZyrelUITweener
{
    private readonly Image image;
    private readonly Color initColor;
    private readonly List<(Image Image, Color Lit)> darkened;
    private Routine? fading;

    /// <param name="affectChildrenBrightness">Darkens the pictures below this one as well.</param>
    public ZyrelImageTweener(Image image, Component host, bool affectChildrenBrightness = false) : base(image.Rect, host)
    {
        (this.image, initColor) = (image, image.Color);
        darkened = [.. (affectChildrenBrightness ? image.Object.GetAllBelow<Image>(withInactive: true) : [image]).Select(static each => (each, each.Color))];
    }

    /// <summary>For fades and brightness; even when not set.</summary>
    public Curve? AlphaAniCurve { get; set; }
    public Curve? BrightnessAniCurve { get; set; }

    public static Color ColorWithBrightness(Color color, float brightness)
    {
        var (hue, saturation, _) = color.ToHsv();
        return Color.FromHsv(hue, saturation, brightness, color.A);
    }

    public void SetAlpha(float alpha) => image.Color = image.Color.Fade(alpha);
    public void SetColor(Color color) => image.Color = color;

    public void SetBrightness(float brightness)
    {
        // Black has forgotten which colour it was.
        foreach (var (each, lit) in darkened)
            each.Color = ColorWithBrightness(each.Color.Fade(1) == Color.Black ? lit.Fade(each.Color.A) : each.Color, brightness);
    }

    /// <summary>Fades in from nothing, or out from what can be seen. Fades may run beside each other, each to its own end.</summary>
    public void AnimateAlphaFade(float transitionTime, bool fadeIn, ZyrelVoidDelegate? onEnd = null) =>
        Fade(transitionTime, fadeIn ? 0 : image.Color.A, fadeIn ? 1 : 0, onEnd);

    public void AnimateAlphaFadeTo(float transitionTime, float alpha, ZyrelVoidDelegate? onEnd = null) =>
        Fade(transitionTime, image.Color.A, alpha, onEnd);

    public void AnimateRestoreAlphaFade(float transitionTime, ZyrelVoidDelegate? onEnd = null) =>
        AnimateAlphaFadeTo(transitionTime, initColor.A, onEnd);

    public void AnimateBrightness(float transitionTime, float from, float to, ZyrelVoidDelegate? onEnd = null) =>
        Host.Start(ZyrelTweenHelper.Tween(transitionTime, BrightnessAniCurve ?? ZyrelAnimationCurves.Linear,
            part => SetBrightness(float.Lerp(from, to, part)), onEnd));

    /// <summary>Stops the fade that began last.</summary>
    public void StopAlphaRoutine() => Host.Stop(fading);

    private void Fade(float time, float from, float to, ZyrelVoidDelegate? onEnd) =>
        fading = Host.Start(ZyrelTweenHelper.Tween(time, AlphaAniCurve ?? ZyrelAnimationCurves.Linear, part => SetAlpha(float.Lerp(from, to, part)), onEnd));
}
