namespace Zyrel;

/// <summary>Shows on something beside a control that the player is looking at the control: it grows a little, or a frame appears.</summary>
public sealed class UIAniScaler : Component, IStateView
{
    private const float Time = 0.12f;

    /// <summary>Grows and shrinks; its size in the scene is the one at rest.</summary>
    public Rectangle? target;
    public Image? optionalFocusImage;
    public bool triggerSoundOnFocus;

    /// <summary>How large the target is while looked at.</summary>
    public float focusScale = 1;

    /// <summary>Fingers hide what they point at: there nothing has to grow, or to be framed.</summary>
    public bool SkipScaleInTouchMode;
    public bool SkipFocusImageInTouchMode;

    private readonly RoutineStub growing = new();
    private Vector3 initScale;
    private bool isFocus;

    /// <summary>Multiplies the target's own size; animations may move it.</summary>
    public Vector3 aniScale { get; set; } = Vector3.One;

    /// <summary>The screen shows and hides the frame itself.</summary>
    public bool ManualFocus { get; set; }

    public void SetAniScaleTarget(Rectangle? target)
    {
        this.target = target;
        initScale = target?.LocalScale ?? Vector3.Zero;
    }

    public void SetFocusImage(bool focus)
    {
        focus &= !(SkipFocusImageInTouchMode && ZyrelUI.IsTouch);
        if (focus == isFocus) return;
        isFocus = focus;
        optionalFocusImage?.Object.Active = focus;
    }

    [Callable]
    public void Focus()
    {
        if (ManualFocus) return;
        if (triggerSoundOnFocus && !isFocus) ZyrelSoundManager.TriggerSound("event_focus");
        SetFocusImage(true);
    }

    [Callable]
    public void Defocus()
    {
        if (!ManualFocus) SetFocusImage(false);
    }

    public void Show(ControlState state, bool atOnce)
    {
        var isLookedAt = state is ControlState.Highlighted or ControlState.Selected or ControlState.Pressed;
        if (isLookedAt) Focus();
        else Defocus();
        if (focusScale == 1) return;
        var (from, to) = (aniScale, isLookedAt ? new Vector3(focusScale, focusScale, 1) : Vector3.One);
        // The control comes back before this does.
        if (!IsActive) aniScale = to;
        else growing.Start(ZyrelTweenHelper.Tween(atOnce ? 0 : Time, ZyrelAnimationCurves.Presets.QuartEaseOut, part => aniScale = Vector3.Lerp(from, to, part)), this);
    }

    protected override void OnCreate()
    {
        SetAniScaleTarget(target);
        isFocus = optionalFocusImage?.Object.Active ?? false;
    }

    protected override void OnLateUpdate() => target?.LocalScale = SkipScaleInTouchMode && ZyrelUI.IsTouch ? initScale : initScale * aniScale;
}
