namespace Zyrel.Tests;

/// <summary>Whether the talks of every scene can be played as they are written. Each mistake is told with its file and line.</summary>
public sealed class TalkFileTests : IDisposable
{
    private readonly TestPlayer player = new();
    private readonly List<string> faults = [];
    private readonly Dictionary<string, DialogueTextBubble> papers = [];

    /// <summary>What marks and lists of the same scene give a name to.</summary>
    private readonly HashSet<string> made = [];

    [Fact]
    public void EveryWrittenTalkCanBePlayed()
    {
        Scenes.Source = new SceneFiles();
        foreach (var file in Directory.GetFiles(ContentFolder.PathOf("scenes"), "*.talk.txt"))
        {
            var scene = Path.GetFileName(file)[..^".talk.txt".Length];
            papers.Clear();
            OpenWithItsStage(scene);
            CheckActions(ContentFolder.PathOf($"scenes/{scene}.json"));
            foreach (var talks in Directory.GetFiles(ContentFolder.Root, $"{scene}.talk.txt", SearchOption.AllDirectories)) Check(talks);
        }
        Assert.Empty(faults);
    }

    [Theory]
    [InlineData(">>plimm/end\nOh.[moveto:rakc]", "3: nothing is called \"rakc\"")]
    [InlineData(">>plimn/end\nOh.", "2: nothing is called \"plimn\"")]
    [InlineData(">>_x\n[wiat:1]", "3: Invalid DialogueInstruction: wiat:1")]
    [InlineData(">>korrin/plimm/end\n[sound:boom]\nOh.", "3: Sound event not found: boom")]
    [InlineData(">>_x\n[subject:dunvey][anitrigger:nowhere]", "3: Nobody here can do: nowhere")]
    [InlineData(">>korrin/end\n[anibool:wirried:true]Oh.", "3: Nobody here can do: wirried")]
    [InlineData(">>_x\n[bgm:drak:3]", "3: BGM event not found: drak")]
    [InlineData(">>korrin/auto:2/end\n[wait:long]Oh.", "3: Invalid ParamFloat long")]
    [InlineData(">>korrin\nOh.", "1: the last line of slip.a lacks /end")]
    [InlineData(">>korrin\nOh.\n>>_narrator1/end\nNo.", "1: the last line of slip.a lacks /end")]
    [InlineData(">>korrin/end\nIt is for emergencies, and for everything that might become one before the tide has turned, and for the hen, and for whoever comes to ask for it in the rain.", "3: too long for its paper")]
    [InlineData(">>korrin/end\nOh.\n=== END ===\n=== ZYREL_TRANSCRIPT_RECORD::slip.a\n>>korrin/end\nNo.", "5: slip.a was written before")]
    public void AMistakeIsNamedWithItsLine(string talk, string fault)
    {
        Scenes.Source = new SceneFiles();
        player.Game.OpenScene("stage-1-1");
        var file = player.PathOf("slip.talk.txt");
        File.WriteAllText(file, $"=== ZYREL_TRANSCRIPT_RECORD::slip.a\n{talk}\n=== END ===\n");
        Check(file);
        Assert.Equal(fault, Assert.Single(faults).Split("slip.talk.txt:")[1]);
    }

    [Fact]
    public void ASwitchOfNothingIsNamedWithItsLine()
    {
        Scenes.Source = new SceneFiles();
        OpenWithItsStage("stage-1-1");
        player.Game.Make("slip").Add<ActionList>(list => list.Actions = [new ActionOnOffSwitch { switchPairs = [new() { key = "hook", enabled = true }, new() { key = "nowhere" }] }]);
        var file = player.PathOf("stage-1-1.json");
        File.WriteAllText(file, "[\n\"switch hook on, nowhere off\" ]");
        CheckActions(file);
        Assert.Equal("2: nothing is called \"nowhere\"", Assert.Single(faults).Split("stage-1-1.json:")[1]);
    }

