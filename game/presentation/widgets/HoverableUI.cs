namespace Zyrel;

/// <summary>Something that tells when the player looks at it: with the mouse, by a tap, or by selecting it.</summary>
public class HoverableUI : Selectable
{
    public delegate void HoverDelegate(HoverableUI sender, bool isIn);

    /// <summary>Keeps the control's own navigation, which otherwise the screen sees to.</summary>
    public bool keepTransition;

    private bool isInitialized;
    private bool isInRect;
    private bool realHoverIn;
    private bool inPointer;
    private bool inSelected;

    [Runtime] public HoverDelegate? hoverDelegate { get; set; }

    /// <summary>Whether the player looks at it, told of it or not.</summary>
    public bool IsLookedAt => realHoverIn;

    public Rectangle rectTransform => Object.Rect!;
    public Vector2 GetAnchoredPosition() => rectTransform.Anchored;
    public void SetHoverDelegate(HoverDelegate? callback) => hoverDelegate = callback;

    public virtual void Initialize()
    {
        isInitialized = true;
        isInRect = false;
    }

    /// <summary>Tells of a change, and only of a change.</summary>
    public void NotifyHover(bool isIn)
    {
        realHoverIn = isIn;
        if (isInRect == isIn) return;
        isInRect = isIn;
        DoHover(isIn);
    }

    public virtual void RefreshHoverState() => DoHover(realHoverIn);
    public virtual void DoHover(bool isIn) => hoverDelegate?.Invoke(this, isIn);

    public void ForceCancelHover(bool notify)
    {
        realHoverIn = inPointer = isInRect = inSelected = false;
        if (notify) DoHover(false);
    }

    public void ForceSetNormalState() => ClearState();

    public override void OnPointerEnter(Pointer pointer)
    {
        if (ZyrelUI.IsController)
        {
            OnPointerExit(pointer);
            return;
        }
        inPointer = true;
        base.OnPointerEnter(pointer);
        if (ZyrelUI.IsPC) NotifyHover(true);
    }

    public override void OnPointerExit(Pointer pointer)
    {
        inPointer = false;
        base.OnPointerExit(pointer);
        // What was tapped last stays looked at when the finger is lifted. Two thumbs may be on the glass at once.
        if (ZyrelUI.IsTouch && pointer != Pointer.None) NotifyHover(pointer.LastPressed?.IsWithin(Object) == true && pointer.PressPosition == UIEvents.LastPressPosition);
        else if (ZyrelUI.IsPC && !inSelected) NotifyHover(false);
    }

    public override void OnSelect()
    {
        if (!ZyrelUI.IsController)
        {
            OnDeselect();
            return;
        }
        inSelected = true;
        base.OnSelect();
        NotifyHover(true);
    }

    public override void OnDeselect()
    {
        inSelected = false;
        base.OnDeselect();
        if (!inPointer) NotifyHover(false);
    }

    public virtual void OnInputMethodChange()
    {
        // What a finger left looked at says goodbye before the mouse greets another.
        if (ZyrelUI.IsPC && !inPointer) NotifyHover(false);
        if (!ZyrelUI.IsController) return;
        Log.Info("HoverableUI.CancelPointer", this);
        OnPointerExit(Pointer.None);
        // What was chosen for whoever takes up the keys has not been lit for the mouse.
        if (UIEvents.Selected == Object && !inSelected) OnSelect();
        if (!inSelected) NotifyHover(false);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        if (!keepTransition) Navigation = Navigation.None;
        ZyrelUI.OnInputMethodChange += OnInputMethodChange;
    }

    /// <summary>Nothing tells it that the player looks elsewhere while it is switched off.</summary>
    protected override void OnEnable()
    {
        base.OnEnable();
        inSelected &= UIEvents.Selected == Object;
        if (isInRect && UIEvents.Selected != Object && UIEvents.Find(Pointer.Mouse)?.Over?.IsWithin(Object) != true) ForceCancelHover(notify: true);
    }

    protected override void OnDestroy()
    {
        ZyrelUI.OnInputMethodChange -= OnInputMethodChange;
        base.OnDestroy();
    }

    /// <summary>A tapped thing is looked at until a finger comes down elsewhere.</summary>
    protected override void OnUpdate()
    {
        if (!isInitialized || inPointer) return;
        if (ZyrelUI.IsTouch && ZyrelUI.CheckTouchJustBegan(nonBlocking: false) && !ZyrelUI.CheckMouseOrTouchRect(rectTransform, isInRect: true))
            NotifyHover(false);
    }
}
