using System.Globalization;

namespace Zyrel;

/// <summary>One button and what it does, as written in a code: "Confirm:$&lt;Btip-Open&gt;".</summary>
public sealed class ButtonIconTipSummary(string key, string? description)
{
    public const char KVSeparator = ':';

    public readonly string key = key;
    public readonly string? description = description;
    public bool active = true;

    public static ButtonIconTipSummary Parse(string item) =>
        item.IndexOf(KVSeparator) is >= 0 and var cut ? new(item[..cut], item[(cut + 1)..]) : new(item, null);
}

/// <summary>What a tip bar shows, and where. The code for it is a list like "CENTER/YOFFSET:40/Confirm:$&lt;Btip-Use&gt;".</summary>
public sealed class ButtonIconTipBarSummary
{
    private const string Pivot = "PIVOTX:";
    private const string Offset = "YOFFSET:";
    private const float Middle = 0.5f;

    private readonly List<ButtonIconTipSummary> list = [];

    public ButtonIconTipBar.Pin alignment { get; private set; }

    /// <summary>A floating bar stands in the middle at 0.5, half a screen further left at 0.</summary>
    public float pinFloatPivotX { get; private set; } = Middle;
    public float pinFloatYOffset { get; private set; }

    public int ActiveCount => list.Count(static entry => entry.active);

    public void SetSummary(string? code)
    {
        (alignment, pinFloatPivotX, pinFloatYOffset) = (ButtonIconTipBar.Pin.Bottom, Middle, 0);
        Clear();
        if (string.IsNullOrEmpty(code)) return;
        foreach (var item in code.Split('/'))
        {
            if (item == "CENTER") alignment = ButtonIconTipBar.Pin.Floating;
            else if (item.StartsWith(Pivot)) pinFloatPivotX = Read(item[Pivot.Length..], Middle);
            else if (item.StartsWith(Offset)) pinFloatYOffset = Read(item[Offset.Length..], 0);
            else list.Add(ButtonIconTipSummary.Parse(item));
        }
    }

    public ButtonIconTipSummary Add(string key, string? description)
    {
        list.Add(new(key, description));
        return list[^1];
    }

    public ButtonIconTipSummary? Get(string key) => list.Find(entry => entry.key == key);

    public void SetActive(string key, bool active)
    {
        if (Get(key) is { } entry) entry.active = active;
    }

    public void Clear() => list.Clear();
    public IEnumerable<ButtonIconTipSummary> EnumerateActiveSummary() => list.Where(static entry => entry.active);

    private static float Read(string number, float usual) =>
        float.TryParse(number, CultureInfo.InvariantCulture, out var value) ? value : usual;
}
