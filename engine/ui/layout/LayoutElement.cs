namespace Zyrel.Engine;

/// <summary>Tells the layout group above how to treat this child.</summary>
[Look]
public sealed class LayoutElement : Component
{
    private float? width;
    private float? height;
    private bool isIgnored;

    /// <summary>A size that the group keeps to; without one the child keeps its own, or shares the room if the group fills.</summary>
    public float? Width { get => width; set => Set(ref width, value); }
    public float? Height { get => height; set => Set(ref height, value); }

    /// <summary>Stays where it is, and the group goes on as if it were not there.</summary>
    public bool IsIgnored { get => isIgnored; set => Set(ref isIgnored, value); }

    protected override void OnEnable() => TellGroup();
    protected override void OnDisable() => TellGroup();

    private void Set<T>(ref T field, T value)
    {
        field = value;
        if (IsActive) TellGroup();
    }

    private void TellGroup() => Object.Parent?.Get<LayoutGroup>()?.MarkLayoutStale();
}
