namespace Zyrel.Engine;

/// <summary>Is on or off, and changes when clicked.</summary>
public class Toggle : Selectable, IPointerClick, ISubmit
{
    /// <summary>Seen only while the toggle is on.</summary>
    public SceneObject? Mark;

    /// <summary>Of the toggles in one group only one is on.</summary>
    public ToggleGroup? Group;
    public Event<bool> OnChange = new();

    private bool isOn;

    public bool IsOn
    {
        get => isOn;
        set
        {
            if (isOn == value) return;
            SetWithoutNotify(value);
            if (Object.Scene is null) return;
            if (value) Group.Alive()?.SwitchOffOthers(this);
            OnChange.Invoke(value);
        }
    }

    public void SetWithoutNotify(bool value)
    {
        isOn = value;
        ShowMark();
    }

    /// <summary>Switches as a player would.</summary>
    [Callable]
    public void Click()
    {
        if (!IsInteractable || isOn && Group.Alive() is { AllowsNone: false }) return;
        IsOn = !isOn;
    }

    public virtual void OnPointerClick(Pointer pointer) => Click();
    public virtual void OnSubmit() => Click();

    protected override void OnEnable()
    {
        base.OnEnable();
        ShowMark();
    }

    private void ShowMark()
    {
        if (Mark.Alive() is { } mark) mark.Active = isOn;
    }
}

/// <summary>Toggles of which the player chooses one.</summary>
public sealed class ToggleGroup : Component
{
    /// <summary>Lets the player switch off the chosen one. Code may always do so.</summary>
    public bool AllowsNone { get; set; }

    internal void SwitchOffOthers(Toggle chosen)
    {
        // Those on panels that are closed at the moment belong to it as well.
        var all = Object.Scene!.Index.Of(typeof(Toggle));
        for (var i = 0; i < all.Count; i++)
            if (all[i] is Toggle toggle && toggle != chosen && toggle.Group == this && chosen.IsOn) toggle.IsOn = false;
    }
}
