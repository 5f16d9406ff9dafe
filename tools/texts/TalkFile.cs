namespace Zyrel.Texts;

/// <summary>The talks and short texts of a scene in one language, to be read and written.</summary>
internal sealed class TalkFile
{
    private readonly string path;
    private readonly List<string> lines;
    private int changes;

    public TalkFile(string folder, string scene)
    {
        path = ContentFolder.PathOf($"{folder}/{scene}.talk.txt");
        var text = File.Exists(path) ? File.ReadAllText(path).Replace("\r\n", "\n").TrimEnd('\n') : $"=== ZYREL_TRANSCRIPT_BUNDLE::{scene}";
        lines = [.. text.Split('\n'), ""];
        Data = ZyrelTranscriptHelper.ReadFromText(text, ContentFolder.NameOf(path));
    }

    /// <summary>What the file says, with all that was set since.</summary>
    public TranscriptBundleFileData Data { get; }

    public void SetTranscript(string id, string transcript)
    {
        if (Data.GetTranscript(id) == transcript) return;
        Data.AddTranscript(id, transcript);
        Put(ZyrelTranscriptHelper.RecordIDLinePrefix + id, [.. transcript.Split('\n'), "=== END ==="], end: ZyrelTranscriptHelper.RecordEndLinePrefix, next: "=== SCENE_TEXT");
    }

    public void SetSceneText(string key, string text)
    {
        if (Data.GetSceneText(key) == text) return;
        Data.AddSceneText(key, text);
        Put(ZyrelTranscriptHelper.SceneTextLinePrefix + key, [text], end: "", next: "=== SCENE_TEXT_END");
    }

    public void Save()
    {
        if (changes > 0) WholeFile.Write(path, $"new talks and texts: {changes}", path => File.WriteAllText(path, string.Join('\n', lines)));
    }

    /// <summary>Exchanges what stands below a head, down to its end. What is new stands before what comes next in such a file.</summary>
    private void Put(string head, string[] body, string end, string next)
    {
        var place = lines.LastIndexOf(head);
        if (place >= 0) lines.RemoveRange(place, lines.FindIndex(place + 1, line => line.StartsWith(end)) + 1 - place);
        else if ((place = lines.FindIndex(line => line.StartsWith(next))) < 0) place = lines.Count - 1;
        lines.InsertRange(place, [head, .. body]);
        changes++;
    }
}
