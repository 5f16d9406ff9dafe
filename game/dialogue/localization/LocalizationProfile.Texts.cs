namespace Zyrel;

public sealed partial class LocalizationProfile
{
    private Dictionary<string, string>? texts;

    /// <summary>The text of a key; the key itself where nobody has written one.</summary>
    public string GetString(string key) => FindString(key) ?? key;
    public string? FindString(string key) => (texts ??= ReadTexts()).GetValueOrDefault(key);

    /// <summary>Lets the next text be read from its table again.</summary>
    public void ForceUnload() => texts = null;

    /// <summary>All tables in content/text/LOCALE; the override table comes last and wins.</summary>
    private Dictionary<string, string> ReadTexts()
    {
        var found = new Dictionary<string, string>();
        var folder = ContentFolder.PathOf($"text/{localeKey}");
        if (!Directory.Exists(folder)) return found;
        foreach (var file in Directory.GetFiles(folder, "*.csv").OrderBy(file => Path.GetFileNameWithoutExtension(file) == refFile))
            foreach (var row in CsvReader.ReadFromPath(file)!.GetRows())
                if (row.Length > 1) found[row[0]] = row[1];
        return found;
    }
}
