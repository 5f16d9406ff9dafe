using System.Text;

namespace Zyrel;

/// <summary>Writes tables as <see cref="CsvReader"/> reads them.</summary>
public static class CsvWriter
{
    public static string? SerializeCsvData(CsvData? data) =>
        data is null ? null : string.Concat(data.GetRows().Prepend(data.Header ?? []).Select(SerializeRow));

    public static string? SerializeCsvValue(string? value) =>
        value is null || !value.AsSpan().ContainsAny(CsvConstants.quote, CsvConstants.separator, CsvConstants.lf) ? value : $"\"{value.Replace("\"", "\"\"")}\"";

    public static void WriteToPath(string? path, CsvData? data)
    {
        if (data is null || string.IsNullOrEmpty(path)) Log.Error("Empty path.");
        else File.WriteAllText(path, SerializeCsvData(data), new UTF8Encoding(encoderShouldEmitUTF8Identifier: true));
    }

    private static string SerializeRow(string[] row) => string.Join(CsvConstants.separator, row.Select(SerializeCsvValue)) + Environment.NewLine;
}
