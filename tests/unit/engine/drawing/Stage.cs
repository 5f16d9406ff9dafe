namespace Zyrel.Tests;

/// <summary>What nearly every drawing needs.</summary>
internal static class Stage
{
    public static Camera MakeHomeCamera(this TestGame game) =>
        game.Make("Camera").Add<Camera>(camera => camera.Transform.Position = HomeView.Eye);

    /// <summary>A white image around a point of its parent, on a canvas of its own if no parent is given.</summary>
    public static Image MakeImage(this TestGame game, Vector2 center, Vector2 size, SceneObject? parent = null)
    {
        if (parent is null)
        {
            parent = new SceneObject("Canvas");
            parent.UseRect();
            parent.Add<Canvas>();
            parent.SetScene(game.Scene);
        }
        var image = new SceneObject("Image", parent).Add<Image>();
        (image.Rect.AnchorMin, image.Rect.AnchorMax) = (Vector2.Zero, Vector2.Zero);
        (image.Rect.Anchored, image.Rect.Size) = (center, size);
        return image;
    }
}
