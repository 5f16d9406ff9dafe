namespace Zyrel;

/// <summary>Places worth a note, and the regions they lie in.</summary>
[Config("geography")]
public sealed class GeographyNoteConfig
{
    public GeographyNoteInfo[] geographyNotes = [];
    public GeographyRegionInfo[] regions = [];

    public GeographyNoteInfo? GetGeographyNoteByID(int id) => Array.Find(geographyNotes, note => note.geographyID == id);
    public GeographyRegionInfo? GetRegionByKey(string key) => Array.Find(regions, region => region.key == key);
}

public sealed class GeographyNoteInfo
{
    [Id] public int geographyID;
    public string geographyName = "";
    public string mapSlot = "";
    public string geographyDescription = "";

    /// <summary>Where one hears of it.</summary>
    public string geographyHint = "";
    public ZyrelSpriteInfo icon = new();
}

public sealed class GeographyRegionInfo
{
    [Id] public string key = "";
    public string displayName = "";
    public ZyrelSpriteRef fullMap = new();

    /// <summary>Figures shown as they stand, in every language.</summary>
    public string fuel = "";
    public string capacity = "";

    /// <summary>The notes of this region in their order: "12,13,20".</summary>
    public string noteIds = "";

    /// <summary>What is no number is left out.</summary>
    public IEnumerable<int> EnumerateNoteIDs()
    {
        if (string.IsNullOrEmpty(noteIds)) yield break;
        foreach (var part in noteIds.Split(','))
            if (int.TryParse(part, out var id)) yield return id;
            else Log.Error($"GeographyRegion {key}: \"{part}\" is no number of a note");
    }
}
