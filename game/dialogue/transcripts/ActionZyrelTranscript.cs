namespace Zyrel;

/// <summary>Plays a whole talk, and is done when its main act is over.</summary>
[ShortForm("talk {transcriptID}")]
[ShortForm("talks {inTurn}")]
[ShortForm("do {marks}")]
public sealed class ActionZyrelTranscript : TalkAction
{
    public enum SourceMode { Default, Reference }

    /// <summary>More than any talk begins in one frame: an act that begins itself would never stop.</summary>
    private const int MostSteps = 1000;

    private readonly List<DialogueActContext> subContexts = [];
    private DialogueActBuilder builder = new();
    private DialogueActContext? mainContext;
    private int timesPlayed;
    private string locale = "";

    /// <summary>The script, unless the scene has one under the id.</summary>
    public string transcript = "";
    public string transcriptID = "";
    public SourceMode sourceMode;

    /// <summary>Talks of which each time the next one is played; the last one is repeated.</summary>
    public string[] inTurn = [];

    /// <summary>For a script of marks alone, in which nobody speaks: "[subject:korrin][moveto:porch]".</summary>
    public string marks { set => transcript = $">>_x\n{value}"; }

    public override string Title => "_Zyrel Transcript";
    public override string Description => "Zyrel dialogue act transcript actions.";

    public bool IsSourceRef => sourceMode == SourceMode.Reference;

    /// <summary>The acts that are under way, the main one first.</summary>
    public IEnumerable<DialogueActContext> EnumerateBuiltContexts() =>
        mainContext is null ? subContexts : subContexts.Prepend(mainContext);

    public string GetTranscriptText()
    {
        var isReferred = transcriptID != "" && (IsSourceRef || ZData.Config.localizationConfig.forceLocalizeTranscript);
        if (isReferred && L10N.Transcript(transcriptID, ParentList?.Object.Scene) is { } words) return words;
        if (transcriptID != "" && transcript == "") Log.Error($"{ParentList}: there is no talk {transcriptID}");
        return transcript;
    }

    public override float Run()
    {
        if (!IsRunning) Begin();
        else if (locale != ZData.Common.localeKey) Translate();
        if (mainContext is { IsDue: true } main) Process(main);
        // An act that begins here, or has waited for another one's end, has its turn in the same frame.
        for (var left = MostSteps; subContexts.Find(static context => context.IsDue) is { } context; left--)
            if (left > 0) Process(context);
            else EndSubActs(context.Act.Name);
        if (!mainContext!.IsEnd) return NextFrame;
        // Nobody plays the other acts on; what they were just saying takes its bubbles along.
        foreach (var context in subContexts) context.GetCurrentSpeech()?.isEndOfGroup = true;
        return Done;
    }

    protected override void Break()
    {
        foreach (var context in EnumerateBuiltContexts().ToArray())
            if (context.GetCurrentSpeech() is { extraInfo: null } speech)
                DialogueUIZyrel.Current?.Withdraw(speech);
    }

    private bool IsBackgroundActionList => ParentList is { InBackground: true };

    private void Begin()
    {
        IsRunning = true;
        subContexts.Clear();
        if (inTurn.Length > 0) transcriptID = inTurn[Math.Min(timesPlayed++, inTurn.Length - 1)];
        ReadTranscript();
        mainContext = new(builder.BuildMainAct());
    }

    private void ReadTranscript()
    {
        locale = ZData.Common.localeKey;
        builder = new();
        builder.AppendTranscript(GetTranscriptText());
    }

    /// <summary>Goes on in the language that the player has chosen meanwhile, beginning with what is being said.</summary>
    private void Translate()
    {
        ReadTranscript();
        foreach (var context in EnumerateBuiltContexts())
            if ((context.Act.Name is { } name ? builder.BuildSubAct(name) : builder.BuildMainAct()) is { } act) context.Act.TakeWords(act);
        DialogueUIZyrel.Current?.RefreshWords();
    }

    private void Process(DialogueActContext context)
    {
        context.IsDue = false;
        if (context.GetCurrentSpeech() is not { } speech) return;
        switch (speech.extraInfo)
        {
            case null:
                Say(speech, context);
                return;
            case { infoType: DialogueExtraInfoType.SubActStart, param: var name }:
                if (builder.BuildSubAct(name) is { } act) subContexts.Add(new(act));
                break;
            case { infoType: DialogueExtraInfoType.SubActWait, param: var name } when subContexts.Exists(other => other.Act.Name == name) && !IsAwaitedBy(name, context):
                context.AwaitedAct = name;
                return;
        }
        Continue(context);
    }

    /// <summary>Whether an act waits, itself or through others, for the one that is about to wait for it.</summary>
    private bool IsAwaitedBy(string? name, DialogueActContext context)
    {
        for (var left = subContexts.Count + 1; left > 0 && name is not null; left--)
        {
            if (name == context.Act.Name) return true;
            name = subContexts.Find(other => other.Act.Name == name)?.AwaitedAct;
        }
        return false;
    }

    private void EndSubActs(string? name)
    {
        Log.Error($"{ParentList}: the act \"{name}\" begins itself again and again");
        subContexts.Clear();
        if (mainContext!.AwaitedAct is null) return;
        mainContext.AwaitedAct = null;
        Continue(mainContext);
    }

    private void Say(DialogueSpeech speech, DialogueActContext context)
    {
        speech.onSpeechEnd = _ => Continue(context);
        if (DialogueUIZyrel.Current is { } screen)
        {
            try
            {
                screen.AddSpeechLine(speech, IsBackgroundActionList);
            }
            catch (Exception error)
            {
                Log.Error($"{ParentList}: a talk goes on without one of its lines: {error}");
                speech.CallOnSpeechEndOnlyOnce();
            }
            return;
        }
        // Where nobody can speak, the act is over.
        while (context.Continue()) { }
        Continue(context);
    }

    private void Continue(DialogueActContext context)
    {
        context.IsDue = context.Continue();
        if (context.IsDue || !subContexts.Remove(context)) return;
        foreach (var other in EnumerateBuiltContexts().ToArray())
            if (other.AwaitedAct == context.Act.Name)
            {
                other.AwaitedAct = null;
                Continue(other);
            }
    }
}
