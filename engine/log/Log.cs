namespace Zyrel.Engine;

public enum LogLevel { Info, Warning, Error }

/// <summary>One message; the subject is the object or component it is about.</summary>
public readonly record struct LogLine(LogLevel Level, string Text, object? Subject);

/// <summary>What the game has to say to those who make it.</summary>
public static class Log
{
    /// <summary>Raised for every line, on the thread that wrote it.</summary>
    public static event Action<LogLine>? Written;

    public static void Info(string text, object? subject = null) => Write(new(LogLevel.Info, text, subject));
    public static void Warning(string text, object? subject = null) => Write(new(LogLevel.Warning, text, subject));
    public static void Error(string text, object? subject = null) => Write(new(LogLevel.Error, text, subject));

    /// <summary>A fault in something written by hand, with its place as editors know it. Text that came from no file has none.</summary>
    public static void ErrorIn(string file, long line, string fault) => Error(file == "" ? fault : $"{file}({line}): {fault}");

    private static void Write(LogLine line) => Written?.Invoke(line);
}
