namespace Zyrel;

public static partial class L10N
{
    private const string L10NTagStart = "$<";
    private const string DynamicTagStart = "@<";
    private const char TagEnd = '>';

    private static readonly Dictionary<string, string> DynamicStrings = [];
    private static readonly HashSet<string> expanding = [];
    private static ZyrelTranscriptBundle? transcriptBundle;

    /// <summary>What is said in the open scene.</summary>
    public static ZyrelTranscriptBundle? currentTranscriptBundle =>
        transcriptBundle.Alive() ?? (transcriptBundle = Scenes.Find<ZyrelTranscriptBundle>());

    /// <summary>What the player reads for a text.</summary>
    /// <param name="inScene">What nobody wrote shows as nothing instead of its key.</param>
    public static string Localize(string text, bool inScene) =>
        ReplaceDynamicStrings(GetL10NKey(text) is { } key ? FromKey(key, inScene) ?? "" : text);

    /// <summary>The key that a text stands for; null when it is a text like any other.</summary>
    public static string? GetL10NKey(string text)
    {
        if (!text.StartsWith(L10NTagStart, StringComparison.Ordinal)) return null;
        var end = text.IndexOf(TagEnd);
        if (end < 0) Log.Error($"LocalizationTag FormatError: {text}");
        return end < 0 ? null : text[L10NTagStart.Length..end];
    }

    /// <summary>The text of a key: the open scene's own, or else the game's, or that of a scene opened on top.</summary>
    public static string? FromKey(string key, bool inScene)
    {
        if (currentTranscriptBundle?.GetSceneText(key) is { } own) return own;
        if (currentProfile is { } profile) return profile.FindString(key) ?? FindOnTop(key, static (scene, key) => scene.GetSceneText(key)) ?? (inScene ? null : key);
        Log.Error($"LocaleKey NotFound: {ZData.Common.localeKey}");
        return key;
    }

    /// <summary>What a painted sign says to the player; null where that is what the brush has written.</summary>
    public static string? SignOf(string key) =>
        currentProfile?.FindString(key) is { } words && words != defaultProfile?.FindString(key) ? words : null;

    public static void SetDynamicString(string name, string value) => DynamicStrings[name] = value;

    /// <summary>The value of a name, in the player's language; the name itself when it has none.</summary>
    public static string GetDynamicString(string name)
    {
        // A value may hold further names, but not its own.
        if (!DynamicStrings.TryGetValue(name, out var value) || !expanding.Add(name)) return name;
        var text = Localize(value, inScene: false);
        expanding.Remove(name);
        return text;
    }

    public static string ReplaceDynamicStrings(string text)
    {
        for (var start = 0; (start = text.IndexOf(DynamicTagStart, start, StringComparison.Ordinal)) >= 0;)
        {
            var end = text.IndexOf(TagEnd, start);
            if (end < 0) break;
            text = text.Replace(text[start..(end + 1)], GetDynamicString(text[(start + DynamicTagStart.Length)..end]));
        }
        return text;
    }

    /// <summary>The script of a talk in the open scene, or in one opened on top of it; null when there is none of this name.</summary>
    /// <param name="scene">Whose talk comes first where several have one of this name.</param>
    public static string? Transcript(string transcriptID, Scene? scene = null) =>
        Scenes.FindAll<ZyrelTranscriptBundle>().FirstOrDefault(talks => talks.Object.Scene == scene)?.GetTranscriptScript(transcriptID)
        ?? currentTranscriptBundle?.GetTranscriptScript(transcriptID) ?? FindOnTop(transcriptID, static (scene, id) => scene.GetTranscriptScript(id));

    private static string? FindOnTop(string key, Func<ZyrelTranscriptBundle, string, string?> find) =>
        Scenes.FindAll<ZyrelTranscriptBundle>().Select(scene => find(scene, key)).FirstOrDefault(static text => text is not null);
}
