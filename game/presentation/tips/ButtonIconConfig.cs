namespace Zyrel;

/// <summary>Pictures of keys and buttons, and which of them an action has on which device.</summary>
[Config("button-icons")]
public sealed class ButtonIconConfig
{
    public Template? tipTemplate;
    public Template? tipBarTemplate;
    public ButtonIconInfo[] icons = [];
    public IconTipVariationGroup[] variationGroups = [];

    public ButtonIconInfo? GetInfo(string key) => Array.Find(icons, row => row.key == key);
    public IconTipVariationGroup? GetVariationGroup(string? key) => Array.Find(variationGroups, row => row.groupKey == key);
}

public sealed class ButtonIconInfo
{
    [Id] public string key = "";
    public Sprite? icon;
    public Sprite? iconLite;

    public Sprite? GetIcon(ButtonIconStyle style) => style == ButtonIconStyle.Lite ? iconLite ?? icon : icon;
}

public enum ButtonIconStyle { Default, Lite }

/// <summary>One action on each device; several icons are joined by '&amp;'.</summary>
public sealed partial class IconTipVariationGroup
{
    public const string KeyHotspot = "Hotspot";

    [Id] public string groupKey = "";
    public string keyboardKey = "";
    public string nsKey = "";
    public string xboxKey = "";
}
