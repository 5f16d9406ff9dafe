using System.IO.Enumeration;

namespace Zyrel.Play;

/// <summary>What the game wrote into its log. An error that no script asked for ends the script.</summary>
internal sealed class Protocol
{
    private readonly List<LogLine> lines = [];
    private int checkedErrors;

    /// <remarks>Without its subject, which would keep a whole scene alive.</remarks>
    public Protocol() => Log.Written += line =>
    {
        lock (lines) lines.Add(line with { Subject = null });
    };

    /// <summary>Whether a line like this stands there; a "*" means anything. An error found like this was expected.</summary>
    public bool Has(string pattern)
    {
        lock (lines)
        {
            var found = false;
            for (var i = 0; i < lines.Count; i++)
            {
                if (!FileSystemName.MatchesSimpleExpression($"*{pattern}*", lines[i].Text)) continue;
                found = true;
                if (lines[i].Level == LogLevel.Error) lines[i] = lines[i] with { Level = LogLevel.Info };
            }
            return found;
        }
    }

    /// <summary>How often exactly this was written.</summary>
    public int Count(string text)
    {
        lock (lines) return lines.Count(line => line.Text == text);
    }

    /// <summary>The next error that nobody expected.</summary>
    public string? TakeError()
    {
        lock (lines)
        {
            while (checkedErrors < lines.Count)
                if (lines[checkedErrors++] is { Level: LogLevel.Error } line) return $"the log says: {line.Text}";
            return null;
        }
    }
}
