namespace Zyrel;

/// <summary>A piece of a minigame: it lights up when the player looks at it, and tells its screen when it is pressed.</summary>
public sealed class MinigameUIElement : HoverableUI, IPointerClick, IPointerDrag, ISubmit
{
    private const float ShakeWidth = 16;
    private const float ShakeTime = 0.5f;
    private static readonly Color halfLight = new(0.5f, 0.5f, 0.5f);

    private readonly RoutineStub aniFocusShake = new();
    private readonly RoutineStub pulling = new();
    private ZyrelUIFloatingTweener? floatingTweener;
    private Color litColor;
    private Vector2 litPlace;
    private bool wasLookedAt;
    private bool isSayingNo;
    private bool isPicked;

    /// <summary>What is seen of it goes along with the hand, from where it lies. The piece itself keeps its place.</summary>
    private readonly List<(Rectangle Part, Vector2 Place)> loose = [];
    private Vector2 pulledBy;

    /// <summary>The word for it in the state of the game; the object's name when left empty.</summary>
    public string key = "";

    /// <summary>Shown behind it while it is looked at.</summary>
    public Image? focusImage;
    public bool dimFocusImageWhenDisabled = true;

    /// <summary>A finger knows where it is. What it has tapped would stay lit for long.</summary>
    public bool ForceHideFocusImageInTouchMode = true;

    /// <summary>The screen sees to the light itself.</summary>
    public bool manualControlFocusImage;

    /// <summary>Marks it as the piece that was picked.</summary>
    public Image? swappingImage;

    /// <summary>Heard when the player looks at it.</summary>
    public string focusSound = "event_focus";

    /// <summary>Whatever else the screen wants to show on it.</summary>
    public Image? optionalImage;

    /// <summary>Where it lies among the others.</summary>
    [Runtime] public int Index { get; set; }

    /// <summary>How many steps it is turned.</summary>
    [Runtime] public int RotationUnit { get; set; }

    [Runtime] public Action<MinigameUIElement>? onClick { get; set; }

    /// <summary>It lies in a hand, and can be thrown: let go above its place, it counts as on it.</summary>
    [Runtime] public bool IsCard { get; set; }

    /// <summary>Once it is picked, it can be pulled anywhere, as a card can.</summary>
    [Runtime] public bool GoesAlong { get; set; }

    /// <summary>It was picked before it was pulled, or a part was pulled out of it. Let go here again, that is put back.</summary>
    [Runtime] public bool IsPulledOn { get; set; }

    /// <summary>Called instead of showing a mark, with whether it is picked now.</summary>
    [Runtime] public Action<MinigameUIElement, bool>? onSwappingDelegate { get; set; }

    /// <summary>Called at each move while it is pulled.</summary>
    [Runtime] public Action<Pointer>? onDragMove { get; set; }

    /// <summary>Called when it was pulled onto another piece, with that one, or null beside all of them.</summary>
    [Runtime] public Action<MinigameUIElement?>? onDrop { get; set; }

    public void OnPointerClick(Pointer pointer) => ForceClick();

    /// <summary>Whoever pulls at a piece means it as much as whoever clicks it. What cannot be pulled anywhere is only a button.</summary>
    public void OnBeginDrag(Pointer pointer)
    {
        IsPulledOn = isPicked;
        if (onDrop is not null && !isPicked) ForceClick();
        if (!IsInteractable || !IsCard && !(GoesAlong && isPicked)) return;
        PutBack();
        OnStateChanged(State, atOnce: true);
        // Its light may still be shaking.
        foreach (var part in Object.Children) loose.Add((part.Rect!, part.Rect == focusImage?.Rect ? litPlace : part.Rect!.Anchored));
    }

    public void OnDrag(Pointer pointer)
    {
        Pull(rectTransform.FromScreen(pointer.Position) - rectTransform.FromScreen(pointer.PressPosition));
        onDragMove?.Invoke(pointer);
    }

    public void OnEndDrag(Pointer pointer)
    {
        var other = pointer.Over?.GetAbove<MinigameUIElement>();
        // A key that ends the pull has not let go of it here. One that was down all the while ends nothing.
        var isLetGo = !ZyrelUINaviHandler.Instance.IsFirstKey;
        if (isLetGo && onDrop is null && (other == this || IsCard && rectTransform.FromScreen(pointer.Position).Y > rectTransform.Area.Max.Y))
        {
            PutBack();
            ForceClick();
            return;
        }
        if (isLetGo && (other != this || IsPulledOn)) onDrop?.Invoke(other);
        if (loose.Count == 0) return;
        // As the piece itself slides to where it belongs now: let go there, it seems to stay.
        var from = pulledBy;
        pulling.Start(ZyrelTweenHelper.Tween(SlotBoard.MoveTime, ZyrelAnimationCurves.EaseInOut, part => Pull(from * (1 - part)), PutBack), this);
    }

