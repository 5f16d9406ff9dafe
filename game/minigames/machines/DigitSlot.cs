using System.Collections;

namespace Zyrel;

/// <summary>A window of a lock, with a strip of figures behind it: 0 to 9 and a dash. It only rolls forward.</summary>
public sealed class DigitSlot : Component
{
    public const int UndefinedDigitValue = 10;
    private const int ValueCount = 11;
    private const float StepTime = 0.07f;
    private const float BounceTime = 0.3f;
    private const float BounceHeight = 10;

    private readonly RoutineStub aniDigit = new();
    private float top;
    private Color plainPaper;

    /// <summary>The figures below one another, the first of them once more at the end.</summary>
    public Rectangle strip;
    public Image paper;
    public Color litPaper;

    /// <summary>Marks the window that is to be set next.</summary>
    public Image focusImage;

    [Runtime] public int DigitValue { get; private set; } = UndefinedDigitValue;

    private float Height => paper.Rect.Height;

    /// <summary>Rolls on to another figure, at least half a turn.</summary>
    /// <param name="onSnap">The figure is there, and only bounces.</param>
    public void AnimateDigit(int target, ZyrelVoidDelegate? onEnd, ZyrelVoidDelegate? onSnap = null)
    {
        var steps = target - DigitValue;
        while (steps < ValueCount / 2) steps += ValueCount;
        aniDigit.Start(AniDigit(steps, onEnd, onSnap), this);
    }

    public void SetHighlight(bool isLit) => paper.Color = isLit ? litPaper : plainPaper;

    protected override void OnCreate()
    {
        (top, plainPaper) = (strip.Anchored.Y, paper.Color);
        Place(DigitValue);
    }

    private IEnumerator AniDigit(int steps, ZyrelVoidDelegate? onEnd, ZyrelVoidDelegate? onSnap)
    {
        var from = DigitValue;
        DigitValue = (from + steps) % ValueCount;
        yield return ZyrelTweenHelper.DelegateTweenRoutine(steps * StepTime, part => Place(from + steps * part), onSnap);
        yield return ZyrelTweenHelper.DelegateTweenRoutine(BounceTime, part => Place(DigitValue, BounceHeight * MathF.Sin(MathF.PI * part)), onEnd);
    }

    private void Place(float value, float lift = 0) => strip.Anchored = new(0, top + value % ValueCount * Height + lift);
}
