namespace Zyrel;

/// <summary>One of several values, changed by an arrow on each side, or to the left and right while it is selected.</summary>
public sealed class OptionSwitcher : Selectable, ISubmit
{
    public delegate void OptionValueDelegate(int value);

    /// <summary>One step down, one step up.</summary>
    public Button? lButton;
    public Button? rButton;

    /// <summary>Both included.</summary>
    public int valueMin;
    public int valueMax = 1;

    /// <summary>After the last value comes the first one.</summary>
    public bool cycle;

    private int currentValue;
    private OptionValueDelegate? onValueChange;
    private ZyrelVoidDelegate? onButtonA;

    /// <summary>Set, it is taken as it is: neither range nor arrows are looked at.</summary>
    public int CurrentValue
    {
        get => currentValue;
        set
        {
            currentValue = value;
            onValueChange?.Invoke(value);
        }
    }

    public void SetValueChangeDelegate(OptionValueDelegate? callback) => onValueChange = callback;

    /// <summary>Called when the player confirms while this is selected.</summary>
    public void SetButtonADelegate(ZyrelVoidDelegate? callback) => onButtonA = callback;

    public void SetValueRange(int from, int to) => (valueMin, valueMax) = (from, to);

    /// <summary>Tells of it when another value was asked for, even if there is none beyond the end.</summary>
    /// <param name="force">Tells in any case.</param>
    public void SetValue(int value, bool force)
    {
        var isNews = force || value != currentValue;
        if (!cycle) value = Math.Max(valueMin, Math.Min(value, valueMax));
        else if (value > valueMax) value = valueMin;
        else if (value < valueMin) value = valueMax;
        currentValue = value;
        lButton?.Object.Active = value > valueMin;
        rButton?.Object.Active = value < valueMax;
        if (isNews) onValueChange?.Invoke(value);
    }

    public void SetValueWithoutNotify(int value)
    {
        currentValue = value;
        SetValue(value, force: false);
    }

    [Callable] public void OnClickLeft() => SetValue(currentValue - 1, force: false);
    [Callable] public void OnClickRight() => SetValue(currentValue + 1, force: false);

    public void OnSubmit() => onButtonA?.Invoke();

    protected override void OnCreate()
    {
        base.OnCreate();
        lButton?.OnClick.Add(OnClickLeft);
        rButton?.OnClick.Add(OnClickRight);
        SetValueWithoutNotify(currentValue);
    }

    protected override void OnUpdate()
    {
        if (UIEvents.Selected != Object || !IsInteractable) return;
        if (ZyrelUINaviHandler.Instance.GetSpareNaviInput() is { Y: 0, X: not 0 } way) SetValue(currentValue + Math.Sign(way.X), force: false);
    }
}
