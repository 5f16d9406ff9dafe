namespace Zyrel.Texts;

/// <summary>All tables of a language, to be read and written.</summary>
internal sealed class LocalizationTables
{
    private readonly string folder;
    private readonly List<string> changes = [];

    public LocalizationTables(LocalizationProfile language)
    {
        folder = ContentFolder.PathOf($"text/{language.localeKey}");
        if (!Directory.Exists(folder)) return;
        // Where two texts have one key, players read the last one.
        foreach (var file in Directory.GetFiles(folder, "*.csv").Order().OrderBy(file => Path.GetFileNameWithoutExtension(file) == language.refFile))
        {
            var table = CsvReader.ReadFromPath(file)!;
            if (table.Header is not ["key", "text"]) throw new InvalidDataException($"{ContentFolder.NameOf(file)}(1): the tables of the game begin with \"key,text\", and have no other columns");
            foreach (var row in table.GetRows())
                // A comma without quotation marks is still meant to be read.
                Records.Add(new(Path.GetFileNameWithoutExtension(file), row[0], string.Join(',', row.Skip(1))));
        }
    }

    public List<LocalizationRecord> Records { get; } = [];

    public string? GetRecord(string key) => Records.FindLast(record => record.Key == key)?.Value;

    /// <summary>A new text comes behind the one whose key begins most alike.</summary>
    /// <param name="table">Where a new text belongs; null if only others like it tell that.</param>
    public void SetRecord(string key, string value, string? table)
    {
        var place = Records.FindLastIndex(record => record.Key == key);
        if (place >= 0 && Records[place].Value == value) return;
        if (place >= 0) Records[place] = Records[place] with { Value = value };
        else
        {
            place = 1 + Enumerable.Range(0, Records.Count).Where(i => table is null || Records[i].Table == table).OrderBy(i => Records[i].Key.AsSpan().CommonPrefixLength(key)).LastOrDefault(-1);
            Records.Insert(place, new(table ?? Records[place - 1].Table, key, value));
        }
        changes.Add(Records[place].Table);
    }

    public void Save()
    {
        foreach (var (table, count) in changes.CountBy(table => table))
        {
            var rows = Records.Where(record => record.Table == table).Select(record => new[] { record.Key, record.Value });
            WholeFile.Write(Path.Combine(folder, $"{table}.csv"), $"new texts: {count}", path => File.WriteAllText(path, CsvWriter.SerializeCsvData(new(["key", "text"], rows))!.Replace(Environment.NewLine, "\n")));
        }
    }
}

internal sealed record LocalizationRecord(string Table, string Key, string Value);
