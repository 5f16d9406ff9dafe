namespace Zyrel;

/// <summary>Everybody who is thanked, a line each, from content/thanks/LOCALE.csv.</summary>
public static class ThanksList
{
    /// <summary>Where a language has no list yet, the English one is read.</summary>
    public static IEnumerable<string> Read()
    {
        var own = ContentFolder.PathOf($"thanks/{L10N.currentProfile!.localeKey}.csv");
        return Parse(File.ReadAllText(File.Exists(own) ? own : ContentFolder.PathOf("thanks/en-us.csv")));
    }

    /// <summary>The first row is a heading for whoever writes the list; of the others only the first value counts.</summary>
    public static IEnumerable<string> Parse(string table) => CsvReader.ParseCsvString(table)!.GetRows().Select(static row => row[0]).Where(static name => name != "");
}
