namespace Zyrel;

/// <summary>Shows which key or button does something. It follows the device that the player holds.</summary>
public sealed partial class ButtonIconTip : Component
{
    public enum InitMode
    {
        /// <summary>Shown and filled by its owner.</summary>
        Dynamic,
        /// <summary>Seen only by those who play with buttons.</summary>
        Static,
        /// <summary>A picture for the pointer, which gives way to the button.</summary>
        Replacement,
        /// <summary>Changes between one object for the pointer and one for buttons.</summary>
        SetActive,
    }

    public enum OverrideVariationType { None, Keyboard, Controller }

    public InitMode initMode;

    /// <summary>The first icon; further ones are copies of it.</summary>
    public Image icon;
    public Text? label;

    /// <summary>An icon or action, and after a ':' what it does.</summary>
    public string key = "";
    public ButtonIconStyle style;
    public string variationKey = "";

    /// <summary>Shows it only while nothing more urgent than <see cref="maxShowNaviPriority"/> leads.</summary>
    public bool restrictNaviPriority;
    public int maxShowNaviPriority;
    public SceneObject? setActive_PC;
    public SceneObject? setActive_Controller;

    /// <summary>Shows this device's button, whatever the player holds.</summary>
    public OverrideVariationType overrideVariation;

    private bool active = true;
    private bool isListening;
    private (Sprite? Sprite, Vector2 Size, Vector3 Scale, Vector3 Angles) ownLook;

    public bool IsPriorityAvailable => !restrictNaviPriority || maxShowNaviPriority >= ZyrelUINaviHandler.Instance.ActiveGroupPriority;

    public void SetActive(bool isActive)
    {
        active = isActive;
        if (isListening || initMode == InitMode.Dynamic) RefreshTip();
        // It is created when it is first shown, and hears of no other device before that. Then it sees for itself whether to stay.
        else Object.Active = true;
    }

    public void SetSummary(string code)
    {
        if (code == "") Log.Error("ButtonIconTip: SetSummary null", this);
        else Apply(code);
    }

    public void SetSummary(ButtonIconTipSummary summary)
    {
        SetText(summary.description ?? "");
        SetIcon(summary.key);
    }

    public void SetText(string text)
    {
        if (label is null) return;
        label.Words = text;
        label.Object.Active = text != "";
    }

    protected override void OnCreate()
    {
        if (variationKey != "") SetIcon(variationKey);
        ownLook = (icon.Sprite, icon.Rect.Size, icon.Rect.LocalScale, icon.Rect.LocalAngles);
        if (initMode == InitMode.Dynamic) return;
        if (initMode == InitMode.SetActive && key != "") Apply(key);
        isListening = true;
        ZyrelUI.OnInputMethodChange += RefreshTip;
        ZyrelInput.OnButtonTypeChange += RefreshButtons;
        if (restrictNaviPriority) ZyrelUINaviHandler.Instance.OnPriorityChange += RefreshTip;
        RefreshTip();
    }

    protected override void OnDestroy()
    {
        ZyrelUI.OnInputMethodChange -= RefreshTip;
        ZyrelInput.OnButtonTypeChange -= RefreshButtons;
        ZyrelUINaviHandler.Instance.OnPriorityChange -= RefreshTip;
    }

    /// <summary>Whatever follows a second ':' is not shown.</summary>
    private void Apply(string code)
    {
        var parts = code.Split(ButtonIconTipSummary.KVSeparator);
        SetSummary(new ButtonIconTipSummary(parts[0], parts.Length > 1 ? parts[1] : null));
    }

    private void RefreshButtons()
    {
        if (variationKey != "") SetIcon(variationKey);
        if (initMode == InitMode.SetActive && key != "") Apply(key);
        RefreshTip();
    }

    private void RefreshTip()
    {
        var hasButtons = ZyrelUI.IsController;
        if (initMode == InitMode.SetActive)
        {
            if (setActive_PC.Alive() is { } forPointer) forPointer.Active = !hasButtons;
            if (setActive_Controller.Alive() is { } forButtons) forButtons.Active = hasButtons;
        }
        else if (!active) Object.Active = false;
        else if (initMode == InitMode.Static) Object.Active = hasButtons && IsPriorityAvailable;
        else if (initMode == InitMode.Replacement)
        {
            Object.Active = true;
            if (hasButtons && IsPriorityAvailable) Apply(key);
            else ShowOwnLook();
        }
    }

    private void ShowOwnLook()
    {
        SetText("");
        SetIcon("");
        Write(icon, null);
        icon.Object.Active = true;
        icon.Sprite = ownLook.Sprite;
        (icon.Rect.Size, icon.Rect.LocalScale, icon.Rect.LocalAngles) = (ownLook.Size, ownLook.Scale, ownLook.Angles);
    }
}
