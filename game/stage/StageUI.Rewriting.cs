namespace Zyrel;

public sealed partial class StageUI
{
    private RewriteUI? rewriteUIInstance;

    public Template? rewriteUITemplate;

    /// <summary>Where a conclusion has led the player who stands there.</summary>
    [Runtime] public HotspotRewriteTargetInfo? currentEffectAreaTarget { get; private set; }

    /// <summary>Says whether there is room in the past for something near by.</summary>
    public void SetEffectAreaIndicator(HotspotRewriteTargetInfo? target)
    {
        currentEffectAreaTarget = target;
        rewriteUIInstance?.SetEffectAreaIndicator(target is not null);
    }

    public void SetRewriteButtonAvailable(bool show, bool animate) => rewriteUIInstance?.SetUIVisible(show && IsRewriteModeAvailable, animate);

    private void InitRewriteUI()
    {
        rewriteUIInstance = rewriteUITemplate?.Make<RewriteUI>(Object);
        // Its button would lie on the news.
        rewriteUIInstance?.Object.SiblingIndex = popupContainer.Object.SiblingIndex;
        rewriteUIInstance?.Initialize();
        SetRewriteButtonAvailable(IsStageHUDShown, animate: false);
    }
}
