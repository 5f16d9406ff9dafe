namespace Zyrel.Texts;

/// <summary>All texts of the game and all that people say, for translators.</summary>
internal static class UniLineTextBundle
{
    /// <summary>Takes in what was changed in a table, and writes it anew.</summary>
    public static void SyncRecords(string path)
    {
        var languages = Config.Get<ZyrelLocalizationConfig>();
        if (Array.Find(languages.profiles, language => $"{language.localeKey}.csv" == Path.GetFileName(path)) is not { localeKey: var locale } language)
            throw new InvalidDataException($"{path}: a table is named after its language, {string.Join(" or ", languages.profiles.Select(language => $"{language.localeKey}.csv"))}");
        if (Path.GetFullPath(path).StartsWith(ContentFolder.Root + Path.DirectorySeparatorChar, StringComparison.Ordinal))
            throw new InvalidDataException($"{path}: this lies among the files of the game, which would take it for one of its own tables. Put it elsewhere");

        var table = new KVBundle(path);
        var texts = new LocalizationTables(language);
        foreach (var (name, key, english) in new LocalizationTables(languages.GetProfile("")!).Records)
            // What is empty in English has to be there, too.
            if (table.GetValue(key, "", english, texts.GetRecord(key) ?? "") is var text && (text != "" || english == "")) texts.SetRecord(key, text, name);

        var talks = new List<TalkFile>();
        foreach (var file in Directory.GetFiles(ContentFolder.PathOf("scenes"), "*.talk.txt").Order())
        {
            var scene = Path.GetFileName(file)[..^".talk.txt".Length];
            talks.Add(new(locale == languages.defaultLocale ? "scenes" : $"text/{locale}", scene));
            Translate(ZyrelTranscriptHelper.ReadFromFile(file), talks[^1], scene, table);
        }
        // The table comes last: until then it still has whatever could get lost on the way.
        texts.Save();
        talks.ForEach(file => file.Save());
        table.Save();
    }

    private static void Translate(TranscriptBundleFileData english, TalkFile talks, string scene, KVBundle table)
    {
        foreach (var (id, talk) in english.Transcripts)
        {
            var (lines, own, known) = (LinesOf(talk), talks.Data.GetTranscript(id), table.GetLines(id));
            var said = LinesOf(own ?? "");
            // Where other people speak than in English, all stays as it is until every line has its words. What was said so far helps to find them,
            // and what of it the translator has never seen must not get lost.
            var isSame = own is not null && said.Select(line => line.Speaker).SequenceEqual(lines.Select(line => line.Speaker));
            var news = isSame || known.Count == 0 ? [] : said.Select(line => line.Words).Except(known).ToArray();
            var soFar = isSame || own is null ? "" : news is [] ? $"\nSo far:\n{own}" : $"\nThe game says meanwhile: {string.Join(" / ", news)}";
            var keys = lines.Select((line, i) => ($"{id}/{i + 1}", line.Words)).ToHashSet();
            var words = lines.Select((line, i) => table.GetValue($"{id}/{i + 1}", line.Speaker + line.Remarks + (i == 0 ? soFar : ""), line.Words, isSame ? said[i].Words : "", isLine: true, keys)).ToArray();
            if (words.Contains("")) continue;
            if (news.Except(words).Any())
            {
                table.WarnOfConflict(id);
                continue;
            }
            var text = (isSame ? own! : talk).ReplaceLineEndings("\n").Split('\n');
            foreach (var (line, translated) in (isSame ? said : lines).Zip(words))
                if (translated != line.Words) text[line.Place] = translated;
            // Where the lines are new, the remarks of translators are still theirs.
            var remarks = (own ?? "").Split('\n').Where(line => line.StartsWith("//")).Except(text);
            talks.SetTranscript(id, string.Join('\n', [.. remarks, .. text]));
            if (!isSame) table.Commit(words.Length);
        }
        foreach (var (key, words) in english.SceneTexts)
            if (table.GetValue($"{scene}.{key}", "", words, talks.Data.GetSceneText(key) ?? "", isLine: true) is not "" and var text) talks.SetSceneText(key, text);
    }

    /// <summary>The lines with words in them: where they stand in the talk, who says them, and what its writer remarks about them.</summary>
    private static (int Place, string Speaker, string Remarks, string Words)[] LinesOf(string talk)
    {
        var builder = new DialogueActBuilder();
        builder.AppendTranscript(talk, includeComments: true);
        var lines = new List<(int Place, string Speaker, string Remarks, string Words)>();
        foreach (var act in builder.BuildAllActs())
        {
            var remarks = "";
            foreach (var speech in act.speeches)
                if (speech.extraInfo is { } info) remarks += info.infoType == DialogueExtraInfoType.Comment ? $" {info.param}" : "";
                else
                {
                    var words = speech.IsSingle ? [speech.lineText] : speech.lines.ConvertAll(line => line.line);
                    lines.AddRange(words.Select((line, i) => (speech.refLineNumber + i, speech.GetSubjectKeysInfo(), remarks, line)));
                    remarks = "";
                }
        }
        return [.. lines.Where(line => DialogueLineInstructionBuilder.MakeTokensFromLine(line.Words).Any(token => token.key is null or "bold" or "color" or "size" && token.value.Trim() != "")).OrderBy(line => line.Place)];
    }
}
