namespace Zyrel.Benchmarks;

/// <summary>A frame in which six people type at once.</summary>
internal static class SixSpeakers
{
    private static readonly string[] speakers = ["korrin", "plimm", "dunvey", "admiral", "hook", "_narrator1"];
    private static readonly string words = string.Join(" ", Enumerable.Repeat("The Zyrel is due at half past nine.", 6));

    public static Action Prepare()
    {
        var frame = StageFrame.Prepare();
        var screen = FrameworkEventHandler.Instance!.DialogueUIZyrel!;
        return () =>
        {
            foreach (var (group, speaker) in speakers.Index())
            {
                var speech = new DialogueSpeech { targetObjectKey = speaker, lineText = words, groupID = 10 + group, isEndOfGroup = true };
                if (screen.FindContext(speech.RuntimeGroupID) is null or { IsIdle: true }) screen.AddSpeechLine(speech, isBackground: true);
            }
            frame();
        };
    }
}
