using System.Globalization;

namespace Zyrel;

/// <summary>How to start the game.</summary>
public sealed record Options
{
    public const string Help = """
        zyrel [--size 1280x720] [--scene NAME] [--data FOLDER] [--seed NUMBER] [--log LEVEL] [--console]

          --size    the window's width and height, as last time if not given
          --scene   the scene to begin with, such as stage-1-1
          --data    the folder with saves and settings
          --seed    makes everything that is left to chance come out the same
          --log     what is written here: error, warning if not given, or info
          --console lets the key "/" open the developers' console
        """;

    public (int Width, int Height)? Size { get; init; }
    public string? Scene { get; init; }
    public string? Data { get; init; }
    public int? Seed { get; init; }

    public LogLevel Log { get; init; } = LogLevel.Warning;

    /// <summary>Lets developers look into the story's data and change them.</summary>
    public bool HasConsole { get; init; }

    /// <summary>Draws where nobody sees it, for machines without a screen.</summary>
    public bool IsHidden { get; init; }

    /// <summary>Reads what was written after the program's name; the message of an error is for whoever wrote it.</summary>
    public static Options Read(string[] words)
    {
        var options = new Options();
        var (rest, word) = (new Queue<string>(words), "");
        while (rest.TryDequeue(out word))
        {
            options = word switch
            {
                "--console" => options with { HasConsole = true },
                "--size" => options with { Size = ReadSize(Value()) },
                "--scene" => options with { Scene = Value() },
                "--data" => options with { Data = Path.GetFullPath(Value()) },
                "--seed" => options with { Seed = ReadNumber(Value()) },
                "--log" => options with { Log = ReadLevel(Value()) },
                _ => throw new FormatException($"There is no option {word}."),
            };
        }
        return options;

        string Value() => rest.TryDequeue(out var value) ? value : throw new FormatException($"{word} needs a value.");
    }

    private static (int, int) ReadSize(string text) => text.Split('x') is [var width, var height]
        ? (ReadNumber(width), ReadNumber(height))
        : throw new FormatException($"A size looks like 1280x720, not \"{text}\".");

    private static LogLevel ReadLevel(string text) => Enum.TryParse<LogLevel>(text, ignoreCase: true, out var level)
        ? level
        : throw new FormatException($"The log knows error, warning and info, not \"{text}\".");

    private static int ReadNumber(string text) => int.TryParse(text, CultureInfo.InvariantCulture, out var number)
        ? number
        : throw new FormatException($"\"{text}\" is no whole number.");
}
