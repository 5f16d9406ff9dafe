namespace Zyrel;

/// <summary>The camera that shows the scene, and how its picture gets out of focus behind a screen.</summary>
public static class CameraCache
{
    public static Camera? main => Camera.Main;

    public static void SetBlur(bool blur)
    {
        if (main is { } camera) camera.Blur.Strength = blur ? 1 : 0;
    }
}
