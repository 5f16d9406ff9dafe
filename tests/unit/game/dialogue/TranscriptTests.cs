namespace Zyrel.Tests;

public class TranscriptTests
{
    private static DialogueActBuilder Read(string transcript)
    {
        var builder = new DialogueActBuilder();
        builder.AppendTranscript(transcript);
        return builder;
    }

    /// <summary>Who says what, in which group: "plimm@0: No."</summary>
    private static string[] Describe(DialogueAct? act) => act is null ? [] : [.. act.speeches.Select(speech => speech switch
    {
        { extraInfo: { } info } => $"{info.infoType} {info.param}",
        { IsSingle: true } => $"{speech.targetObjectKey}@{speech.RuntimeGroupID}: {speech.lineText}{Flags(speech)}",
        _ => $"{string.Join(" ", speech.lines.Select(line => $"{line.key}: {line.line}"))}{Flags(speech)}",
    })];

    private static string Flags(DialogueSpeech speech) => (speech.autoContinue ? $" auto {speech.extraDelay}" : "")
        + (speech.useAutoBackgroundBubbleStyle ? " overheard" : "") + (speech.isEndOfGroup ? " end" : "");

    [Fact]
    public void AScriptSaysWhoSpeaksAndHow()
    {
        var talk = Read("""
            // A comment, and a line that says nothing.
            Nobody.

              >>plimm
              It's only dark.
            >>korrin/2/auto:1.5
            // Sorry.
            >>_narrator1/end
            Nobody had.
            >>plimm/dunvey/end
            Forty-two.
            Forty-one.
            >>_x
            [wait:1]
            >>dunvey/auto:soon
            """);
        Assert.Equal([
            "plimm@0: It's only dark.", "korrin@2: // Sorry. auto 1.5", "_narrator1@-1: Nobody had. end",
            "plimm: Forty-two. dunvey: Forty-one. end", "_x@0: [wait:1]", "dunvey@0:  auto 1",
        ], Describe(talk.BuildMainAct()));
        Assert.True(talk.BuildMainAct().speeches[4].IsVirtual);
    }

    [Fact]
    public void TemplatesBelongToTheirAct()
    {
        var talk = Read("""
            <<3/auto:2/xauto
            @>gulls
            #:gulls
            <<dunvey/auto:0.5
            >>
            Forty-one.
            ##
            >>plimm
            Forty-two.
            #:gulls
            >>
            One is behind you.
            ##
            @@gulls
            <<
            >>plimm
            No.
            """);
        Assert.Equal(["SubActStart gulls", "plimm@3: Forty-two. overheard", "SubActWait gulls", "plimm@0: No."], Describe(talk.BuildMainAct()));
        Assert.Equal(["dunvey@0: Forty-one. auto 0.5 overheard", "dunvey@0: One is behind you. auto 0.5 overheard"], Describe(talk.BuildSubAct("gulls")));
        Assert.Null(talk.BuildSubAct("geese"));
        Assert.Equal([null, "gulls"], talk.BuildAllActs().Select(act => act.Name));
    }

    [Fact]
    public void WhereNobodyCanSpeakATalkIsOverAtOnce()
    {
        using var game = new TestGame();
        var list = game.Make("talk").Add<ActionList>(list => list.Actions.Add(new ActionZyrelTranscript
        {
            transcript = "@>gulls\n@@gulls\n>>plimm\nForty-two.\n#:gulls\n>>dunvey\nForty-one.",
        }));
        list.Run();
        game.Run(5);
        Assert.False(list.IsRunning);
    }

    [Fact]
    public void AFileHoldsManyTalks()
    {
        using var game = new TestGame();
        var file = ZyrelTranscriptHelper.ReadFromText("""
            A note to whoever writes here.
            === ZYREL_TRANSCRIPT_RECORD::pier.one
            === FROM::rail
            >>dunvey
            One.
            === END ===
            === SCENE_TEXT::ask-Option1
              Take it.
            === ZYREL_TRANSCRIPT_RECORD::pier.one
            >>dunvey
            Two.
            === END ===
            === ZYREL_TRANSCRIPT_RECORD::pier.cut
            >>dunvey
            """.ReplaceLineEndings("\r\n"));
        Assert.Equal(">>dunvey\nTwo.", file.GetTranscript("pier.one"));
        Assert.Equal("Take it.", file.GetSceneText("ask-Option1"));
        Assert.Null(file.GetTranscript("pier.cut"));
        Assert.Equal(["id conflict: pier.one", "the talk pier.cut has no end"], game.Errors);
    }
}
