namespace Zyrel;

public static partial class ZyrelUI
{
    private static bool isHoldSpent;

    /// <summary>The finger that counts, which is the one that came first.</summary>
    private static Touch? FirstTouch => Input.Current.Touches is { Count: > 0 } touches ? touches[0] : null;

    /// <summary>What is held down has hurried something along, or something else has begun meanwhile. Letting go then is no click: it would be one on whatever lies there now.</summary>
    public static void SpendHold() => isHoldSpent = true;

    /// <summary>Whether mouse or fingers belong to a screen, and not to the scene behind it. While fingers play, it does not matter where the mouse was left.</summary>
    public static bool IsPointerOverSceneObject()
    {
        if (!IsTouch && UIEvents.IsOverUI() || IsPointerOutOfScreen()) return true;
        var touches = Input.Current.Touches;
        for (var i = 0; i < touches.Count; i++)
            if (UIEvents.IsOverUI(touches[i].Id)) return true;
        return false;
    }

    public static bool IsPointerOutOfScreen() =>
        !IsTouch && !Input.Current.Mouse.IsPresent || GetPointerPosition() is var place && (place.X < 0 || place.Y < 0 || place.X > Screen.Width || place.Y > Screen.Height);

    public static Vector2 GetPointerPosition() => IsTouch ? FirstTouch?.Position ?? default : Input.Current.Mouse.Position;

    public static bool HasNoTouchesInTouchMode() => IsTouch && FirstTouch is null;

    /// <summary>A finger was lifted; when not to block, only one that no screen has a claim on.</summary>
    public static bool CheckTouchJustReleased(bool nonBlocking) => !isHoldSpent && CheckTouch(TouchPhase.Ended, nonBlocking);
    public static bool CheckTouchJustBegan(bool nonBlocking) => CheckTouch(TouchPhase.Began, nonBlocking);

    public static bool CheckMouseButtonJustReleased() => !isHoldSpent && IsLeft(Input.Current.Mouse.Released);
    public static bool CheckPointerUp() => IsTouch ? CheckTouchJustReleased(false) : CheckMouseButtonJustReleased();

    /// <summary>Whether the player clicks into the scene, and not on a screen.</summary>
    public static bool CheckFrameworkSingleClick() => PlayerInput.Control.IsClicked;

    public static bool CheckPointerHold() =>
        IsTouch ? FirstTouch is { Phase: not TouchPhase.Ended } : IsLeft(Input.Current.Mouse.Held);

    public static bool CheckInteractionButtonHold() => CheckPointerHold() || ZyrelInput.confirmHold;
    public static bool CheckInteractionButtonJustPressed() => IsLeft(Input.Current.Mouse.Pressed) || ZyrelInput.confirm;
    public static bool CheckInteractionButtonJustReleased() => CheckMouseButtonJustReleased() || ZyrelInput.confirmReleased;

    /// <summary>The player wants to go on, or to use something in the scene. What was pressed on a screen does not count, nor what somebody has acted on.</summary>
    public static bool CheckPointerClickOrButtonA(bool restrictButtonMode)
    {
        if (ZyrelInput.IsConsumed) return false;
        if (IsTouch) return CheckTouchJustReleased(nonBlocking: true);
        return CheckMouseButtonJustReleased() && !IsOverScreen(Pointer.Mouse) || (IsController || !restrictButtonMode) && ZyrelInput.confirm;
    }

    /// <summary>The player has seen a notice and wants it gone, wherever the click is.</summary>
    public static bool CheckInputUIConfirm(bool anyMethod)
    {
        if (anyMethod) return CheckTouchJustReleased(false) || CheckMouseButtonJustReleased() || ZyrelInput.confirm;
        return IsController ? ZyrelInput.confirm : CheckPointerUp();
    }

    /// <summary>The same, also by the key for "back". Nobody else acts on that press.</summary>
    public static bool TakeAnyPress(object who) => (CheckInputUIConfirm(anyMethod: true) || ZyrelInput.cancel) && ZyrelInput.Take(who);

    /// <summary>Whether the pointer, or one of the fingers, is inside a rectangle; or outside, if that is asked.</summary>
    public static bool CheckMouseOrTouchRect(Rectangle rect, bool isInRect)
    {
        if (IsPC) return rect.Covers(Input.Current.Mouse.Position) == isInRect;
        var touches = Input.Current.Touches;
        for (var i = 0; i < touches.Count; i++)
            if (IsTouch && rect.Covers(touches[i].Position) == isInRect) return true;
        return false;
    }

    /// <summary>Whoever holds a tablet may have a thumb on the glass all the time. As soon as the other hand plays, it is not there for anybody.</summary>
    private static void DropThumbs()
    {
        var input = Input.Current;
        if (input.Touches.Count == 0 || !IsPointerPressed(input)) return;
        // What is held down in the past is meant, however long that takes.
        if (Scenes.Find<HeldThing>() is { IsHeld: true }) return;
        foreach (var touch in input.Touches)
            if (touch.Phase != TouchPhase.Ended && UIEvents.Find(touch.Id) is { IsResting: true }) Input.Drop(touch.Id);
    }

    private static bool CheckTouch(TouchPhase phase, bool nonBlocking) =>
        FirstTouch is { } touch && touch.Phase == phase && !(nonBlocking && IsOverScreen(touch.Id));

    /// <summary>The dark is no screen: who is told something in it may go on.</summary>
    private static bool IsOverScreen(long pointer) => UIEvents.Find(pointer) is { IsOverUI: true } found && !ZyrelBlackoutCanvasHelper.IsDark(found.Over);

    private static bool IsLeft(MouseButtons buttons) => (buttons & MouseButtons.Left) != 0;
}
