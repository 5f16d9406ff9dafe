namespace Zyrel;

/// <summary>A rougher and quicker blur of the camera beside it, while it is switched on.</summary>
public sealed class BlurEffectBox : Component
{
    /// <summary>How far it reaches; 0 leaves the picture as it is.</summary>
    public float BlurSize = 0.5f;

    protected override void OnUpdate() => Get<Camera>()?.BoxBlur = BlurSize;
    protected override void OnDisable() => Get<Camera>()?.BoxBlur = 0;
}
