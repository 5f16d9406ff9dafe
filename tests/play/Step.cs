using System.Text.RegularExpressions;

namespace Zyrel.Play;

/// <summary>One line of a script: a verb and its words, quotes taken off.</summary>
public sealed partial record Step(int Line, string Text, string Verb, string[] Words)
{
    /// <summary>The steps of a script, without comments and empty lines. "include parts/road.txt" stands for those of another one.</summary>
    public static List<Step> ReadAll(string file) =>
        [.. File.ReadLines(file).Select((text, index) => Read(index + 1, text)).OfType<Step>().SelectMany(step =>
            step.Verb == "include" ? ReadAll(Path.Combine(Path.GetDirectoryName(file)!, step.Words[0])) : [step])];

    public static Step? Read(int line, string text)
    {
        var words = Pieces().Matches(text).Select(piece => piece.Value).TakeWhile(word => word[0] != '#').ToList();
        if (words.Count == 0) return null;
        return new(line, text.Trim(), words[0], [.. words.Skip(1).Select(word => word.Trim('"'))]);
    }

    /// <summary>The value of a word such as "size=1280x720".</summary>
    public string? Option(string name) =>
        Words.FirstOrDefault(word => word.StartsWith(name + "="))?[(name.Length + 1)..];

    /// <summary>The words from a place on.</summary>
    public string[] From(int place) => Words[place..];

    [GeneratedRegex("\"[^\"]*\"|\\S+")]
    private static partial Regex Pieces();
}
