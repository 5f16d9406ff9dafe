namespace Zyrel;

/// <summary>The map of a region. Places that the story has told of are written in by the player, one after the other.</summary>
public sealed partial class PageContentGeographyNotes : PageContent
{
    public Text regionNameText;
    public Text fuelText;
    public Text capacityText;

    /// <summary>One child for each region, named by its key.</summary>
    public SceneObject minimapRoot;
    public Image fullMapImage;

    /// <summary>What is there instead of a map that nobody can draw yet, and who could help.</summary>
    public SceneObject nothingKnown;
    public Text hintText;

    private readonly AssetReceipt addrs = new();
    private readonly List<int> geoNoteIDs = [];
    private readonly List<int> unlockableGeoNoteIDs = [];
    private readonly List<int> newUnlockableIDs = [];
    private readonly List<int> newUnlockedIDs = [];
    private CanvasGroup canvasGroup;

    [Runtime] public string regionKey { get; set; } = "";

    /// <summary>Something was written in that no file knows of yet.</summary>
    [Runtime] public bool HasUnsavedChanges { get; set; }

    private static GeographyNoteConfig Config => ZData.Config.geographyNoteConfig;
    private static GeographyNoteSaveData Save => ZData.Save.geographyNoteSave;

    public void SetGeoRegion(string key) => regionKey = key;

    public override void OnPrePageContentLoad()
    {
        canvasGroup = Object.GetOrAdd<CanvasGroup>();
        var region = Config.GetRegionByKey(regionKey);
        if (region is null) Log.Error($"GeographyRegionKey not found: {regionKey}");
        else if (region.EnumerateNoteIDs().Any(Save.IsGeoNoteRevealed)) geoNoteIDs.AddRange(region.EnumerateNoteIDs());
        else hintText.Words = region.EnumerateNoteIDs().Select(Config.GetGeographyNoteByID).FirstOrDefault()?.geographyHint ?? "";
        unlockableGeoNoteIDs.AddRange(geoNoteIDs.Where(Save.IsGeoNoteUnlockable));
        ShowRegion(geoNoteIDs.Count > 0 ? region : null);
        InitNavi();
        RefreshMapNotes();
        RefreshUnlockPicker();
    }

    public override void OnPostPageContentLoad() => WhenSettled(() =>
    {
        if (unlockableGeoNoteIDs.Count > 0) ZData.Config.uiGuideConfig.TryTriggerFirstGeoNoteGuideGroup();
    });

    /// <summary>A note about a place would not turn with the page.</summary>
    public override void OnPrePageContentUnload() => noteInfo?.Object.Active = false;

    /// <summary>What could not be saved at once is tried again.</summary>
    public override void OnPostPageContentUnload() => SaveChanges();

    protected override void OnDestroy() => addrs.ReleaseAll();

    private void SaveChanges()
    {
        if (!ZyrelGlobalVarAccess.Misc.enableAutoSaveOnBookPage || !HasUnsavedChanges) return;
        Log.Info("BookPage AutoSave GeoNote");
        HasUnsavedChanges = !ZyrelDataManager.Instance.SaveCurrentPlayerData();
    }

    private void ShowRegion(GeographyRegionInfo? region)
    {
        regionNameText.Words = region?.displayName ?? "$<UI-Unknown>";
        fuelText.Words = region?.fuel ?? "?";
        capacityText.Words = region?.capacity ?? "?";
        foreach (var map in minimapRoot.Children) map.Active = map.Name == region?.key;
        nothingKnown.Active = region is null;
        SetFullmapImage(null);
        if (region is not null) addrs.LoadSpriteInfo(region.fullMap, SetFullmapImage, asyncLoad: true);
    }

    /// <summary>Without a map there is nothing that a place could be marked on.</summary>
    private void SetFullmapImage(Sprite? map)
    {
        if (IsGone) return;
        fullMapImage.Sprite = map;
        fullMapImage.Object.Active = mapSlotRoot.Active = map is not null;
    }
}
