namespace Zyrel;

/// <summary>Reads tables with commas between the values; a value in quotes may hold commas, quotes and line breaks.</summary>
public static class CsvReader
{
    public static CsvData? ReadFromPath(string? path) => string.IsNullOrEmpty(path) ? null : ParseCsvString(File.ReadAllText(path), ContentFolder.NameOf(path));

    public static string? GetColumn(string[]? row, int index) => row is not null && index >= 0 && index < row.Length ? row[index] : null;

    /// <summary>The value of that name, in capitals or not; the first one when there is none.</summary>
    public static T ParseEnum<T>(string text) where T : struct, Enum => Enum.TryParse<T>(text, ignoreCase: true, out var value) ? value : default;

    public static CsvData? ParseCsvString(string? text, string file = "")
    {
        if (text is null) return null;
        var data = new CsvData();
        var row = new List<string>();
        var reader = new CsvValueReader(file);
        foreach (var letter in text) Input(letter);
        Input(CsvConstants.eos);
        return data;

        void Input(char letter)
        {
            reader.InputChar(letter);
            if (reader.state is not (CsvValueReader.State.ValueEnd or CsvValueReader.State.RowEnd)) return;
            var isRowComplete = reader.state == CsvValueReader.State.RowEnd;
            row.Add(reader.TakeValue());
            if (isRowComplete) EndRow();
        }

        void EndRow()
        {
            if (data.Header is null) data.Header = [.. row];
            else if (row is not [""]) data.AppendRow([.. row]);
            row.Clear();
        }
    }
}
