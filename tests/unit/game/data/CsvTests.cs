namespace Zyrel.Tests;

public class CsvTests
{
    /// <summary>Values are parted by '|' and rows by '/' in what is expected.</summary>
    [Theory]
    [InlineData("a,b\r\nc,d\r\n", "a|b/c|d", 0)]
    [InlineData("a,b\n\n,\nc", "a|b/|/c", 0)]
    [InlineData("x,\"he said \"\"hi\"\"\"\n", "x|he said \"hi\"", 0)]
    [InlineData("\"line1\r\nline2\",z", "line1\nline2|z", 0)]
    [InlineData("ab\"c", "abc", 1)]
    [InlineData("\"ab\"cd,e", "abcd|e", 0)]
    [InlineData("\nk,v", "/k|v", 0)]
    [InlineData("k,v\na,\"open\nb,c", "k|v/a|open\nb,c", 1)]
    public void TablesAreReadAndNothingGetsLost(string text, string expected, int errors)
    {
        using var game = new TestGame();
        var table = CsvReader.ParseCsvString(text)!;
        Assert.Equal(expected, string.Join('/', table.GetRows().Prepend(table.Header!).Select(row => string.Join('|', row))));
        Assert.Equal(errors, game.Errors.Count());
    }

    [Fact]
    public void WhatIsWrittenIsReadBack()
    {
        string[][] rows = [["plain", "a,b"], ["he said \"hi\"", "two\nlines", ""], ["end"]];
        var read = CsvReader.ParseCsvString(CsvWriter.SerializeCsvData(new(["key", "text"], rows)))!;
        Assert.Equal(["key", "text"], read.Header!);
        Assert.Equal(rows, read.GetRows());
    }
}