    public void Dispose() => player.Dispose();

    /// <summary>What a stage opens on top of its scene shares the names of both.</summary>
    private void OpenWithItsStage(string scene)
    {
        var stage = ZData.Config.storylines.GetStageInfoBySceneName(scene, includeSubScene: true, bypassLog: true);
        var added = stage?.subScenes.Where(other => other.type == StageSubSceneType.Additive).Select(other => other.filename).ToArray() ?? [];
        player.Game.OpenScene(added.Contains(scene) ? stage!.stageSceneName : scene);
        if (stage?.stageSceneName != Scenes.Active.Name) return;
        foreach (var other in added) Scenes.Add(other);
        player.Game.Run();
    }

    private void Check(string file)
    {
        var lines = File.ReadAllLines(file);
        NoteNames(lines);
        for (var i = 0; i < lines.Length; i++)
            if (!lines[i].StartsWith(ZyrelTranscriptHelper.MetaLinePrefix, StringComparison.Ordinal)) CheckLine(lines[i], $"{NameOf(file)}:{i + 1}");
        var language = Directory.GetParent(file) is { Parent.Name: "text", Name: var folder } ? folder : "en-us";
        if (ZData.Common.localeKey != language) ZyrelDataManager.Instance.SetLocaleKey(language);
        CheckHeads(lines, NameOf(file));
        player.Game.Lines.Clear();
        var talks = ZyrelTranscriptHelper.ReadFromFile(file).Transcripts;
        faults.AddRange(player.Game.Errors.Where(static error => error.StartsWith("unexpected", StringComparison.Ordinal)).Select(error => $"{NameOf(file)}: {error}, and all behind it is lost"));
        foreach (var talk in talks.Values) CheckLengths(talk, lines, NameOf(file));
        foreach (var (id, talk) in talks)
            if (LeavesBubbles(talk)) faults.Add($"{NameOf(file)}:{Array.IndexOf(lines, ZyrelTranscriptHelper.RecordIDLinePrefix + id) + 1}: the last line of {id} lacks /end");
    }

    /// <summary>Of two talks or texts with one name, only the second is ever read.</summary>
    private void CheckHeads(string[] lines, string name)
    {
        var heads = new HashSet<string>();
        for (var i = 0; i < lines.Length; i++)
            if (lines[i].StartsWith(ZyrelTranscriptHelper.MetaLinePrefix, StringComparison.Ordinal) && lines[i].Contains("::", StringComparison.Ordinal) && !heads.Add(lines[i]))
                faults.Add($"{name}:{i + 1}: {lines[i].Split("::")[1]} was written before");
    }

    /// <summary>What lists of the scene say themselves, and the talks that they call for.</summary>
    private void CheckActions(string file)
    {
        var lines = File.ReadAllLines(file);
        var lists = new List<ActionList>();
        foreach (var root in Scenes.Open.Single(scene => NameOf(file).EndsWith($"/{scene.Name}.json", StringComparison.Ordinal)).Roots) lists.AddRange(root.GetAllBelow<ActionList>(withInactive: true));
        made.Clear();
        made.UnionWith(lists.SelectMany(list => list.Actions).OfType<ActionSceneObjectDictionary>().Select(action => action.refKey));
        var talks = lists.SelectMany(list => list.Actions).OfType<ActionZyrelTranscript>().ToArray();
        NoteNames(talks.SelectMany(static action => action.transcript.Split('\n')));
        foreach (var action in talks)
        {
            foreach (var id in action.inTurn.Append(action.transcriptID).Where(id => id != "" && L10N.Transcript(id) is null))
                faults.Add($"{NameOf(file)}:{LineOf(id)}: there is no talk \"{id}\"");
            foreach (var line in action.transcript.Split('\n')) CheckLine(line, $"{NameOf(file)}:{LineOf(line)}");
        }
        foreach (var pair in lists.SelectMany(list => list.Actions).OfType<ActionOnOffSwitch>().SelectMany(action => action.switchPairs))
            CheckKey(pair.key, $"{NameOf(file)}:{LineOf(pair.key)}");

        int LineOf(string words) => Array.FindIndex(lines, line => line.Contains(words, StringComparison.Ordinal)) + 1;
    }

