namespace Zyrel;

/// <summary>One of several answers, which nobody takes who only reads on. It looks as pale as long as it cannot be taken.</summary>
public sealed class UnhurriedAnswer : Component, ISelection
{
    private const float PaleAlpha = 0.65f;

    private CanvasGroup group;
    private double askedAt;

    /// <summary>Whether the latest press may take it.</summary>
    public bool IsMeant => ZyrelUI.IsAnswer(askedAt);

    /// <summary>The same, or somebody has pressed on for so long that they mean it. Not for talks, where many do that for minutes.</summary>
    public bool IsInsistedOn => IsMeant || Clock.RealTime - askedAt > ZyrelUI.LongestHaste;

    public void OnSelect() => ZyrelUI.NoteLitAnswer(Object, askedAt);

    public void OnDeselect() { }

    protected override void OnCreate() => group = Object.GetOrAdd<CanvasGroup>();

    protected override void OnEnable() => (askedAt, group.Alpha) = (Clock.RealTime, PaleAlpha);

    /// <summary>On their way out, the answers do not turn pale once more by the press that took one.</summary>
    protected override void OnUpdate()
    {
        if (CanvasGroup.LetUse(Object)) group.Alpha = float.Lerp(PaleAlpha, 1, ZyrelUI.ReadinessToAnswer(askedAt));
    }
}
