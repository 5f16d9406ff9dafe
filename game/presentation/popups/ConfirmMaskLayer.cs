namespace Zyrel;

/// <summary>A question that has to be answered with yes or no before anything else happens.</summary>
public class ConfirmMaskLayer : Component
{
    public Text optionalText;
    public Button? optionalCancelButton;

    private Action? confirmDelegate;
    private Action? cancelDelegate;
    private bool isOptionalCancelButtonDisabled;
    private Layer layer;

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

    protected override void OnCreate()
    {
        layer = Object.GetOrAdd<Layer>();
        layer.Navi.SetCandidates(null);
        layer.onBack.Add(() =>
        {
            ZyrelInput.MarkConsumed();
            Cancel();
        });
    }

    protected override void OnUpdate()
    {
        layer.IsBackLocked = isOptionalCancelButtonDisabled;
        if (!layer.Takes(ZyrelInput.confirm)) return;
        ZyrelInput.MarkConsumed();
        Confirm();
    }
}
