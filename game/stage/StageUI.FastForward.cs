namespace Zyrel;

public sealed partial class StageUI
{
    private SceneObject? fastForwardIndicatorInstance;

    public Template? fastForwardIndicatorTemplate;

    /// <summary>Shows that what comes can be hurried, as long as it can.</summary>
    public void RefreshFastForwardIndicator()
    {
        var ff = ZyrelTimeCenter.IsRuntimeFFAvailable();
        if (ff) fastForwardIndicatorInstance ??= fastForwardIndicatorTemplate?.Make(Object);
        fastForwardIndicatorInstance?.Active = ff;
    }

    public void ForceHideFastForwardIndicator() => fastForwardIndicatorInstance?.Active = false;
}
