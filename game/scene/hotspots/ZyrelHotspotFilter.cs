namespace Zyrel;

/// <summary>Lets talks decide which hotspots the player may use for a while, by the groups that the author made.</summary>
public sealed class ZyrelHotspotFilter : Component
{
    public enum FilterMode { Allowlist, Denylist }

    /// <summary>Allows nothing at all.</summary>
    private const string NothingAllowed = "+";

    private const char KeySeparator = '/';

    private readonly HashSet<Hotspot> filteredGroup = [];
    private string activeFilter = "";
    private FilterMode filterMode = FilterMode.Denylist;

    public HotspotGroup[] groups = [];

    public bool HasFilterKey => activeFilter != "";

    public bool ValidateHotspot(Hotspot hotspot) => filteredGroup.Contains(hotspot) == (filterMode == FilterMode.Allowlist);

    /// <summary>Allows only the hotspots of some groups, or all but these.</summary>
    public void SetFilter(string key, FilterMode mode)
    {
        if (mode == FilterMode.Allowlist && key == NothingAllowed)
        {
            Log.Info("HotspotFilter: Set Empty Allowlist, blocking all hotspots.");
            key = "";
        }
        else if (mode == FilterMode.Allowlist && key == "")
        {
            Log.Warning("HotspotFilter: Empty filter key will reset FilterMode to Denylist. If Empty Allowlist is intended, use [hotfilter:+] instead.");
            mode = FilterMode.Denylist;
        }
        Log.Info($"HotspotFilter set {mode} group: {key}");
        (activeFilter, filterMode) = (key, mode);
        filteredGroup.Clear();
        foreach (var piece in SplitKeys(key))
            if (GetGroup(piece) is { } group) filteredGroup.UnionWith(group.hotspots);
    }

    /// <summary>Allows some groups as well, or no longer.</summary>
    public void ModifyFilterKeys(string modifier, bool allowTheseKeys)
    {
        if (modifier == "") return;
        var (old, current, changes) = (activeFilter, SplitKeys(activeFilter), SplitKeys(modifier));
        var isAdding = allowTheseKeys == (filterMode == FilterMode.Allowlist);
        var result = string.Join(KeySeparator, isAdding ? [.. current, .. changes.Where(key => !current.Contains(key))] : current.Except(changes));
        if (result == "" && filterMode == FilterMode.Allowlist) result = NothingAllowed;
        Log.Info($"HotspotFilterModified: ({old})>>MOD({modifier}) = {result}");
        SetFilter(result, filterMode);
    }

    /// <summary>Whether there are groups for all of these keys.</summary>
    public bool CheckValid(string keys) => SplitKeys(keys) is { Length: > 0 } pieces && pieces.All(piece => GetGroup(piece) is not null);

    public HotspotGroup? GetGroup(string key)
    {
        if (key == "" || groups.Length == 0) return null;
        var group = Array.Find(groups, group => group.key == key);
        if (group is null) Log.Error($"HotspotFilterGroup not found: {key}");
        return group;
    }

    private static string[] SplitKeys(string keys) => keys == "" ? [] : keys.Split(KeySeparator);

    public sealed class HotspotGroup
    {
        [Id] public string key = "";
        public Hotspot[] hotspots = [];
    }
}
