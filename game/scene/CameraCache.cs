namespace Zyrel;

/// <summary>The camera that shows the scene, and the looks that lie over its whole picture.</summary>
public static class CameraCache
{
    private static PictureVolume? rewriteModePPVolume;

    public static Camera? main => Camera.Main;

    /// <summary>Lets the scene go out of focus behind a screen.</summary>
    public static void SetBlur(bool blur)
    {
        if (main is not { } camera) return;
        var effect = camera.Object.GetOrAdd<BlurEffectGaussianDS>();
        effect.Enabled = blur;
        effect.BlurIterations = 1;
    }

    /// <summary>The strongest of the looks that lie over the picture.</summary>
    public static PictureVolume? GetPostProcessVolume() => PictureVolume.Acting is { Count: > 0 } all ? all[^1] : null;

    /// <summary>What everything looks like while the past is being rewritten.</summary>
    public static PictureVolume? GetRewriteModePPVolume(bool autoCreate)
    {
        if (autoCreate && rewriteModePPVolume.Alive() is null)
            rewriteModePPVolume = ZyrelGlobalVarAccess.Misc.rewriteModePostProcessVolumeTemplate?.Make<PictureVolume>();
        return rewriteModePPVolume.Alive();
    }

    /// <param name="intensity">Says nothing: how dark it gets is up to the volume itself.</param>
    public static void AnimateVignette(float transitionTime, float intensity) =>
        TweenPPVolumeWeight(GetRewriteModePPVolume(autoCreate: true), transitionTime, 1);

    public static void AnimateVignetteRestore(float transitionTime) =>
        TweenPPVolumeWeight(GetRewriteModePPVolume(autoCreate: true), transitionTime, 0);

    /// <summary>Fades a look of the whole picture in or out. It goes on when whoever asked for it is gone.</summary>
    public static void TweenPPVolumeWeight(PictureVolume? volume, float transitionTime, float weightTo)
    {
        if (volume.Alive() is not { } look) return;
        var from = look.Weight;
        look.StopAll();
        look.Start(ZyrelTweenHelper.DelegateTweenRoutine(transitionTime, part => SetPPVolumeWeight(look, part, from, weightTo)));
    }

    public static void SetPPVolumeWeight(PictureVolume volume, float factor, float from, float to) =>
        volume.Weight = float.Lerp(from, to, Math.Clamp(factor, 0, 1));
}
