namespace Zyrel;

/// <summary>A line of a page of settings, with one control.</summary>
public sealed class ZyrelUISettingSlot : Component
{
    public enum SlotType { OptionSwitcher, Slider, Toggle, Button, Dropdown }

    public SlotType type;

    /// <summary>Lies under the line that the player looks at.</summary>
    public Image? focus;
    public Text? label;
    public OptionSwitcher? switcher;
    public Text? switcherLabel;

    /// <summary>What the values of the switcher are called, if they have names.</summary>
    public List<string> switcherValues = [];
    public Slider? slider;
    public Toggle? toggle;
    public Button? button;
    public Dropdown? dropdown;

    /// <summary>What keys and pads select here.</summary>
    public Selectable? GetSelectable() => type switch
    {
        SlotType.OptionSwitcher => switcher,
        SlotType.Slider => slider,
        SlotType.Toggle => toggle,
        SlotType.Button => button,
        SlotType.Dropdown => dropdown,
        _ => null,
    };

    /// <summary>The text may be a key.</summary>
    public void SetLabel(string text) => label?.Words = text;

    protected override void OnCreate()
    {
        if (ZyrelUI.IsTouch) label?.CatchesPointer = false;
    }

    protected override void OnUpdate()
    {
        // A finger needs nobody to tell it where it is.
        focus?.Enabled = !ZyrelUI.IsTouch;
        if (switcher is not null && switcherLabel is not null && switcher.CurrentValue - switcher.valueMin is var index && index >= 0 && index < switcherValues.Count)
            switcherLabel.Words = switcherValues[index];
        if (slider is not null && UIEvents.Selected == slider.Object && ZyrelUINaviHandler.Instance.GetSpareNaviInput() is { Y: 0, X: not 0 } way)
            slider.Step(Math.Sign(way.X));
    }
}
