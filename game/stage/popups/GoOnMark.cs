namespace Zyrel;

/// <summary>Blinks on a sheet while a press would go on, as the mark at the end of what people say does.</summary>
public sealed class GoOnMark : Component
{
    private const float BlinkTime = 0.5f;

    private float waited;

    public CanvasGroup sheet;
    public Image mark;

    protected override void OnUpdate()
    {
        waited = sheet.Interactable ? waited + Clock.RealDelta : 0;
        mark.Enabled = waited % (2 * BlinkTime) > BlinkTime;
    }

    /// <summary>It would be there for a moment before anybody has looked.</summary>
    protected override void OnEnable() => mark.Enabled = false;

    /// <summary>The mark may lie elsewhere, and stay.</summary>
    protected override void OnDisable() => (waited, mark.Enabled) = (0, false);
}
