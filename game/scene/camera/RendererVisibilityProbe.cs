namespace Zyrel;

/// <summary>Tells when the picture beside it comes into view, and when it leaves.</summary>
public sealed class RendererVisibilityProbe : Component
{
    private bool isVisible;
    private WorldGraphic? picture;

    public event Action<bool>? OnVisibilityChanged;

    public bool IsVisible => isVisible;

    public void Notify() => OnVisibilityChanged?.Invoke(isVisible);

    protected override void OnUpdate()
    {
        picture ??= Get<WorldGraphic>();
        Set(picture is not null && CameraCache.main?.Shows(picture) == true);
    }

    protected override void OnDisable() => Set(false);

    private void Set(bool isSeen)
    {
        if (isVisible == isSeen) return;
        isVisible = isSeen;
        Notify();
    }
}
