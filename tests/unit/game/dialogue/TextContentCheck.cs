using System.Text;
using System.Text.RegularExpressions;

namespace Zyrel.Tests;

/// <summary>Whether the words for everything are written, once, in every language, and so that the game shows them as they are meant.</summary>
public partial class TextContentCheck
{
    private const string English = "en-us";

    [GeneratedRegex(@"\$<([^>]+)>")]
    private static partial Regex Key { get; }

    /// <summary>What "talk" and "talks" name; behind a # would be a list.</summary>
    [GeneratedRegex("\"talks? ([^\"#]+)\"")]
    private static partial Regex Played { get; }

    [GeneratedRegex("data-words=\"([^\"]*)\"")]
    private static partial Regex Sign { get; }

    /// <summary>What a member for texts says, when that is no key.</summary>
    [GeneratedRegex("\"(?:words|label|lineText|line|text|info|infoTip|skipVideoPrompt|l10nKey|variationFor\\w+)\": \"(?!#)([^\"$]*\\p{L}{2}[^\"$]*)\"")]
    private static partial Regex PlainWords { get; }

    /// <summary>What parts a text into pages and bubbles, and the names that are filled in.</summary>
    [GeneratedRegex("/|@<[^>]*>")]
    private static partial Regex Joint { get; }

    [Fact]
    public void EveryKeyThatIsNamedHasItsWords()
    {
        var written = TextsOf(English).Select(text => text.Key).ToHashSet();
        Assert.Empty(
            from file in ContentFiles("*.json")
            let talk = Path.ChangeExtension(file, ".talk.txt")
            let said = File.Exists(talk) ? ZyrelTranscriptHelper.ReadFromFile(talk) : new()
            from key in Key.Matches(File.ReadAllText(file)).Select(match => match.Groups[1].Value)
            where !written.Contains(key) && said.GetSceneText(key) is null
            select $"{Path.GetFileName(file)}: {key}");
    }

    [Fact]
    public void EveryTalkThatIsPlayedIsWritten() => Assert.Empty(
        from file in Directory.GetFiles(ContentFolder.PathOf("scenes"), "*.json")
        let scene = Path.GetFileNameWithoutExtension(file)
        let talks = Path.ChangeExtension(file, ".talk.txt")
        let written = File.Exists(talks) ? ZyrelTranscriptHelper.ReadFromFile(talks) : new()
        from played in Played.Matches(File.ReadAllText(file))
        from talk in played.Groups[1].Value.Split(", ")
        where written.GetTranscript($"{scene}.{talk}") is null
        select $"{scene}: {talk}");

    [Fact]
    public void EverySignThatIsPaintedHasItsWords()
    {
        var written = TextsOf(English).Select(text => text.Key).ToHashSet();
        Assert.Empty(
            from file in ContentFiles("*.svg")
            from Match sign in Sign.Matches(File.ReadAllText(file))
            where !written.Contains(sign.Groups[1].Value)
            select $"{Path.GetFileName(file)}: {sign.Groups[1].Value}");
    }

    /// <summary>A text with a comma stands in quotation marks. Without them only its beginning is shown.</summary>
    [Fact]
    public void NoCommaCutsATextShort() => Assert.Empty(
        from file in Directory.GetFiles(ContentFolder.PathOf("text"), "*.csv", SearchOption.AllDirectories)
        from row in CsvReader.ReadFromPath(file)!.GetRows()
        where row.Length > 2
        select $"{Path.GetRelativePath(ContentFolder.Root, file)}: {row[0]}");

    [Fact]
    public void EveryLanguageTellsTheSameStory()
    {
        using var player = new TestPlayer();
        var faults = new List<string>();
        var english = TextsOf(English).ToLookup(text => text.Key, text => text.Words);
        foreach (var language in ZData.Config.localizationConfig.profiles.Where(language => language.enabled))
        {
            var texts = TextsOf(language.localeKey).Where(text => text.Table != language.refFile).ToLookup(text => text.Key);
            foreach (var key in english.Select(text => text.Key).Where(key => !texts.Contains(key))) Report(key, "is missing");
            foreach (var (table, key, words) in TextsOf(language.localeKey))
            {
                if (!english.Contains(key)) Report(key, "does not exist in English");
                else if (Joints(words) != Joints(english[key].First())) Report(key, "has other pages or names than in English");
                if (texts[key].Count() != 1) Report(key, $"stands {texts[key].Count()} times, once in {table}");
                // Only what people say on their stamps is said like a talk, with its pauses.
                if (!key.Contains("-Narration") && words.AsSpan().ContainsAny("[]")) Report(key, "has square brackets");
            }

            void Report(string key, string fault) => faults.Add($"{language.localeKey}: {key} {fault}");
        }
        Assert.Empty(faults.Distinct());
    }

