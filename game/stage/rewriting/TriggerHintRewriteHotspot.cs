namespace Zyrel;

/// <summary>A volume in which the player is told that there is room for something near by, if a mind map has led here.</summary>
public sealed class TriggerHintRewriteHotspot : Component
{
    private bool inTrigger;

    public HotspotRewriteTarget[] hintTargets = [];

    public void RefreshEffectAreaIndicator(bool enter)
    {
        if (StageUI.Current is not { } hud) return;
        hud.SetEffectAreaIndicator(enter ? hintTargets.Select(static target => target.Alive()?.GetHintedTarget()).FirstOrDefault(static hinted => hinted is not null) : null);
    }

    protected override void OnCreate() =>
        WhileEnabled(() => ZyrelEventManager.Instance.OnMindmapQED += OnMindmapQed, () => ZyrelEventManager.Instance.OnMindmapQED -= OnMindmapQed);

    protected override void OnDisable()
    {
        if (inTrigger) RefreshEffectAreaIndicator(false);
    }

    protected override void OnTriggerEnter(Collider other) => React(other, enters: true);
    protected override void OnTriggerExit(Collider other) => React(other, enters: false);

    private void React(Collider other, bool enters)
    {
        if (!CheckColliderFilter(other)) return;
        inTrigger = enters;
        RefreshEffectAreaIndicator(enters);
    }

    private static bool CheckColliderFilter(Collider other) => StateHandler.InGameplay && other.Object == Player.Current?.Object;

    /// <summary>What was just concluded may be meant for where the player stands.</summary>
    private void OnMindmapQed(int mapId, bool isNew)
    {
        if (!inTrigger) return;
        Log.Info("MindmapQED: Refresh RewriteHint Area", this);
        RefreshEffectAreaIndicator(true);
    }
}
