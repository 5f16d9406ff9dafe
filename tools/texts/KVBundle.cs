namespace Zyrel.Texts;

/// <summary>A translator's table: as it came back, and as it is written anew.</summary>
/// <remarks>"before" is what the game said when the table was written. So what was changed in the table is known from what was changed in the game.</remarks>
internal sealed class KVBundle
{
    private static readonly string[] columns = ["key", "context", "English", "text", "before"];
    private const string LeftOver = "Left over";
    private const string Earlier = "The English was: ";
    private readonly string path;
    private readonly string[] header = columns;
    private readonly List<string[]> old = [];
    private readonly List<string[]> rows = [];

    public KVBundle(string path)
    {
        this.path = path;
        if (!File.Exists(path)) return;
        // Some spreadsheets end rows with a carriage return alone.
        var text = File.ReadAllText(path).Replace("\r\n", "\n").Replace('\r', '\n');
        header = CsvReader.ParseCsvString(text.Split('\n', 2)[0])!.Header!;
        if (columns.Except(header).FirstOrDefault() is { } missing) throw new InvalidDataException($"{path}(1): there is no column \"{missing}\". Save the table with all its columns, and with commas between them");
        // Spreadsheets like to add empty rows, and two people may have put their tables together, headings and all.
        var found = CsvReader.ParseCsvString(text, path)!.GetRows().Where(row => row.Any(cell => cell != "") && Cell(row, "key") != "key");
        // Of rows that differ in their text alone, those count in which somebody has changed it.
        var meant = found.GroupBy(AllButText).SelectMany(same => same.Where(IsChanged).DistinctBy(row => Cell(row, "text")).DefaultIfEmpty(same.First()));
        // Spreadsheets also sort rows in their own way.
        var sorted = meant.OrderBy(row => Cell(row, "key").Length).ThenBy(row => Cell(row, "key")).ThenBy(row => Cell(row, "context") == LeftOver).ThenByDescending(IsChanged);
        // What is there twice, with other notes, comes after all others, or another line with the same words would get it.
        old.AddRange(sorted.GroupBy(row => Cell(row, "key")).SelectMany(same => same.Index()).OrderBy(each => each.Index).Select(each => each.Item));
    }

    /// <summary>What the game shall say from now on: the words of the table if they were changed there, and not in the game as well.</summary>
    /// <param name="said">What the game says now; nothing where a translation is missing.</param>
    /// <param name="isLine">Whether it has to be a single line.</param>
    /// <param name="talk">All lines of the talk that a line belongs to.</param>
    public string GetValue(string key, string context, string english, string said, bool isLine = false, HashSet<(string Key, string English)>? talk = null)
    {
        var row = Find(key, english, said, talk);
        var (text, before) = (Cell(row, "text"), Cell(row, "before"));
        if (isLine) text = string.Join(' ', text.ReplaceLineEndings("\n").Split('\n', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries));
        var isNew = !string.IsNullOrWhiteSpace(text) && text != said && (text != before || said == "");
        var isConflict = isNew && said != "" && said != before;
        var isPending = talk is not null && said == "";
        if (isConflict) context = $"The game says meanwhile: {said}";
        else if (isNew) said = text;
        rows.Add([key, context, english, isConflict ? text : said, isConflict || isPending ? before : said, .. Notes(row)]);
        // What the text was made from stays noted until it is changed, or the note taken away.
        var was = Cell(row, "English");
        if (!isNew && said == before && Cell(row, "context").Split(Earlier) is [_, var noted]) was = noted;
        if (said != "" && said != english && was != "" && was.Trim() != english.Trim())
        {
            rows[^1][1] = $"{context} {Earlier}{was}".TrimStart();
            Warn($"the English of {key} was \"{was}\" before");
        }
        if (isConflict) WarnOfConflict(key);
        return said;
    }

    public void WarnOfConflict(string key) => Warn($"{key} was changed here and in the game, so both stay as they are");

    /// <summary>The game says now what stands in the last rows. Until all lines of a talk are translated, it does not.</summary>
    public void Commit(int count) => rows[^count..].ForEach(row => row[4] = row[3]);

    /// <summary>All that the translator has seen of a talk.</summary>
    public HashSet<string> GetLines(string id) => [.. old.Where(row => Cell(row, "key").StartsWith($"{id}/")).SelectMany(row => row).SelectMany(cell => cell.Split('\n'))];

    public void Save()
    {
        var missing = rows.Count(row => row[2] != "" && row[3] == "");
        if (old.Count > 0) Log.Warning($"{path}({rows.Count + 2}): what stands from here on is left over, for its text has gone or stands above");
        rows.AddRange(old.Select(row => (string[])[Cell(row, "key"), LeftOver, Cell(row, "English"), Cell(row, "text"), Cell(row, "before"), .. Notes(row)]));
        WholeFile.Write(path, $"still to be translated: {missing}", path => CsvWriter.WriteToPath(path, new([.. columns, .. Notes(header)], rows)));
    }

    private void Warn(string fault) => Log.Warning($"{path}({rows.Count + 1}): {fault}");

    private string Cell(string[] row, string column) => CsvReader.GetColumn(row, Array.IndexOf(header, column)) ?? "";

    private bool IsChanged(string[] row) => Cell(row, "text") != Cell(row, "before");

    private string AllButText(string[] row) => string.Join('\n', row.Where((_, i) => i != Array.IndexOf(header, "text"))).TrimEnd('\n');

    /// <summary>What stands in columns that the translator has added.</summary>
    private IEnumerable<string> Notes(string[] row) => row.Where((_, i) => !columns.Any(column => Array.IndexOf(header, column) == i));

    /// <summary>The row of a text. Lines of a talk go by their number and may have moved, so their English has to be the same, or what the game says.</summary>
    private string[] Find(string key, string english, string said, HashSet<(string Key, string English)>? talk)
    {
        var place = old.FindIndex(row => Cell(row, "key") == key && (talk is null || said != "" && (Cell(row, "English") == english || Cell(row, "before") == said)));
        // Another line with the same words keeps its row, unless all have moved.
        if (place < 0 && talk is not null) place = old.FindIndex(row => Cell(row, "English") == english && Cell(row, "key").StartsWith(key[..(key.LastIndexOf('/') + 1)]) && (said == "" || !talk.Contains((Cell(row, "key"), english))));
        if (place < 0) return [];
        var row = old[place];
        old.RemoveAt(place);
        return row;
    }
}
