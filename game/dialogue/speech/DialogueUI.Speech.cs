using System.Collections;

namespace Zyrel;

public sealed partial class DialogueUI
{
    private const float defaultEndSpeechDelay = 0.1f;

    /// <summary>In the order in which they spoke last.</summary>
    private readonly List<Speaker> speakers = [];
    private readonly List<DialogueSpeechBubble> speechBubblePool = [];
    private readonly Dictionary<int, float> groupedEndSpeechDelay = [];
    private readonly Dictionary<int, Routine> groupedStopSpeechRoutines = [];
    private DialogueSpeechBubble? narrationBubble;

    public Template speechBubbleTemplate;
    public Template narrationBubbleTemplate;

    private sealed record Speaker(SpeechLine Line, int Group, DialogueSpeechBubble Bubble);

    /// <summary>Shows a line. Marks in it say to which group it belongs, and how long the group stays when it has ended.</summary>
    public void StartSpeech(SpeechLine line)
    {
        var property = FrameworkCustomSpeechToken.ParseSpeechLineProperty(line.Text, out var text);
        var group = line.Who is null ? DialogueSpeech.NarrationGroupID : property.speechGroupId ?? 0;
        var known = speakers.Find(speaker => speaker.Line.Who == line.Who);
        if (known is not null) speakers.Remove(known);
        var bubble = known?.Bubble ?? GetFreeBubble(line.Who);
        speakers.Add(new(line, group, bubble));

        KeepGroup(group);
        groupedEndSpeechDelay[group] = property.speechRemainTime ?? defaultEndSpeechDelay;
        bubble.isAutoplay = line.IsAuto;
        bubble.SetFollowObject(line.Who?.Object);
        bubble.SetSpeechText(text);
        foreach (var speaker in speakers) speaker.Bubble.SetHighlight(speaker == speakers.FindLast(other => other.Group == speaker.Group));
    }

    public void CompleteSpeechScroll(SpeechLine line) => Find(line)?.Bubble.FinishBubble(false);

    /// <summary>Takes the whole group away after a moment, unless somebody of it speaks again.</summary>
    public void StopSpeech(SpeechLine line)
    {
        if (Find(line) is not { } stopped) return;
        stopped.Bubble.FinishBubble(true);
        KeepGroup(stopped.Group);
        groupedStopSpeechRoutines[stopped.Group] = Start(EndGroup(stopped.Group));
    }

    public void SpeechToken(SpeechLine line, string key, string value) => Log.Info($"SpeechToken: {line.Who?.Object.Name}: {key}:{value}");

    /// <summary>Null for somebody who has begun another line since, if only with the same words.</summary>
    private Speaker? Find(SpeechLine line) => speakers.Find(speaker => ReferenceEquals(speaker.Line, line));

    private DialogueSpeechBubble GetFreeBubble(Character? who)
    {
        var bubble = who is null ? narrationBubble : speechBubblePool.Find(static bubble => !bubble.Object.Active);
        if (bubble is null)
        {
            bubble = (who is null ? narrationBubbleTemplate : speechBubbleTemplate).Make<DialogueSpeechBubble>(Object);
            if (who is null) narrationBubble = bubble;
            else speechBubblePool.Add(bubble);
        }
        bubble.Object.Active = true;
        bubble.Initialize();
        bubble.AnimatePopup(isPopup: true);
        return bubble;
    }

    /// <summary>Calls off its end.</summary>
    private void KeepGroup(int group)
    {
        if (groupedStopSpeechRoutines.Remove(group, out var ending)) Stop(ending);
    }

    private IEnumerator EndGroup(int group)
    {
        yield return RoutineYields.WaitForSeconds(groupedEndSpeechDelay[group]);
        foreach (var speaker in speakers)
            if (speaker.Group == group)
            {
                speaker.Bubble.ResetBubble();
                speaker.Bubble.Object.Active = false;
            }
        speakers.RemoveAll(speaker => speaker.Group == group);
    }
}
