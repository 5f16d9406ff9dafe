using Zyrel.Texts;

namespace Zyrel.Tests;

/// <summary>Whether tools/texts keeps all words of writers and translators, whatever they do meanwhile.</summary>
public sealed class TextToolTests : IDisposable
{
    private const string Talk = "=== ZYREL_TRANSCRIPT_RECORD::trial.a\n>>plimm\n{0}\n>>korrin/end\n{1}\n=== END ===\n";
    private readonly string content = ContentFolder.Root;
    private readonly string folder = Directory.CreateTempSubdirectory("zyrel-texts-").FullName;
    private readonly List<string> told = [];

    public TextToolTests()
    {
        ContentFolder.Root = Path.Combine(folder, "content");
        foreach (var part in (string[])["config", "scenes", "text"])
            foreach (var file in Directory.GetFiles(Path.Combine(content, part), "*", SearchOption.AllDirectories))
            {
                var copy = ContentFolder.PathOf(Path.GetRelativePath(content, file));
                Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
                File.Copy(file, copy);
            }
        Log.Written += Note;
    }

    private string Table => Path.Combine(folder, "ja-jp.csv");

    public void Dispose()
    {
        Log.Written -= Note;
        ContentFolder.Root = content;
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void WithoutNewWordsNothingChanges()
    {
        var before = ReadAll();
        Run();
        var table = File.ReadAllText(Table);
        Run();
        // This names the files in which a writer has left plain words.
        Assert.Empty(ReadAll().Except(before).Select(static file => file.Key));
        Assert.Equal(table, File.ReadAllText(Table));
        Assert.Empty(told);
    }

    [Fact]
    public void WordsOfANewStageGetKeys()
    {
        const string Stage = "config/stages/9-9.json", Scene = "scenes/stage-9-9.json";
        Write(Stage, """{ "localStageID": 9, "stageName": "The \"Late\" Tide", /* late */ "storyEvents": [{ "info": { "id": 7, "text": "Wet,\u2028again" }, "overrideOptions": [{ "text": "Té > tea", "id": 2 }] }] }""");
        Write(Scene, """[{ "name": "ask", "Conversation": { "options": [{ "id": 1, "label": "*Take it.", "list": "#Lend" }, { "id": 2, "label": "**Never**" }] } }, { "name": "bell\t", "Hotspot": { "label": "#1 bell" } }, { "name": "board", "Text": { "words": "Two\nlines" } }, { "template": "stage" }]""");
        var (stage, scene) = (Read(Stage), Read(Scene));
        Run();
        Check();
        // As if it had been ended before the last files were written.
        Write(Stage, stage);
        Write(Scene, scene);
        Run();
        Check();

        void Check()
        {
            Assert.Equal("""{ "localStageID": 9, "stageName": "$<Stage9-9-Name>", /* late */ "storyEvents": [{ "info": { "id": 7, "text": "$<Stage9-9-Event7>" }, "overrideOptions": [{ "text": "$<Stage9-9-Event7-Option2>", "id": 2 }] }] }""", Read(Stage));
            Assert.Equal("key,text\nStage9-9-Name,\"The \"\"Late\"\" Tide\"\nStage9-9-Event7,\"Wet,\u2028again\"\nStage9-9-Event7-Option2,Té > tea\n", Read("text/en-us/stage-9-9.csv"));
            Assert.Equal("""[{ "name": "ask", "Conversation": { "options": [{ "id": 1, "label": "*$<ask-Option1>Take it.", "list": "#Lend" }, { "id": 2, "label": "*$<ask-Option2>*Never**" }] } }, { "name": "bell\t", "Hotspot": { "label": "$<bell>#1 bell" } }, { "name": "board", "Text": { "words": "Two\nlines" } }, { "template": "stage" }]""", Read(Scene));
            Assert.Equal("=== ZYREL_TRANSCRIPT_BUNDLE::stage-9-9\n=== SCENE_TEXT::ask-Option1\nTake it.\n=== SCENE_TEXT::ask-Option2\n*Never**\n=== SCENE_TEXT::bell\n#1 bell\n", Read("scenes/stage-9-9.talk.txt"));
        }
    }

    [Fact]
    public void ASceneOnTopHasKeysOfItsOwn()
    {
        const string Loft = "scenes/stage-1-1-attic.json";
        Write(Loft, """[{ "name": "the \"old\" bell", "Hotspot": { "label": "Another bell" } }, { "ZyrelTranscriptBundle": {} }]""");
        Run();
        Assert.Contains("\"$<stage-1-1-attic-the old bell>Another bell\"", Read(Loft));
    }

    [Fact]
    public void OfTwoLinesWithTheSameWordsOneMayComeBack()
    {
        Write("scenes/trial.talk.txt", string.Format(Talk, "Oh.", "Oh."));
        Write("text/ja-jp/trial.talk.txt", string.Format(Talk, "え。", "え。"));
        Run();
        Edit(rows =>
        {
            rows.Remove("trial.a/1");
            rows["trial.a/2"][3] = "ああ。";
        });
        Run();
        Assert.Equal(string.Format(Talk, "え。", "ああ。"), Read("text/ja-jp/trial.talk.txt"));

        // Both move when somebody speaks before them.
        Write("scenes/trial.talk.txt", string.Format(Talk, "Boo!\n>>plimm\nOh.", "Oh."));
        Edit(static _ => { });
        Run();
        Edit(static rows => rows["trial.a/1"][3] = "わっ。");
        Run();
        Assert.Equal(string.Format(Talk, "わっ。\n>>plimm\nえ。", "ああ。"), Read("text/ja-jp/trial.talk.txt"));
    }

    [Fact]
    public void ATalkWithLinesOfItsOwnStaysAsItIs()
    {
        const string Talks = "text/ja-jp/trial.talk.txt";
        Write("scenes/trial.talk.txt", string.Format(Talk, "Well?", "No."));
        Write(Talks, string.Format(Talk, "それで？", "まだ。"));
        Run();
        var own = string.Format(Talk, "それで？\n// Like her aunt.\n>>korrin\nええと。", "まだ。");
        Write(Talks, own);
        Run();
        Run();
        Assert.Equal(own, Read(Talks));
        Assert.Equal(2, told.Count(static line => line.Contains("trial.a was changed here and in the game")));
        // Until the translator keeps to the table.
        Edit(static rows =>
        {
            Assert.EndsWith("The game says meanwhile: ええと。", rows["trial.a/1"][1]);
            rows["trial.a/1"][4] = "ええと。";
        });
        Run();
        Assert.Equal(string.Format(Talk, "それで？", "まだ。").Replace("\n>>plimm", "\n// Like her aunt.\n>>plimm"), Read(Talks));
    }

    [Fact]
    public void ATranslatorsTableComesBackFromASpreadsheet()
    {
        const string Names = "text/ja-jp/trial.csv";
        Write("text/en-us/trial.csv", "key,text\nTrial-Name,Name\nTrial-Time,Seven\nTrial-Place,Here\n");
        Write(Names, "key,text\nTrial-Name,名\nTrial-Time,七時\nTrial-Place,ここ\n");
        Write("scenes/trial.talk.txt", string.Format(Talk, "Well?", "No."));
        Write("text/ja-jp/trial.talk.txt", string.Format(Talk, "それで？", "まだ。"));
        Run();
        // Meanwhile a writer lets Korrin say one line more, and somebody else has another idea for the time.
        Write("scenes/trial.talk.txt", string.Format(Talk, "Well?\n// To the goat.\n>>korrin\nHello?", "No."));
        Write(Names, Read(Names).Replace("七時", "七時ごろ"));
        Edit(rows =>
        {
            rows["Trial-Name"][3] = "「名」,\"2\"\n本";
            rows["Trial-Time"][3] = "夜7時";
            rows["trial.a/2"][3] = "いいえ。";
            rows.Remove("Trial-Place");
        });
        Run();
        Assert.Equal("key,text\nTrial-Name,\"「名」,\"\"2\"\"\n本\"\nTrial-Time,七時ごろ\nTrial-Place,ここ\n", Read(Names));
        Assert.Equal(string.Format(Talk, "それで？", "まだ。"), Read("text/ja-jp/trial.talk.txt"));
        Assert.Contains("Trial-Time was changed here and in the game", Assert.Single(told));

        Edit(rows =>
        {
            Assert.Equal("a note", rows["Trial-Name"][5]);
            Assert.Equal("korrin // To the goat.", rows["trial.a/2"][1]);
            rows["trial.a/2"][3] = "[wiat:1]もしもし。\nおーい。 ";
            rows["Trial-Time"][4] = "七時ごろ";
        });
        Run();
        Assert.Contains("\nTrial-Time,夜7時\n", Read(Names));
        Assert.Equal(string.Format(Talk, "それで？\n// To the goat.\n>>korrin\n[wiat:1]もしもし。 おーい。", "いいえ。"), Read("text/ja-jp/trial.talk.txt"));

        // A slip in a mark is found by others, and mended here.
        Edit(static rows => rows["trial.a/2"][3] = "[wait:1]もしもし。おーい。");
        Run();
        Assert.Contains("\n[wait:1]もしもし。おーい。\n", Read("text/ja-jp/trial.talk.txt"));
        Assert.Single(told);
    }

    [Fact]
    public void NewEnglishIsNotedUntilItIsTranslated()
    {
        Write("text/ja-jp/trial.csv", "key,text\nTrial-Name,名\n");
        foreach (var english in (string[])["Name", "First name", "First name", "Given name"])
        {
            Write("text/en-us/trial.csv", $"key,text\nTrial-Name,{english}\n");
            Run();
        }
        Edit(static rows =>
        {
            Assert.Equal("The English was: Name", rows["Trial-Name"][1]);
            rows["Trial-Name"][3] = "名前";
        });
        Run();
        Edit(static rows => Assert.Equal("", rows["Trial-Name"][1]));
    }

    /// <summary>Each of them has changed another text, and one was changed before, and some spreadsheets end rows in their own way.</summary>
    [Fact]
    public void TwoPeopleMayPutTheirTablesTogether()
    {
        Write("text/en-us/trial.csv", "key,text\nTrial-Name,Name\nTrial-Time,Seven\nTrial-Place,Here\n");
        Write("text/ja-jp/trial.csv", "key,text\nTrial-Name,名\nTrial-Time,七時\nTrial-Place,ここ\n");
        Run();
        var table = File.ReadAllText(Table).Replace(",ここ,", ",こちら,");
        // Only the first one has a column for notes.
        File.WriteAllText(Table, (table.Replace(",before\n", ",before,notes\n").Replace(",名,", ",名前,") + table.Replace(",七時,", ",七時ごろ,")).ReplaceLineEndings("\r"));
        Run();
        Assert.Equal("key,text\nTrial-Name,名前\nTrial-Time,七時ごろ\nTrial-Place,こちら\n", Read("text/ja-jp/trial.csv"));
        Assert.Empty(told);

        // One of them has made notes, and two lines say the same.
        Write("scenes/trial.talk.txt", string.Format(Talk, "Oh.", "Oh."));
        Run();
        var all = CsvReader.ReadFromPath(Table)!;
        var rows = all.GetRows().Where(static row => row[0].StartsWith("trial.a/")).ToArray();
        CsvWriter.WriteToPath(Table, new([.. all.Header!, "notes"], [[.. rows[0][..3], "え。", "", ""], [.. rows[1], ""], [.. rows[0], "Startled."], [.. rows[1][..3], "ああ。", "", "Not startled."]]));
        Run();
        Assert.EndsWith(string.Format(Talk, "え。", "ああ。"), Read("text/ja-jp/trial.talk.txt"));
    }

    [Fact]
    public void ATableWithoutCommasStaysAsItIs()
    {
        Run();
        var table = File.ReadAllText(Table).Replace(',', ';');
        File.WriteAllText(Table, table);
        Assert.Throws<InvalidDataException>(Run);
        Assert.Equal(table, File.ReadAllText(Table));
    }

    /// <summary>Changes a table as people do in a spreadsheet: they sort it, and add a column for notes and an empty row.</summary>
    private void Edit(Action<Dictionary<string, string[]>> edit)
    {
        var table = CsvReader.ReadFromPath(Table)!;
        var rows = table.GetRows().ToDictionary(row => row[0]);
        edit(rows);
        CsvWriter.WriteToPath(Table, new([.. table.Header!, "notes"], rows.Values.OrderBy(row => row[3]).Select(row => (string[])[.. row, "a note"]).Append(["", "", "", "", "", ""])));
    }

    private void Run()
    {
        L10NHelper.ProcessAllConfigDataStrings();
        L10NHelper.ExtractAllDialogOptionTextFromScenes();
        UniLineTextBundle.SyncRecords(Table);
    }

    private static string Read(string file) => File.ReadAllText(ContentFolder.PathOf(file));
    private static void Write(string file, string text) => File.WriteAllText(ContentFolder.PathOf(file), text);
    private static Dictionary<string, string> ReadAll() => Directory.GetFiles(ContentFolder.Root, "*", SearchOption.AllDirectories).ToDictionary(file => file, File.ReadAllText);

    /// <summary>What is told of the table, and what would end the program: a scene may still show older words behind a key.</summary>
    private void Note(LogLine line)
    {
        if (line.Level == LogLevel.Error || line.Level == LogLevel.Warning && line.Text.StartsWith(Table)) told.Add(line.Text);
    }
}
