using System.Globalization;

namespace Zyrel;

/// <summary>Reads the script of a talk.</summary>
/// <remarks>
/// ">>plimm" and the line below it let Plimm say that line; "&lt;&lt;plimm/auto" says how all that follow begin.
/// "#:name" opens an act of its own and "##" leads back; "@>name" begins it beside this one, "@@name" waits for it.
/// </remarks>
public sealed class DialogueActBuilder
{
    private const string TemplateLinePrefix = "<<";
    private const string SubjectLinePrefix = ">>";
    private const string CommentLinePrefix = "//";
    private const string SubActScopeStartPrefix = "#:";
    private const string SubActScopeEndPrefix = "##";
    private const string SubActStartPrefix = "@>";
    private const string SubActWaitPrefix = "@@";
    private static readonly string[] AttributeLineSeparators = [TemplateLinePrefix, SubjectLinePrefix, "/"];

    private readonly Draft main = new();
    private readonly OrderedDictionary<string, Draft> subacts = [];

    private sealed class Draft
    {
        public DialogueSpeech Template = new();
        public readonly List<DialogueSpeech> Speeches = [];
    }

    public DialogueAct BuildMainAct() => new(null, [.. main.Speeches]);

    /// <summary>Null when nothing happens in an act of this name. Each one has speeches of its own, since an act may begin more than once.</summary>
    public DialogueAct? BuildSubAct(string name) =>
        subacts.TryGetValue(name, out var draft) && draft.Speeches.Count > 0
            ? new(name, [.. draft.Speeches.Select(static speech => new DialogueSpeech(speech) { extraInfo = speech.extraInfo, refLineNumber = speech.refLineNumber })])
            : null;

    public IEnumerable<DialogueAct> BuildAllActs() => subacts.Keys.Select(BuildSubAct).OfType<DialogueAct>().Prepend(BuildMainAct());

    /// <param name="includeComments">Writers' remarks become entries of their own, which the game passes over.</param>
    public void AppendTranscript(string transcript, bool includeComments = false)
    {
        var lines = transcript.ReplaceLineEndings("\n").Split('\n', StringSplitOptions.TrimEntries);
        var act = main;
        for (var i = 0; i < lines.Length; i++)
        {
            var line = lines[i];
            if (Begins(CommentLinePrefix) && !includeComments) continue;
            if (Begins(CommentLinePrefix)) Steer(DialogueExtraInfoType.Comment, line);
            else if (Begins(SubActScopeStartPrefix)) act = GetSubAct(line[SubActScopeStartPrefix.Length..]);
            else if (Begins(SubActScopeEndPrefix)) act = main;
            else if (Begins(TemplateLinePrefix)) ReadAttributes(line, act.Template = new(), isTemplate: true);
            else if (Begins(SubjectLinePrefix))
            {
                var speech = new DialogueSpeech(act.Template) { refLineNumber = i + 1 };
                ReadAttributes(line, speech, isTemplate: false);
                // What is said is taken as it stands, whatever it begins with.
                if (speech.IsSingle) speech.lineText = Next();
                else speech.lines.ForEach(part => part.line = Next());
                act.Speeches.Add(speech);
            }
            else if (Begins(SubActStartPrefix)) Steer(DialogueExtraInfoType.SubActStart, line[SubActStartPrefix.Length..]);
            else if (Begins(SubActWaitPrefix)) Steer(DialogueExtraInfoType.SubActWait, line[SubActWaitPrefix.Length..]);

            bool Begins(string prefix) => line.StartsWith(prefix, StringComparison.Ordinal);
            void Steer(DialogueExtraInfoType type, string param) => act.Speeches.Add(new() { extraInfo = new(type, param) });
            string Next() => ++i < lines.Length ? lines[i] : "";
        }
    }

    private Draft GetSubAct(string name)
    {
        if (!subacts.TryGetValue(name, out var draft)) subacts[name] = draft = new();
        return draft;
    }

    private static void ReadAttributes(string line, DialogueSpeech speech, bool isTemplate)
    {
        foreach (var piece in line.Split(AttributeLineSeparators, StringSplitOptions.RemoveEmptyEntries))
            switch (piece.Split(':', 2, StringSplitOptions.RemoveEmptyEntries))
            {
                case ["auto", .. var delay]:
                    speech.autoContinue = true;
                    speech.useAutoBackgroundBubbleStyle |= isTemplate;
                    if (delay is [var text] && float.TryParse(text, CultureInfo.InvariantCulture, out var seconds)) speech.extraDelay = seconds;
                    break;
                case ["xauto"]: speech.autoContinue = false; break;
                case ["end"]: speech.isEndOfGroup = true; break;
                case ["xend"]: speech.isEndOfGroup = false; break;
                case [var number] when int.TryParse(number, out var group): speech.groupID = group; break;
                case [var subject]: speech.AddSubject(subject); break;
            }
    }
}
