using System.Collections;

namespace Zyrel;

/// <summary>Lets a thing of a screen bob up and down, or to and fro, to catch the eye.</summary>
public sealed class ZyrelUIFloatingTweener
{
    public enum FloatingDirection { X, Y }

    private readonly RoutineStub floatingRoutine = new();
    private readonly Rectangle thisRT;
    private readonly Component runner;
    private Vector2 initAnchoredPosition;
    private bool isFloating;

    public ZyrelUIFloatingTweener(Rectangle rectangle, Component host) =>
        (thisRT, runner, initAnchoredPosition) = (rectangle, host, rectangle.Anchored);

    public FloatingDirection Direction { get; set; }

    /// <summary>The middle of the way, seen from where the thing belongs, and how far it goes to both sides of it.</summary>
    public float FloatingBaseOffsetOnDirection { get; set; }
    public float FloatingOffsetRangeOnDirection { get; set; }

    /// <summary>In radians a second.</summary>
    public float FloatingFreq { get; set; }
    public Curve AniCurve { get; set; } = ZyrelAnimationCurves.Presets.CubicEaseInOut;

    public void SetInitAPos(Vector2 position) => initAnchoredPosition = position;

    public void AnimateFloating(float transitionTime)
    {
        isFloating = true;
        floatingRoutine.Start(Float(transitionTime), runner);
    }

    public void StopFloating(float transitionTime)
    {
        if (!isFloating) return;
        isFloating = false;
        floatingRoutine.Start(Glide(transitionTime, Along, Rest), runner);
    }

    private int Axis => (int)Direction;
    private float Rest => initAnchoredPosition[Axis];

    /// <summary>Only this axis moves: somebody else may move the thing along the other one.</summary>
    private float Along
    {
        get => thisRT.Anchored[Axis];
        set => thisRT.Anchored = Direction == FloatingDirection.X ? thisRT.Anchored with { X = value } : thisRT.Anchored with { Y = value };
    }

    private IEnumerator Glide(float time, float from, float to) =>
        ZyrelTweenHelper.Tween(time, AniCurve, part => Along = float.Lerp(from, to, part));

    private IEnumerator Float(float transitionTime)
    {
        var middle = Rest + FloatingBaseOffsetOnDirection;
        yield return Glide(transitionTime, Rest, middle);
        for (var phase = 0f;;)
        {
            phase = (phase + Clock.Delta * FloatingFreq) % MathF.Tau;
            Along = middle + MathF.Sin(phase) * FloatingOffsetRangeOnDirection;
            yield return null;
        }
    }
}
