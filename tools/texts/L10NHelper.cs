using System.Text.Json;

namespace Zyrel.Texts;

/// <summary>Finds the words that writers have put into config files and scenes, and exchanges them for keys.</summary>
internal static partial class L10NHelper
{
    /// <summary>What players read of the objects in a scene.</summary>
    private static readonly string[] shown = ["words", "label", "lineText", "line", "text", "info", "infoTip", "skipVideoPrompt", "l10nKey", "variationForTouch", "variationForController", "variationForKeyboard", "variationForJoystick"];

    /// <summary>Words of a config file go to the English tables; a stage has a table of its own.</summary>
    public static void ProcessAllConfigDataStrings()
    {
        var tables = new LocalizationTables(Config.Get<ZyrelLocalizationConfig>().GetProfile("")!);
        var files = new List<KeyedFile>();
        foreach (var steps in Steps.Split('\n').Select(step => step.Split(' ', StringSplitOptions.RemoveEmptyEntries)).GroupBy(step => step[0]))
            foreach (var path in Directory.GetFiles(ContentFolder.PathOf("config"), $"{steps.Key}.json").Order())
            {
                var file = new KeyedFile(ContentFolder.NameOf(path));
                var name = Path.GetFileNameWithoutExtension(path);
                var table = steps.Key == "stages/*" ? $"stage-{name}" : null;
                foreach (var step in steps)
                    Follow(file.Root, ["", .. step[1].Split('.')], step[2].Replace("{file}", name), 0, (words, key) =>
                        file.Replace(words, TryExtractStringReference(words.Text, key, tables.GetRecord, (key, text) => tables.SetRecord(key, text, table))));
                files.Add(file);
            }
        // Whoever ends this in between has the words twice, and the next run finds them again.
        tables.Save();
        files.ForEach(file => file.Save());
    }

    /// <summary>Words of a scene go to its talks, and stay readable behind their keys.</summary>
    public static void ExtractAllDialogOptionTextFromScenes()
    {
        foreach (var path in Directory.GetFiles(ContentFolder.PathOf("scenes"), "*.json").Order())
        {
            var name = Path.GetFileNameWithoutExtension(path);
            // The gallery is for the developers.
            if (name.StartsWith("gallery")) continue;
            var file = new KeyedFile($"scenes/{name}.json");
            var prefix = PrefixOf(file.Root, name);
            var talks = prefix is null ? null : new TalkFile("scenes", name);
            Search(file.Root, prefix, name, file, talks);
            talks?.Save();
            file.Save();
        }
    }

    /// <summary>What all keys of a scene begin with; null if the game looks for no talks of it. One opened on top must not have the keys of the one below.</summary>
    private static string? PrefixOf(Node node, string scene) =>
        node["ZyrelTranscriptBundle"] is not null ? $"{scene}-"
        : node["template"]?.Text is "stage" or "dialogue" ? ""
        : node.Items.Select(item => PrefixOf(item, scene)).FirstOrDefault(prefix => prefix is not null);

    private static void Search(Node node, string? prefix, string name, KeyedFile file, TalkFile? talks)
    {
        name = node["name"]?.Text ?? name;
        foreach (var item in node.Items)
        {
            Search(item, prefix, name, file, talks);
            if (!shown.Contains(item.Name) || item.Text is ['#', < '0' or > '9', ..] || !item.Text.Any(char.IsLetter)) continue;
            // An answer may begin with what makes it special.
            var id = node["id"]?.Text;
            var words = id is null ? item.Text : item.Text[(item.Text.StartsWith("@*") ? 2 : item.Text[0] is '*' or '@' ? 1 : 0)..];
            if (words.Contains("$<"))
            {
                if (words[2..].Split('>', 2) is [var key, not "" and var behind] && talks?.Data.GetSceneText(key) is { } text && text != behind.Trim())
                    file.Warn(item, $"players read \"{text}\" here, which stands in the talks of the scene");
            }
            else if (talks is null || words.Contains('\n')) file.Warn(item, "several lines, and words of a scene without talks, belong in a table, with their key here");
            else file.Insert(item, item.Text.Length - words.Length, TryExtractStringReference(words.Trim(), prefix + (id is null ? name : $"{name}-Option{id}"), talks.Data.GetSceneText, talks.SetSceneText));
        }
    }

    /// <summary>Goes a way such as "maps.nodes.info" to all texts at its end. What a record begins with, its number or name, goes into the key.</summary>
    private static void Follow(Node node, ReadOnlySpan<string> way, string key, int number, Action<Node, string> found)
    {
        if (node.Kind == JsonValueKind.Array)
            for (var i = 0; i < node.Items.Count; i++) Follow(node.Items[i], way, key, i + 1, found);
        else if (way.Length > 1)
        {
            key = key.Replace($"{{{way[0]}}}", NumberOf(node));
            foreach (var item in node.Items)
                if (way[1] == "*" || way[1] == item.Name) Follow(item, way[1..], key, number, found);
        }
        else if (node is { Kind: JsonValueKind.String, Text: not "" } && !node.Text.StartsWith("$<")) found(node, key.Replace("{#}", $"{number}"));
    }

    private static string NumberOf(Node record) => record switch
    {
        // Some begin with the words.
        { Items: [{ Kind: JsonValueKind.String }, ..] } when record.Items.Find(item => item.Kind == JsonValueKind.Number && item.Name.EndsWith("id", StringComparison.OrdinalIgnoreCase)) is { } number => number.Text,
        { Kind: JsonValueKind.Object, Items: [var first, ..] } => NumberOf(first),
        { Kind: JsonValueKind.Array } => string.Join("-Part", record.Items.Select(item => item.Text)),
        _ => record.Text,
    };

    /// <summary>Gives the words a key: the one that was thought of, or "KEY~1" where others have that already.</summary>
    private static string TryExtractStringReference(string words, string key, Func<string, string?> find, Action<string, string> set)
    {
        // Names may have signs in them that would end the key, or the text around it.
        var free = key = string.Concat(key.Where(letter => !char.IsControl(letter) && letter is not ('"' or '\\' or '>')));
        for (var i = 1; find(free) is { } others && others != words; i++) free = $"{key}~{i}";
        set(free, words);
        return free;
    }
}
