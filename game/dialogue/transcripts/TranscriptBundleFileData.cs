namespace Zyrel;

/// <summary>The talks and short texts of one file.</summary>
public sealed class TranscriptBundleFileData
{
    private readonly Dictionary<string, string> records = [];
    private readonly Dictionary<string, string> texts = [];

    public IReadOnlyDictionary<string, string> Transcripts => records;
    public IReadOnlyDictionary<string, string> SceneTexts => texts;

    public void AddTranscript(string id, string text) => records[id] = text;
    public void AddSceneText(string key, string text) => texts[key] = text;
    public string? GetTranscript(string id) => records.GetValueOrDefault(id);
    public string? GetSceneText(string key) => texts.GetValueOrDefault(key);
}
