namespace Zyrel;

/// <summary>A small sign that hangs over something of the scene.</summary>
public class SceneObjectBadge : Component
{
    private const float FadeTime = 0.2f;

    private AttachPoint? attachPoint;
    private CanvasGroup group;
    private float seenFor;

    /// <summary>In seconds, each time that its thing comes into the picture; 0 for as long as it is there.</summary>
    public float staysFor;

    /// <summary>Hangs it on a point; without one it is in the middle of the picture.</summary>
    public void SetAttachPoint(AttachPoint? point)
    {
        attachPoint = point;
        RefreshPosition();
    }

    public void RefreshPosition()
    {
        var (canvas, sign) = (Object.GetAbove<Canvas>()!, Object.Rect!);
        var size = canvas.Root.ReferenceSize;
        sign.Anchored = SignPlace.ClearOfHint(attachPoint.Alive()?.GetPositionInScaledCanvas(size) ?? size / 2, sign, canvas);
    }

    protected override void OnCreate() => group = Object.GetOrAdd<CanvasGroup>();

    protected override void OnEnable() => seenFor = 0;

    /// <summary>Talks and screens have the picture to themselves.</summary>
    protected override void OnLateUpdate()
    {
        var isWelcome = StateHandler.InGameplay && StateHandler.InteractionIsOn && (staysFor == 0 || seenFor < staysFor);
        if (group.Alpha == 1) seenFor += Clock.Delta;
        // It would hang over the news as well.
        group.Alpha = Foreground.IsCovered ? 0 : Math.Clamp(group.Alpha + (isWelcome ? Clock.RealDelta : -Clock.RealDelta) / FadeTime, 0, 1);
    }

    /// <summary>Draws attention to itself when there is something new.</summary>
    public virtual void AnimatePopup() { }
}
