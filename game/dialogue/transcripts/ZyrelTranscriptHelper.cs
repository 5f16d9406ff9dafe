using System.Text;

namespace Zyrel;

/// <summary>Reads files of talks. Lines that begin with "=== " divide them; all else is what is said.</summary>
public static class ZyrelTranscriptHelper
{
    public const string MetaLinePrefix = "=== ";
    public const string RecordIDLinePrefix = "=== ZYREL_TRANSCRIPT_RECORD::";
    public const string RecordEndLinePrefix = "=== END";
    public const string SceneTextLinePrefix = "=== SCENE_TEXT::";

    public static TranscriptBundleFileData ReadFromFile(string path) => ReadFromText(File.ReadAllText(path));

    /// <summary>A mistake ends the reading; what stands before it counts.</summary>
    public static TranscriptBundleFileData ReadFromText(string text)
    {
        var data = new TranscriptBundleFileData();
        var body = new StringBuilder();
        string? id = null;
        using var lines = new StringReader(text);
        while (lines.ReadLine() is { } line)
        {
            if (!line.StartsWith(MetaLinePrefix, StringComparison.Ordinal)) body.Append(line).Append('\n');
            else if (line.StartsWith(RecordIDLinePrefix, StringComparison.Ordinal))
            {
                if (id is not null) return Stop("unexpected record header");
                id = line[RecordIDLinePrefix.Length..];
                body.Clear();
            }
            else if (line.StartsWith(RecordEndLinePrefix, StringComparison.Ordinal))
            {
                if (id is null) return Stop("unexpected record end");
                if (data.GetTranscript(id) is not null) Log.Error($"id conflict: {id}");
                data.AddTranscript(id, body.ToString(0, Math.Max(body.Length - 1, 0)));
                id = null;
            }
            else if (line.StartsWith(SceneTextLinePrefix, StringComparison.Ordinal))
                data.AddSceneText(line[SceneTextLinePrefix.Length..], lines.ReadLine()?.Trim() ?? "");
        }
        return data;

        TranscriptBundleFileData Stop(string reason)
        {
            Log.Error(reason);
            return data;
        }
    }
}
