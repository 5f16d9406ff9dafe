using System.Text;

namespace Zyrel;

/// <summary>Reads files of talks. Lines that begin with "=== " divide them; all else is what is said.</summary>
public static class ZyrelTranscriptHelper
{
    public const string MetaLinePrefix = "=== ";
    public const string RecordIDLinePrefix = "=== ZYREL_TRANSCRIPT_RECORD::";
    public const string RecordEndLinePrefix = "=== END";
    public const string SceneTextLinePrefix = "=== SCENE_TEXT::";

    public static TranscriptBundleFileData ReadFromFile(string path) => ReadFromText(File.ReadAllText(path), ContentFolder.NameOf(path));

    /// <summary>A mistake ends the reading; what stands before it counts.</summary>
    public static TranscriptBundleFileData ReadFromText(string text, string file = "")
    {
        var data = new TranscriptBundleFileData();
        var body = new StringBuilder();
        string? id = null;
        using var lines = new StringReader(text);
        var number = 0;
        while (lines.ReadLine() is { } line)
        {
            number++;
            if (line.Contains('\uFFFD')) Complain("a letter is not written in UTF-8");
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
                if (data.GetTranscript(id) is not null) Complain($"id conflict: {id}");
                data.AddTranscript(id, body.ToString(0, Math.Max(body.Length - 1, 0)));
                id = null;
            }
            else if (line.StartsWith(SceneTextLinePrefix, StringComparison.Ordinal))
            {
                data.AddSceneText(line[SceneTextLinePrefix.Length..], lines.ReadLine()?.Trim() ?? "");
                number++;
            }
        }
        if (id is not null) Complain($"the talk {id} has no end");
        else if (file != "" && number == 0) Complain("nothing is written here");
        return data;

        TranscriptBundleFileData Stop(string reason)
        {
            Complain(reason);
            return data;
        }

        void Complain(string fault) => Log.ErrorIn(file, number, fault);
    }
}
