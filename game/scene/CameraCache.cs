namespace Zyrel;

/// <summary>The camera that shows the scene, and how its picture gets out of focus behind a screen.</summary>
public static class CameraCache
{
    public static Camera? main => Camera.Main;

    public static void SetBlur(bool blur)
    {
        if (main is { } camera) camera.Blur.Strength = blur ? 1 : 0;
    }

    /// <summary>Fades a look of the whole picture in or out. It goes on when whoever asked for it is gone.</summary>
    public static void TweenPPVolumeWeight(PictureVolume? volume, float transitionTime, float weightTo)
    {
        if (volume.Alive() is not { } look) return;
        var from = look.Weight;
        look.StopAll();
        look.Start(ZyrelTweenHelper.DelegateTweenRoutine(transitionTime, part => look.Weight = float.Lerp(from, weightTo, part)));
    }
}
