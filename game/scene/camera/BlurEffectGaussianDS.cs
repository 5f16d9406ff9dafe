namespace Zyrel;

/// <summary>Lets the picture of the camera beside it go out of focus while it is switched on.</summary>
/// <remarks>All of them look alike: the one that started last decides how.</remarks>
public sealed class BlurEffectGaussianDS : Component
{
    private static (int Halvings, float Spread, int Rounds) shared = (2, 3, 3);

    /// <summary>How often the picture is halved before it is blurred.</summary>
    public int DownSampleNum = 2;
    public float BlurSpreadSize = 3;
    public int BlurIterations = 3;

    protected override void OnEnable() => Show(1);
    protected override void OnDisable() => Show(0);

    /// <summary>Whoever has added it has said by now how it looks.</summary>
    protected override void OnStart()
    {
        shared = (DownSampleNum, BlurSpreadSize, BlurIterations);
        Show(1);
    }

    protected override void OnUpdate()
    {
        (DownSampleNum, BlurSpreadSize, BlurIterations) = shared;
        Show(1);
    }

    private void Show(float strength)
    {
        if (Get<Camera>() is { } camera)
            (camera.Blur.Strength, camera.Blur.Halvings, camera.Blur.Spread, camera.Blur.Rounds) = (strength, DownSampleNum, BlurSpreadSize, BlurIterations);
    }
}
