using System.Text.Json;

namespace Zyrel.Engine;

/// <summary>One file written by an author, and what is wrong with it.</summary>
internal sealed class ContentFile
{
    /// <summary>Files name one another, so only one thread reads at a time.</summary>
    public static readonly Lock Reading = new();

    private readonly byte[] text;

    private ContentFile(string name, byte[] text, Node root) => (Name, this.text, Root) = (name, text, root);

    /// <summary>Its place in the content folder, "scenes/start.json".</summary>
    public string Name { get; }
    public Node Root { get; }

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
            return new(name, text, Node.Parse(text));
        }
        catch (JsonException error)
        {
            var reason = error.Message.Split(" LineNumber")[0];
            Log.Error($"{name}({error.LineNumber + 1}): {reason}");
            return null;
        }
    }

    /// <summary>Tells the author about a mistake; reading goes on.</summary>
    public void Report(Node place, string mistake)
    {
        var line = text.AsSpan(0, place.Position).Count((byte)'\n') + 1;
        Log.Error($"{Name}({line}): {mistake}");
    }
}
