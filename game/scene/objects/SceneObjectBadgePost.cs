namespace Zyrel;

/// <summary>Gives something a badge while it is in view: always, or once the player has heard of the place.</summary>
public sealed class SceneObjectBadgePost : Component
{
    public enum DisplayType { Always, GeoNote }

    public DisplayType displayType;

    /// <summary>The note of the place.</summary>
    public int refParamId;
    public Template badgeTemplate;
    public AttachPoint? attachPoint;
    public RendererVisibilityProbe probe;

    private SceneObjectBadge? badge;

    /// <summary>What is new appears when it is told, and not before.</summary>
    private bool revealedOnStart;

    protected override void OnCreate()
    {
        probe.OnVisibilityChanged += OnVisible;
        if (displayType != DisplayType.GeoNote) return;
        ZyrelEventManager.Instance.OnGeographyNoteReveal += OnGeoNoteReveal;
        revealedOnStart = refParamId != 0 && ZData.Save.geographyNoteSave.IsGeoNoteRevealed(refParamId);
    }

    protected override void OnLateUpdate()
    {
        if (probe.IsVisible) badge.Alive()?.RefreshPosition();
    }

    protected override void OnDestroy()
    {
        probe.OnVisibilityChanged -= OnVisible;
        ZyrelEventManager.Instance.OnGeographyNoteReveal -= OnGeoNoteReveal;
        badge.Alive()?.Object.Destroy();
    }

    private void OnVisible(bool isVisible)
    {
        if (isVisible && (revealedOnStart || displayType == DisplayType.Always)) InstantiateBadge();
        badge.Alive()?.Object.Active = isVisible;
    }

    private void OnGeoNoteReveal(int id, bool isNew)
    {
        if (!isNew || id != refParamId) return;
        InstantiateBadge();
        badge.Alive()?.Object.Active = true;
        badge.Alive()?.AnimatePopup();
    }

    private void InstantiateBadge()
    {
        if (badge.Alive() is not null || ZyrelGlobalVarAccess.Misc.enableTweaksForCnPressReview) return;
        badge = FrameworkEventHandler.Instance?.DialogueUI?.InstantiateSceneObjectBadge(badgeTemplate);
        badge?.SetAttachPoint(attachPoint);
    }
}
