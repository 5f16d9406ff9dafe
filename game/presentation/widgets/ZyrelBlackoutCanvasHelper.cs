namespace Zyrel;

/// <summary>The black sheet that a canvas can be covered with. Whoever asks for it fades it.</summary>
public static class ZyrelBlackoutCanvasHelper
{
    private const string ImageName = "CanvasBlackoutImage";

    /// <summary>The same one each time; it is made when first asked for.</summary>
    public static Image? GetBlackoutImageInstance(Canvas? canvas)
    {
        if (canvas.Alive() is not { } sheet) return null;
        if (sheet.Object.Find(ImageName)?.Get<Image>() is { } known) return known;
        var made = new SceneObject(ImageName, sheet.Object);
        made.Rect!.Anchor = Anchor.Fill;
        return made.Add<Image>(static image => (image.Color, image.Enabled) = (Color.Black, false));
    }

    /// <summary>Whether a pointer points at nothing but the dark.</summary>
    public static bool IsDark(SceneObject? thing) => thing?.Name == ImageName;

    /// <summary>Lets a canvas grow dark or light again, in place of whatever fade is under way on it. Null where nothing can.</summary>
    /// <param name="staysClickable">Once it is as dark as wanted, what lies below can be used.</param>
    public static Routine? Fade(Canvas? canvas, float seconds, float alpha, bool staysClickable = false, ZyrelVoidDelegate? onEnd = null)
    {
        if (GetBlackoutImageInstance(canvas) is not { } dark) return null;
        // What nobody has darkened yet begins in the dark when it is to grow light.
        var from = dark.Enabled ? dark.Color.A : alpha == 0 && !staysClickable ? 1 : 0;
        dark.StopAll();
        dark.Enabled = dark.CatchesPointer = true;
        return dark.Start(ZyrelTweenHelper.DelegateTweenRoutine(seconds, part => dark.Color = Color.Black.Fade(float.Lerp(from, alpha, part)), () =>
        {
            dark.Enabled = alpha > 0;
            dark.CatchesPointer = !staysClickable;
            onEnd?.Invoke();
        }));
    }
}
