namespace Zyrel;

public sealed partial class StageUI
{
    private SceneObject? fastForwardIndicatorInstance;

    public Template? fastForwardIndicatorTemplate;

    /// <summary>Shows that what comes can be hurried, as long as it can.</summary>
    public void RefreshFastForwardIndicator()
    {
        var ff = ZyrelTimeCenter.IsRuntimeFFAvailable();
        if (ff) fastForwardIndicatorInstance ??= MakeIndicator();
        ShowIndicator(ff);
    }

    public void ForceHideFastForwardIndicator() => ShowIndicator(false);

    private void ShowIndicator(bool show) => fastForwardIndicatorInstance?.Get<Animator>()!.SetBool("shown", show);

    /// <summary>Behind all notices, which come at the same edge.</summary>
    private SceneObject? MakeIndicator()
    {
        var indicator = fastForwardIndicatorTemplate?.Make(Object);
        indicator?.SiblingIndex = popupContainer.Object.SiblingIndex;
        return indicator;
    }
}
