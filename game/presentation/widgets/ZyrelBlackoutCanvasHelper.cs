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
        return made.Add<Image>(static image => image.Color = Color.Black);
    }
}
