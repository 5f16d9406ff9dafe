using System.Collections;

namespace Zyrel.Adventure;

/// <summary>Something said; nobody says what is told.</summary>
public sealed record SpeechLine(Character? Who, string Text, int Id = 0, bool IsAuto = false);

/// <summary>Lets lines be said one after another, and tells those who show them. The text reaches them as it was written.</summary>
public static class Speech
{
    /// <summary>In seconds: a press that comes so soon after the last letter was still meant for the letters.</summary>
    public const float LateForLetters = 0.25f;

    /// <summary>How long a line that goes on by itself stays, besides its reading time.</summary>
    private const float Pause = 1;

    public static event Action<SpeechLine>? Started;
    public static event Action<SpeechLine>? ScrollStarted;
    public static event Action<SpeechLine>? ScrollEnded;

    /// <summary>All of the text is there, because it was read out or because the player was in a hurry.</summary>
    public static event Action<SpeechLine>? ScrollCompleted;
    public static event Action<SpeechLine>? Stopped;

    /// <summary>Raised with key and value as the text comes to a mark such as "[clear:x]".</summary>
    public static event Action<SpeechLine, string, string>? TokenReached;

    /// <summary>How fast the player's language is read.</summary>
    public static float CharactersPerSecond { get; set; } = 30;

    /// <summary>The keys of those marks.</summary>
    public static IReadOnlyList<string> EventTokens { get; set; } = [];

    /// <summary>The steps of saying a line: a confirmation first completes it and then ends it.</summary>
    public static IEnumerator Say(SpeechLine line)
    {
        Started?.Invoke(line);
        ScrollStarted?.Invoke(line);
        var isHurried = false;
        var length = 0;
        // It takes as long as what the player reads, not as its key.
        var words = Labels.Localize(line.Text);
        for (var (place, time) = (0, 0f); place < words.Length && !isHurried; place++)
        {
            if (SkipMark(line, words, ref place)) continue;
            length++;
            for (time -= 1 / CharactersPerSecond; time < 0 && !isHurried; time += Clock.Delta)
            {
                yield return null;
                isHurried = PlayerInput.Control.IsConfirmed && !line.IsAuto;
            }
        }
        if (!isHurried) ScrollEnded?.Invoke(line);
        ScrollCompleted?.Invoke(line);
        if (line.IsAuto) yield return Wait.For(Pause + length / CharactersPerSecond);
        else
        {
            if (!isHurried) yield return Wait.For(LateForLetters);
            do yield return null;
            while (!PlayerInput.Control.IsConfirmed);
        }
        End(line);
    }

    /// <summary>Says that a line is over.</summary>
    public static void End(SpeechLine line) => Stopped?.Invoke(line);

    /// <summary>Marks take no time; true when there is one at this place, which then is its end.</summary>
    private static bool SkipMark(SpeechLine line, string text, ref int place)
    {
        if (text[place] != '[' || text.IndexOf(']', place) is not (>= 0 and var end)) return false;
        if (text[(place + 1)..end].Split(':', 2) is not [var key, var value]) return false;
        if (EventTokens.Contains(key)) TokenReached?.Invoke(line, key, value);
        place = end;
        return true;
    }
}
