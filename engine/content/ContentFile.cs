using System.Text.Json;

namespace Zyrel.Engine;

/// <summary>One file written by an author, and what is wrong with it.</summary>
internal sealed class ContentFile
{
    /// <summary>Files name one another, so only one thread reads at a time.</summary>
    public static readonly Lock Reading = new();

    private ContentFile(string name, byte[] text, Node root) => (Name, Text, Root) = (name, text, root);

    /// <summary>Its place in the content folder, "scenes/start.json".</summary>
    public string Name { get; }
    public byte[] Text { get; }
    public Node Root { get; }

    /// <summary>Stands for a file that cannot be read, so that the game goes on with what goes without saying.</summary>
    public static ContentFile Empty(string name) => new(name, "{}"u8.ToArray(), Node.Parse("{}"u8));

    /// <summary>Reads a file; null, after saying why, when there is nothing to read.</summary>
    public static ContentFile? Open(string name)
    {
        byte[] text;
        try
        {
            text = File.ReadAllBytes(ContentFolder.PathOf(name));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error($"{name}: cannot be read ({error.Message})");
            return null;
        }
        if (text.AsSpan().StartsWith("\uFEFF"u8)) text = text[3..];
        try
        {
            var file = new ContentFile(name, text, Node.Parse(text));
            file.ReportTwins(file.Root);
            return file;
        }
        catch (JsonException error)
        {
            var reason = error.Message.Split(" LineNumber")[0];
            Log.ErrorIn(name, error.LineNumber + 1 ?? 1, reason);
            return null;
        }
    }

    /// <summary>Tells the author about a mistake; reading goes on.</summary>
    public void Report(Node place, string mistake) => Log.ErrorIn(Name, LineOf(place), mistake);

    public int LineOf(Node place) => Text.AsSpan(0, place.Position).Count((byte)'\n') + 1;

    private void ReportTwins(Node node)
    {
        var names = new HashSet<string>();
        foreach (var item in node.Items)
        {
            if (node.Kind == JsonValueKind.Object && !names.Add(item.Name)) Report(item, $"\"{item.Name}\" is written twice");
            ReportTwins(item);
        }
    }
}
