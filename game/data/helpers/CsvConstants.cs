namespace Zyrel;

/// <summary>The letters that part a table into values.</summary>
public static class CsvConstants
{
    public const char separator = ',';
    public const char quote = '"';
    public const char cr = '\r';
    public const char lf = '\n';

    /// <summary>Stands for the end of the text.</summary>
    public const char eos = '\0';
}
