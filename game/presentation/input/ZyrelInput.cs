namespace Zyrel;

/// <summary>The buttons that the game knows, whatever key or pad button stands for them at the moment.</summary>
public static partial class ZyrelInput
{
    public static bool confirm => GetKeyDown(InputButton.Confirm, ControllerButton.Confirm);
    public static bool confirmHold => GetKeyHold(InputButton.Confirm, ControllerButton.Confirm);
    public static bool confirmReleased => GetKeyUp(InputButton.Confirm, ControllerButton.Confirm);
    public static bool cancel => GetKeyDown(InputButton.Cancel, ControllerButton.Cancel);
    public static bool cancelHold => GetKeyHold(InputButton.Cancel, ControllerButton.Cancel);
    public static bool switchX => GetKeyDown(InputButton.Switch, ControllerButton.ActionUp);
    public static bool switchL => GetKeyDown(InputButton.SwitchL, ControllerButton.L);
    public static bool switchR => GetKeyDown(InputButton.SwitchR, ControllerButton.R);
    public static bool holdL => GetKeyHold(InputButton.SwitchL, ControllerButton.L);
    public static bool fastforward => GetKeyHold(InputButton.FastForward, ControllerButton.Cancel);
    public static bool menu => GetKeyDown(InputButton.Menu, ControllerButton.Option);

    /// <summary>Enter does what Space does. Where that is nothing, it opens the menu, a frame later.</summary>
    public static bool opensMenu => menu || spareEnter == Frame.Number - 1 && IsKeyboard && !IsDeaf;

    public static bool tips => GetKeyDown(InputButton.Tips, ControllerButton.ActionUp);
    public static bool quest => GetKeyDown(InputButton.Quest, ControllerButton.L, ControllerButton.ActionUp);
    public static bool events => GetKeyDown(InputButton.Event, ControllerButton.L, ControllerButton.ActionLeft);
    public static bool mindmap => GetKeyDown(InputButton.Mindmap, ControllerButton.L, ControllerButton.ActionDown);
    public static bool clues => GetKeyDown(InputButton.SwitchL, ControllerButton.L, ControllerButton.ActionRight);
    public static bool rewrite => GetKeyDown(InputButton.Rewrite, ControllerButton.ActionLeft);
    public static bool inventory => GetKeyDown(InputButton.Inventory, ControllerButton.R);
    public static bool mindmapHelp => GetKeyDown(InputButton.Tips, ControllerButton.ActionLeft);
    public static bool bookNavigator => GetKeyDown(InputButton.BookNavigator, ControllerButton.ActionLeft);
    public static bool holdSwitchStoryline => GetKeyHold(InputButton.Switch, ControllerButton.ActionLeft);
    public static bool switchStageInfoTab => GetKeyDown(InputButton.StageInfoTab, ControllerButton.ActionUp);
    public static bool enter => GetKeyDown(InputButton.Enter, ControllerButton.Option);

    /// <summary>Who has the buttons of which frame.</summary>
    private static (long Frame, object? Who) taken;

    /// <summary>The frame of an Enter that nobody has wanted so far.</summary>
    private static long? spareEnter;

    /// <summary>One press, one effect: the buttons of a frame are for whoever acts on them first, who may ask again.</summary>
    public static bool Take(object who)
    {
        if (!IsConsumed) taken = (Frame.Number, who);
        NoteUse();
        return taken == (Frame.Number, who);
    }

    /// <summary>Whether somebody has acted on the buttons of this frame, so that others should not.</summary>
    public static bool IsConsumed => taken.Frame == Frame.Number;

    /// <summary>Takes the buttons away from everybody.</summary>
    public static void MarkConsumed()
    {
        taken = (Frame.Number, null);
        NoteUse();
    }

    /// <summary>For whoever acts on a press, but leaves it to others as well.</summary>
    public static void NoteUse() => spareEnter = null;

    public static void ResetConsumed() => taken = default;

    /// <summary>Whether this press is for what is lit. What can be clicked has it for itself; a row of settings leaves it to the button that goes on.</summary>
    internal static bool TakeLit()
    {
        // A click may have had this frame already, and opened something.
        if (!confirm || IsConsumed) return false;
        if (UIEvents.Selected?.Get<Selectable>() is { IsInteractable: true } and ISubmit and IPointerClick) MarkConsumed();
        return true;
    }

    public static bool GetKeyDown(InputButton key, ControllerButton button) =>
        IsKeyboard ? Has(Input.Current.Pressed, key) : Has(PadsPressed, button);

    /// <summary>On a pad, one button has to be held while the other one is pressed.</summary>
    public static bool GetKeyDown(InputButton key, ControllerButton hold, ControllerButton press) =>
        IsKeyboard ? Has(Input.Current.Pressed, key) : Has(PadsHeld, hold) && Has(PadsPressed, press);

    public static bool GetKeyHold(InputButton key, ControllerButton button) =>
        IsKeyboard ? Has(Input.Current.Held, key) : Has(PadsHeld, button);

    public static bool GetKeyUp(InputButton key, ControllerButton button) =>
        IsKeyboard ? Has(Input.Current.Released, key) : Has(PadsReleased, button);

    /// <summary>Who writes text presses no buttons, and neither does who waits for the next scene: what is behind the curtain has had its press.</summary>
    private static bool IsDeaf => UIEvents.IsTyping || Scenes.IsChanging;

    private static bool Has(KeySet keys, InputButton button) =>
        !IsDeaf && (keys.Bits & KeyboardMap[button].Bits) != 0;

    private static bool Has(PadButtons buttons, ControllerButton button) =>
        !IsDeaf && (buttons & ControllerMap[button]) != 0;

    private static PadButtons PadsPressed => OfAllPads(static pad => pad.Pressed);
    private static PadButtons PadsHeld => OfAllPads(static pad => pad.Held);
    private static PadButtons PadsReleased => OfAllPads(static pad => pad.Released);

    private static PadButtons OfAllPads(Func<PadState, PadButtons> read)
    {
        var pads = Input.Current.Pads;
        var buttons = PadButtons.None;
        for (var i = 0; i < pads.Count; i++) buttons |= read(pads[i]);
        return buttons;
    }
}
