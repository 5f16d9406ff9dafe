namespace Zyrel;

/// <summary>A table of texts: a header, and rows that may be longer or shorter.</summary>
public sealed class CsvData
{
    private readonly List<string[]> rows = [];

    public CsvData() { }

    public CsvData(string[] header, IEnumerable<string[]> rows)
    {
        Header = header;
        foreach (var row in rows) AppendRow(row);
    }

    public string[]? Header { get; internal set; }
    public int RowCount => rows.Count;

    public IReadOnlyList<string[]> GetRows() => rows;
    public string[] GetRow(int index) => rows[index];

    public void AppendRow(string[]? values)
    {
        if (values is not null) rows.Add(values);
    }
}
