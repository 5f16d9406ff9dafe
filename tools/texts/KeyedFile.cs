using System.Text;
using System.Text.Json;

namespace Zyrel.Texts;

/// <summary>A config file or scene in which words get keys. All else stays as its author wrote it.</summary>
internal sealed class KeyedFile(string name)
{
    private readonly ContentFile file = ContentFile.Open(name)!;
    private readonly List<(int Start, int End, string Key)> keys = [];

    public Node Root => file.Root;

    /// <summary>Puts a key in the place of words.</summary>
    public void Replace(Node words, string key)
    {
        var reader = new Utf8JsonReader(file.Text.AsSpan(words.Position));
        reader.Read();
        keys.Add((words.Position + 1, words.Position + (int)reader.BytesConsumed - 1, key));
    }

    /// <summary>Puts a key before words, which players don't read any more then, but authors do.</summary>
    /// <param name="place">How many letters stay in front of it.</param>
    public void Insert(Node words, int place, string key) => keys.Add((words.Position + 1 + place, words.Position + 1 + place, key));

    public void Warn(Node place, string fault) => Log.Warning($"{name}({file.LineOf(place)}): {fault}");

    public void Save()
    {
        if (keys.Count == 0) return;
        var text = file.Text.ToList();
        foreach (var (start, end, key) in keys.OrderByDescending(key => key.Start))
        {
            text.RemoveRange(start, end - start);
            text.InsertRange(start, Encoding.UTF8.GetBytes($"$<{key}>"));
        }
        WholeFile.Write(ContentFolder.PathOf(name), $"words that have keys now: {keys.Count}", path => File.WriteAllBytes(path, [.. text]));
    }
}
