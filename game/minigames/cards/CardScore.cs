using System.Collections;

namespace Zyrel;

/// <summary>How much one side of a card game has left: a bar, and the sign of whom it belongs to.</summary>
public sealed class CardScore
{
    private const float ShakeTime = 0.1f;
    private const float ShakeWidth = 10;
    private const float StepTime = 0.4f;
    private static readonly (float Way, float Brightness)[] steps = [(20, 0.7f), (40, 0.4f), (80, 0.1f)];

    private readonly RoutineStub shaking = new();
    private Component host;
    private ZyrelImageTweener tweener;
    private Color lit;

    public UIProgressBar bar = new();

    /// <summary>Shaken when its side is hurt; without one, the bar itself is.</summary>
    public Image? sign;

    /// <summary>The way out of the picture: 1 is right, -1 left.</summary>
    public float outwards = 1;

    public void Init(Component host)
    {
        this.host = host;
        bar.Init(host);
        var shaken = sign ?? bar.bar;
        (tweener, lit) = (new(shaken, host), shaken.Color);
    }

    public void Reset(float part)
    {
        bar.SetProgress(part);
        shaking.Stop(host);
        tweener.Stop();
        tweener.RestoreRT();
        tweener.SetColor(lit);
    }

    public void Set(float part) => bar.AnimateProgress(part);
    public void Shake() => shaking.Start(tweener.Shake(ShakeTime, ShakeWidth), host);

    /// <summary>Whoever has lost goes, and it gets dark around him.</summary>
    public IEnumerator BackOff()
    {
        foreach (var (way, brightness) in steps)
        {
            tweener.AnimateRT(ShakeTime, 1, new(outwards * way, 0));
            tweener.SetBrightness(brightness);
            yield return RoutineYields.WaitForSeconds(StepTime);
        }
    }
}