    [Fact]
    public void EveryTalkIsWrittenInEveryLanguage()
    {
        using var player = new TestPlayer();
        Assert.Empty(
            from file in Directory.GetFiles(ContentFolder.PathOf("scenes"), "*.talk.txt")
            from language in ZData.Config.localizationConfig.profiles
            where language.enabled && language.localeKey != English
            from head in HeadsOf(file).Except(HeadsOf(ContentFolder.PathOf($"text/{language.localeKey}/{Path.GetFileName(file)}")))
            select $"{Path.GetFileName(file)}:{Array.IndexOf(File.ReadAllLines(file), head) + 1}: {head} is missing in {language.localeKey}");
    }

    /// <summary>The old code page of a language has the characters that people write there: 鹽 in Taipei, 盐 in Beijing.</summary>
    [Theory]
    [InlineData("zh-cn", 20936)]
    [InlineData("zh-Hant", 950)]
    [InlineData("ja-jp", 932)]
    public void EveryLanguageIsWrittenInItsOwnCharacters(string locale, int codePage)
    {
        var characters = CodePagesEncodingProvider.Instance.GetEncoding(codePage, new EncoderReplacementFallback(""), DecoderFallback.ReplacementFallback)!;
        Assert.Empty(
            from file in ContentFiles("*")
            where Path.GetRelativePath(ContentFolder.Root, file).Split('/') is ["text", var folder, _] && folder == locale || file.EndsWith($"thanks/{locale}.csv", StringComparison.Ordinal)
            from sign in File.ReadAllText(file).Distinct()
            where char.IsLetter(sign) && characters.GetByteCount([sign]) == 0
            select $"{Path.GetRelativePath(ContentFolder.Root, file)}: {sign}");
    }

    [Theory]
    [InlineData("zh-cn", "[「」『』]")]
    [InlineData("zh-Hant", "[“”‘’]")]
    [InlineData("ja-jp", "[，；：“”‘’—]|。」")]
    public void EveryLanguageIsWrittenWithItsOwnMarks(string locale, string foreign)
    {
        const string Sign = @"[\u3001-\u9FFF，。！？：；“”]";
        var wrong = new Regex($"{foreign}|{Sign} | {Sign}|{Sign}[,.;:!?]|[,.;:!?]{Sign}|(?<!…)…(?!…)");
        Assert.Empty(
            from file in Directory.GetFiles(ContentFolder.PathOf($"text/{locale}"))
            let isTable = file.EndsWith(".csv", StringComparison.Ordinal)
            from line in File.ReadLines(file)
            // Keys and the marks of talks are not read by players.
            let words = isTable ? line[(line.IndexOf(',') + 1)..] : Regex.Replace(line, @"\[[^\]]*\]", "")
            where wrong.IsMatch(words)
            select $"{Path.GetFileName(file)}: {words}");
    }

    [Fact]
    public void NothingThatPlayersReadIsWrittenOutsideOfTheTables() => Assert.Empty(
        from file in ContentFiles("*.json")
        // Those are for the developers.
        where !Path.GetRelativePath(ContentFolder.Root, file).Split('/').Any(static name => name is "dev" || name.StartsWith("gallery", StringComparison.Ordinal))
        let lines = File.ReadAllLines(file)
        from number in Enumerable.Range(0, lines.Length)
        from Match words in PlainWords.Matches(lines[number])
        select $"{Path.GetFileName(file)}:{number + 1}: {words.Groups[1].Value}");

    [Theory]
    // It looks like the head of the next talk, and would be swallowed.
    [InlineData("^=== (?!ZYREL_TRANSCRIPT_(BUNDLE|RECORD)::|SCENE_TEXT::|(SCENE_TEXT_)?END).*")]
    // A short text ends with its first line.
    [InlineData("(?<=^=== SCENE_TEXT::.*\n.*\n)(?!=== ).+")]
    // Talks are shown as they stand: only short texts and explanations have names filled in.
    [InlineData("(?<!\\[infotip:)\\$<.*|(?<!^=== SCENE_TEXT::.*\n.*)@<.*")]
    public void NoTalkHasALineThatGoesWrong(string pattern) => Assert.Empty(
        from file in ContentFiles("*.talk.txt")
        from Match line in Regex.Matches(File.ReadAllText(file), pattern, RegexOptions.Multiline)
        select $"{Path.GetRelativePath(ContentFolder.Root, file)}: {line}");

    private static IEnumerable<string> HeadsOf(string talks) =>
        (File.Exists(talks) ? File.ReadLines(talks) : []).Where(line => line.StartsWith("=== ", StringComparison.Ordinal) && line.Contains("::", StringComparison.Ordinal));

    private static string Joints(string words) => string.Concat(Joint.Matches(words).Select(match => match.Value).Order());

    private static string[] ContentFiles(string pattern) => Directory.GetFiles(ContentFolder.Root, pattern, SearchOption.AllDirectories);

    private static IEnumerable<(string Table, string Key, string Words)> TextsOf(string locale) =>
        from file in Directory.GetFiles(ContentFolder.PathOf($"text/{locale}"), "*.csv")
        from row in CsvReader.ReadFromPath(file)!.GetRows()
        select (Path.GetFileNameWithoutExtension(file), row[0], row.ElementAtOrDefault(1) ?? "");
}