    public void OnSubmit() => ForceClick();

    public void ForceClick()
    {
        if (IsInteractable) onClick?.Invoke(this);
    }

    public void SetFocusImage(bool show) => focusImage?.Enabled = show;

    public void SetSwappingImage(bool show)
    {
        isPicked = show;
        if (swappingImage is not null) swappingImage.Enabled = show;
        else onSwappingDelegate?.Invoke(this, show);
    }

    public override void DoHover(bool isIn)
    {
        // The light goes also from a piece that rests.
        LightUp();
        if (isIn && !IsInteractable) return;
        base.DoHover(isIn);
        if (isIn && !wasLookedAt) ZyrelSoundManager.TriggerSound(focusSound);
        wasLookedAt = isIn;
        if (Get<Animator>() is { } animator && animator.HasParameter("highlighted")) animator.SetBool("highlighted", isIn);
    }

    /// <summary>What the mouse has lit does not stay so under a finger. For keys it does, also while it rests.</summary>
    public override void OnInputMethodChange()
    {
        base.OnInputMethodChange();
        if (IsInteractable || ZyrelUI.IsTouch) LightUp();
    }

    /// <summary>What was picked up hovers over its place.</summary>
    public void SetFloating(bool floats, float lift)
    {
        if (floatingTweener is null && !floats) return;
        floatingTweener ??= new(Object.Find("Face")!.Rect!, this) { Direction = ZyrelUIFloatingTweener.FloatingDirection.Y, FloatingOffsetRangeOnDirection = 8, FloatingFreq = 4 };
        floatingTweener.FloatingBaseOffsetOnDirection = lift;
        if (floats) floatingTweener.AnimateFloating(0.2f);
        else floatingTweener.StopFloating(0.2f);
    }

    /// <summary>Its light shakes, also under a finger, which leaves none.</summary>
    public void SayNo()
    {
        ZyrelSoundManager.TriggerSound("typewriter_feed");
        isSayingNo = true;
        SetFocusImage(true);
        AnimateShakeFocusImage(() =>
        {
            isSayingNo = false;
            LightUp();
        });
    }

    public void AnimateShakeFocusImage(ZyrelVoidDelegate? onEnd)
    {
        if (focusImage?.Rect is not { } light)
        {
            onEnd?.Invoke();
            return;
        }
        aniFocusShake.Start(ZyrelTweenHelper.DelegateTweenRoutine(ShakeTime,
            part => light.Anchored = litPlace + new Vector2(ShakeWidth * ZyrelAnimationCurves.Presets.Shake.At(part), 0), onEnd), this);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        if (focusImage is not null) (litColor, litPlace) = (focusImage.Color, focusImage.Rect.Anchored);
        SetFocusImage(false);
        SetSwappingImage(false);
        Initialize();
    }

    protected override void OnDisable()
    {
        PutBack();
        isSayingNo = false;
        SetFocusImage(false);
        base.OnDisable();
    }

    private void Pull(Vector2 way)
    {
        pulledBy = way;
        foreach (var (part, place) in loose) part.Anchored = place + way;
    }

    private void PutBack()
    {
        if (loose.Count == 0) return;
        pulling.Stop(this);
        Pull(Vector2.Zero);
        loose.Clear();
        OnStateChanged(State, atOnce: false);
    }

    private void LightUp()
    {
        if (!manualControlFocusImage && !isSayingNo) SetFocusImage(IsInteractable && IsLookedAt && !(ForceHideFocusImageInTouchMode && ZyrelUI.IsTouch));
    }

    protected override void OnStateChanged(ControlState state, bool atOnce)
    {
        // In a hand it stays as it was taken.
        if (loose.Count > 0) return;
        base.OnStateChanged(state, atOnce);
        if (dimFocusImageWhenDisabled) focusImage?.Color = state == ControlState.Disabled ? litColor * halfLight : litColor;
        // Whoever waits for it sees when it can be used again.
        if (IsLookedAt && !wasLookedAt && !ZyrelUI.IsTouch) DoHover(true);
    }
}
