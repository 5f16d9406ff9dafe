namespace Zyrel;

/// <summary>All that is said in a scene: its talks and short texts, in every language.</summary>
/// <remarks>English lies beside the scene, in scenes/SCENE.talk.txt, the others in text/LOCALE/SCENE.talk.txt. What a language lacks is said in English.</remarks>
public sealed class ZyrelTranscriptBundle : Component
{
    private readonly Dictionary<string, TranscriptBundleFileData> files = [];

    /// <summary>A talk by its name, which may leave out the scene: "hook" is "stage-1-1.hook".</summary>
    public string? GetTranscriptScript(string id) => Find(id) ?? Find($"{Object.Scene?.Name}.{id}");
    public string? GetSceneText(string key) => GetOverrideBundle().GetSceneText(key) ?? Source.GetSceneText(key);

    /// <summary>All talks of the scene as the player will read them.</summary>
    public IEnumerable<string> Transcripts => Source.Transcripts.Keys.Select(id => GetTranscriptScript(id)!);

    /// <summary>The texts in the player's language.</summary>
    public TranscriptBundleFileData GetOverrideBundle() => Read($"text/{ZData.Common.localeKey}");

    /// <summary>Lets the next text be read from its file again.</summary>
    public void ForceUnloadAllOverrideBundles() => files.Clear();

    private string? Find(string id) => GetOverrideBundle().GetTranscript(id) ?? Source.GetTranscript(id);

    private TranscriptBundleFileData Source => Read("scenes");

    private TranscriptBundleFileData Read(string folder)
    {
        if (files.TryGetValue(folder, out var known)) return known;
        var file = ContentFolder.PathOf($"{folder}/{Object.Scene?.Name}.talk.txt");
        return files[folder] = File.Exists(file) ? ZyrelTranscriptHelper.ReadFromFile(file) : new();
    }
}
