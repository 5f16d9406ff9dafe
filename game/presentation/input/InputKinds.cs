namespace Zyrel;

public enum UIScaleMode { Standard, Zoomed }

/// <summary>How the player plays. Controller means keys or buttons: a keyboard counts.</summary>
public enum ZyrelInputMethod { PC, Touch, Controller }

/// <summary>What a text or a step of a guide may be written for. The numbers are those of their own lists.</summary>
public enum InputVariation { PCMouse = 1, Touch, PCKeyboard, Controller, MouseOrTouch, KeyboardOrController }

/// <summary>What a key of the keyboard does.</summary>
public enum InputButton
{
    Confirm, Cancel, Switch, SwitchL, SwitchR, FastForward, Menu, Tips,
    Quest, Event, Mindmap, Rewrite, Inventory, BookNavigator, StageInfoTab, Enter,
}

/// <summary>What a button of the pad does. One button may do several things.</summary>
public enum ControllerButton { Confirm, Cancel, L, R, Option, ActionUp, ActionDown, ActionLeft, ActionRight }

public enum ZyrelButtonSource { Keyboard, Controller }
public enum ZyrelControllerType { Xbox, JoyCon }
