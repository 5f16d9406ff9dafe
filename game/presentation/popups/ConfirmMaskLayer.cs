namespace Zyrel;

/// <summary>A question that has to be answered with yes or no before anything else happens.</summary>
public class ConfirmMaskLayer : Component
{
    public Text optionalText;
    public Button? optionalCancelButton;

    private Action? confirmDelegate;
    private Action? cancelDelegate;
    private bool isOptionalCancelButtonDisabled;
    private ZyrelUINaviGroup navi;

    public void SetConfirmDelegate(Action? callback) => confirmDelegate = callback;
    public void SetCancelDelegate(Action? callback) => cancelDelegate = callback;
    public void SetOptionalText(string text) => optionalText.Words = text;

    /// <summary>Without this button there is no way out but yes.</summary>
    public void SetCancelButtonActive(bool active)
    {
        if (optionalCancelButton is null) return;
        optionalCancelButton.Object.Active = active;
        isOptionalCancelButtonDisabled = !active;
    }

    [Callable]
    public virtual void Confirm()
    {
        if (!IsActive) return;
        Log.Info("ConfirmMaskLayer confirmed");
        ZyrelSoundManager.TriggerSound("typewriter_space");
        Object.Destroy();
        confirmDelegate?.Invoke();
    }

    [Callable]
    public virtual void Cancel()
    {
        if (!IsActive || isOptionalCancelButtonDisabled) return;
        Log.Info("ConfirmMaskLayer canceled");
        ZyrelSoundManager.TriggerSound("typewriter_select");
        Object.Destroy();
        cancelDelegate?.Invoke();
    }

    protected override void OnCreate() => navi = Object.Add<ZyrelUINaviGroup>(static group =>
        (group.key, group.priority, group.activateOnEnable) = ("ConfirmMask", ZyrelUINaviGroup.Priority_Prompt, true));

    protected override void OnUpdate()
    {
        if (!navi.IsActiveGroup || ZyrelInput.IsConsumed || !ZyrelInput.confirm && !ZyrelInput.cancel) return;
        ZyrelInput.MarkConsumed();
        if (ZyrelInput.confirm) Confirm();
        else Cancel();
    }
}
