namespace Zyrel;

/// <summary>Lies over a board that tells something: a press anywhere goes on.</summary>
public sealed class ContinueMask : Component
{
    private Layer layer;

    /// <summary>They lie in front of it, and let presses through meanwhile.</summary>
    public CanvasGroup? arrows;

    [Runtime] public ZyrelVoidDelegate? onContinue { get; set; }

    public void SetActive(bool isActive)
    {
        Object.Active = isActive;
        arrows?.BlocksPointer = !isActive;
    }

    [Callable]
    public void Continue() => onContinue?.Invoke();

    protected override void OnCreate() => layer = Get<Layer>()!;

    protected override void OnUpdate()
    {
        if (layer.Takes(ZyrelInput.confirm)) Continue();
    }
}
