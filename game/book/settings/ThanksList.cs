namespace Zyrel;

/// <summary>Everybody who is thanked, a line each, from content/thanks/LOCALE.csv.</summary>
public static class ThanksList
{
    public static IEnumerable<string> Read() => Parse(File.ReadAllText(ContentFolder.PathOf($"thanks/{L10N.currentProfile!.localeKey}.csv")));

    /// <summary>The first row is a heading for whoever writes the list; of the others only the first value counts.</summary>
    public static IEnumerable<string> Parse(string table) => CsvReader.ParseCsvString(table)!.GetRows().Select(static row => row[0]).Where(static name => name != "");
}
