using System.Text.RegularExpressions;

namespace Zyrel.Tests;

/// <summary>Whether whatever anybody says looks well on the paper it is said on, in every language.</summary>
public sealed class TalkPaperCheck : IDisposable
{
    private const int MostLines = 3;
    private readonly TestPlayer player = new();

    public void Dispose() => player.Dispose();

    [Theory]
    [InlineData("en-us")]
    [InlineData("zh-cn")]
    [InlineData("zh-Hant")]
    [InlineData("ja-jp")]
    public void NothingIsTooLongOrTornInTheMiddleOfAPhrase(string locale)
    {
        ZyrelDataManager.Instance.SetLocaleKey(locale);
        var (bubble, strip) = (Make("ui/speech-bubble"), Make("ui/narration-left"));
        var folder = locale == "en-us" ? "scenes" : $"text/{locale}";
        var faults = new List<string>();
        foreach (var file in Directory.GetFiles(ContentFolder.PathOf(folder), "*.talk.txt"))
        {
            var paper = bubble;
            foreach (var line in File.ReadLines(file))
            {
                if (line.StartsWith(">>", StringComparison.Ordinal)) paper = line.StartsWith(">>_narrator", StringComparison.Ordinal) ? strip : bubble;
                if (line == "" || line.StartsWith(">>", StringComparison.Ordinal) || line.StartsWith("<<", StringComparison.Ordinal) || line.StartsWith("===", StringComparison.Ordinal)) continue;
                // Marks in square brackets are not read.
                paper.speechText.Words = Regex.Replace(line, @"\[[^\]]*\]", "");
                paper.Object.Get<TextPaper>()!.Fit();
                var lines = LinesOf(paper.speechText.CurrentLayout);
                if (lines.Length > MostLines || lines.Skip(1).Any(IsTorn)) faults.Add($"{Path.GetFileName(file)}: {string.Join('|', lines.Select(line => line.Words))}");
            }
        }
        Assert.Empty(faults);
    }

    private static DialogueTextBubble Make(string template)
    {
        var paper = Assets.Get<Template>(template).Make<DialogueTextBubble>();
        paper.Initialize();
        return paper;
    }

    private static (string Before, string Words)[] LinesOf(TextLayout layout) =>
        [.. layout.Lines.Zip(layout.Lines.Skip(1).Select(next => next.First).Append(layout.Text.Length), (line, end) => (layout.Text[..line.First], layout.Text[line.First..end]))];

    private static bool IsTorn((string Before, string Words) line) =>
        line.Before is [.., var earlier, var before] && !char.IsWhiteSpace(before) && Text.Breaks?.Invoke(earlier, before, line.Words[0]) < LineBreak.Good;
}