    private void NoteNames(IEnumerable<string> lines) => made.UnionWith(lines.SelectMany(DialogueLineInstructionBuilder.GetInstructionsFromLine).Select(mark => mark.NewObjectKey));

    private void CheckLine(string line, string place)
    {
        player.Game.Lines.Clear();
        var isHead = line.StartsWith(">>", StringComparison.Ordinal);
        var marks = isHead ? [] : DialogueLineInstructionBuilder.GetInstructionsFromLine(line).ToArray();
        foreach (var key in isHead ? SpeakersOf(line) : marks.SelectMany(mark => mark.GetTargetObjectKeys())) CheckKey(key, place);
        foreach (var mark in marks)
            if (mark.GetValidationInfo() is { } fault) faults.Add($"{place}: {fault}");
        foreach (var logged in player.Game.Lines)
            if (logged.Text.Contains("Invalid ParamFloat", StringComparison.Ordinal)) faults.Add($"{place}: {logged.Text}");
    }

    private void CheckKey(string key, string place)
    {
        if (!SceneObjectDictionary.IsSpecialKey(key) && !made.Contains(key) && SceneObjectDictionary.Instance?.GetSceneObject(key, useStatic: true) is null)
            faults.Add($"{place}: nothing is called \"{key}\"");
    }

    /// <summary>A paper takes three lines as it was made; it grows with longer ones, but covers people then.</summary>
    private void CheckLengths(string talk, string[] file, string name)
    {
        var builder = new DialogueActBuilder();
        builder.AppendTranscript(talk);
        foreach (var speech in builder.BuildAllActs().SelectMany(act => act.speeches).Where(speech => speech is { extraInfo: null, IsVirtual: false }))
            foreach (var line in speech.IsSingle ? [speech.lineText] : speech.lines.Select(line => line.line))
            {
                var paper = SceneObjectDictionary.IsNarratorKey(speech.targetObjectKey) ? "ui/narration-left" : "ui/speech-bubble";
                var text = (papers.TryGetValue(paper, out var known) ? known : papers[paper] = Assets.Get<Template>(paper).Make<DialogueTextBubble>()).speechText;
                var words = DialogueLineInstructionSequence.WordsOf(text.Mend(line));
                var room = text.Rect.Area.Size;
                if (TextLayout.MeasureHeight(words, text.SettingsFor(room)) > room.Y) faults.Add($"{name}:{Array.IndexOf(file, line) + 1}: too long for its paper");
            }
    }

    /// <summary>What the narrators tell has a group of its own, so its end takes nobody else's bubble away.</summary>
    private static bool LeavesBubbles(string talk)
    {
        var builder = new DialogueActBuilder();
        builder.AppendTranscript(talk);
        return builder.BuildMainAct().speeches.Where(static speech => speech is { extraInfo: null, IsVirtual: false })
            .GroupBy(static speech => speech.RuntimeGroupID).Any(static group => !group.Last().isEndOfGroup);
    }

    /// <summary>Reads the head of a speech as a talk does.</summary>
    private static IEnumerable<string> SpeakersOf(string head)
    {
        var builder = new DialogueActBuilder();
        builder.AppendTranscript($"{head}\n.\n.\n.\n");
        var speech = builder.BuildMainAct().speeches[0];
        return speech.IsSingle ? speech.targetObjectKey is { Length: > 0 } key ? [key] : [] : speech.lines.Select(line => line.key);
    }

    private static string NameOf(string file) => Path.GetRelativePath(ContentFolder.Root, file);
}
