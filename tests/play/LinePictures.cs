using System.Text.RegularExpressions;

namespace Zyrel.Play;

/// <summary>Keeps a picture of everything that is said, as soon as all of it can be read: to see whose face is free, and what it shows.</summary>
internal sealed partial class LinePictures(string folder)
{
    /// <summary>Frames in which whoever speaks finds the pose that goes with the words.</summary>
    public const int Settling = 20;

    private const int LongestName = 50;

    private readonly Dictionary<DialogueSpeech, int> frames = [];

    /// <summary>To be called after each frame.</summary>
    public void Look()
    {
        foreach (var bubble in Scenes.FindAll<DialogueTextBubble>())
        {
            if (bubble is not { speech: { } speech, HasWords: true, IsClosing: false } || bubble.IsTypewriterInProgress() && !bubble.isAutoplay) continue;
            var due = bubble.isAutoplay ? 5 * Settling : Settling;
            if ((frames[speech] = frames.GetValueOrDefault(speech) + 1) == due) Screen.SavePicture(Path.Combine(folder, NameOf(speech)));
        }
    }

    private static string NameOf(DialogueSpeech speech)
    {
        var line = speech.IsSingle ? speech.lineText : speech.lines[0].line;
        var words = NoWords().Replace(line, "-").Trim('-');
        return $"{Scenes.Active.Name}-{speech.targetObjectKey}-{words[..Math.Min(words.Length, LongestName)]}.png";
    }

    /// <summary>Marks, and what does not belong into the name of a file.</summary>
    [GeneratedRegex(@"(\[[^\]]*\]|\W)+")]
    private static partial Regex NoWords();
}
