namespace Zyrel;

/// <summary>A bar on a screen that is as long as something has got.</summary>
public sealed class UIProgressBar
{
    private const float Time = 0.2f;

    private readonly RoutineStub tweenRoutine = new();
    private Vector2 initSize;
    private Component? runner;

    /// <summary>All that belongs to it.</summary>
    public Rectangle? root;

    /// <summary>At its full length in the beginning.</summary>
    public Image bar;

    /// <summary>Has to be called before anything else; once is enough.</summary>
    public void Init(Component host)
    {
        if (runner is not null) return;
        (runner, initSize) = (host, bar.Rect.Size);
    }

    public void SetActive(bool active) => root?.Object.Active = active;

    /// <param name="value">From 0 to 1.</param>
    public void SetProgress(float value)
    {
        Stop();
        SetWidth(initSize.X * value);
    }

    public void AnimateProgress(float value)
    {
        if (runner.Alive() is not { } host) return;
        var from = bar.Rect.Size.X;
        tweenRoutine.Start(ZyrelTweenHelper.Tween(Time, ZyrelAnimationCurves.Presets.ExpoEaseOut,
            part => SetWidth(float.Lerp(from, initSize.X * value, part))), host);
    }

    public void Stop()
    {
        if (runner.Alive() is { } host) tweenRoutine.Stop(host);
    }

    private void SetWidth(float width) => bar.Rect.Size = initSize with { X = width };
}
