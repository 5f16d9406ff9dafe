/*
 * Builds on the stage frame and keeps six background speeches going in it. The last speech of each
 * speaker is remembered, and a new one is added as soon as that has ended.
 */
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
        // All null at first, so the first run lets all six begin.
        var speeches = new DialogueSpeech?[speakers.Length];
        return () =>
        {
            // Each speaker has a group of their own, 10 to 15, and is renewed independently of the
            // others.
            for (var i = 0; i < speeches.Length; i++)
                if (speeches[i] is null or { isSpeechEnd: true })
                    screen.AddSpeechLine(speeches[i] = new() { targetObjectKey = speakers[i], lineText = words, groupID = 10 + i, isEndOfGroup = true }, isBackground: true);
            frame();
        };
    }
}
