using System.Text;

namespace Zyrel;

/// <summary>Reads tables with commas between the values; a value in quotes may hold commas, quotes and line breaks.</summary>
public static class CsvReader
{
    private enum State { Start, Plain, Quoted, Closed }

    public static CsvData? ReadFromPath(string path) => path == "" ? null : ParseCsvString(File.ReadAllText(path));

    public static string? GetColumn(string[]? row, int index) => row is not null && index >= 0 && index < row.Length ? row[index] : null;

    public static CsvData? ParseCsvString(string? text)
    {
        if (text is null) return null;
        var data = new CsvData();
        var row = new List<string>();
        var value = new StringBuilder();
        var state = State.Start;
        foreach (var letter in text)
        {
            if (letter == '\r') continue;
            if (state == State.Quoted && letter != '"') value.Append(letter);
            else if (letter == ',') EndValue();
            else if (letter == '\n') EndRow();
            else if (letter == '"') Quote();
            else
            {
                value.Append(letter);
                if (state == State.Start) state = State.Plain;
            }
        }
        if (state == State.Quoted) Log.Error($"Csv: a quote is never closed: {value}");
        EndRow();
        return data;

        void Quote()
        {
            if (state == State.Plain) Log.Error("InputChar Quote on State.ValueInput");
            // A second quote within a value stands for one.
            if (state == State.Closed) value.Append('"');
            if (state != State.Plain) state = state == State.Quoted ? State.Closed : State.Quoted;
        }

        void EndValue()
        {
            row.Add(value.ToString());
            value.Clear();
            state = State.Start;
        }

        void EndRow()
        {
            EndValue();
            if (data.Header is null) data.Header = [.. row];
            else if (row is not [""]) data.AppendRow([.. row]);
            row.Clear();
        }
    }
}
