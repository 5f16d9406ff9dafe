using System.Text.Json;

namespace Zyrel.Engine;

/// <summary>One value as written in a content file; it knows where it stands.</summary>
internal sealed class Node(string name, JsonValueKind kind, int position, string text = "")
{
    /// <summary>The name that the value was written under, if any.</summary>
    public string Name { get; } = name;
    public JsonValueKind Kind { get; } = kind;

    /// <summary>The text of a string, or the digits of a number.</summary>
    public string Text { get; } = text;
    public int Position { get; } = position;
    public List<Node> Items { get; } = kind is JsonValueKind.Object or JsonValueKind.Array ? [] : none;

    private static readonly List<Node> none = [];
    private static readonly JsonReaderOptions options =
        new() { CommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true, MaxDepth = 256 };

    public Node? this[string name] => Kind == JsonValueKind.Object ? Items.Find(item => item.Name == name) : null;

    /// <summary>The same record with some of its members only.</summary>
    public Node Where(Predicate<Node> isWanted)
    {
        var part = new Node(Name, Kind, Position);
        part.Items.AddRange(Items.FindAll(isWanted));
        return part;
    }

    /// <summary>A record with this value as its only member: the long form of what may also be written short.</summary>
    public Node AsMember(string member)
    {
        var value = new Node(member, Kind, Position, Text);
        value.Items.AddRange(Items);
        var record = new Node(Name, JsonValueKind.Object, Position);
        record.Items.Add(value);
        return record;
    }

    /// <summary>A word from the midst of a text, as if it stood in the file by itself.</summary>
    public static Node Word(string name, Type type, int position, string text)
    {
        var kind = type == typeof(bool) && bool.TryParse(text, out var yes) ? yes ? JsonValueKind.True : JsonValueKind.False
            : type.IsPrimitive ? JsonValueKind.Number : JsonValueKind.String;
        return new(name, kind, position, text);
    }

    /// <exception cref="JsonException">The text is no JSON.</exception>
    public static Node Parse(ReadOnlySpan<byte> text)
    {
        var reader = new Utf8JsonReader(text, options);
        try
        {
            reader.Read();
            var root = Read(ref reader, "");
            reader.Read();
            return root;
        }
        catch (InvalidOperationException)
        {
            var line = text[..(int)reader.TokenStartIndex].Count((byte)'\n');
            throw new JsonException("a letter is not written in UTF-8", null, line, null);
        }
    }

    private static Node Read(ref Utf8JsonReader reader, string name)
    {
        var position = (int)reader.TokenStartIndex;
        switch (reader.TokenType)
        {
            case JsonTokenType.StartObject:
                var record = new Node(name, JsonValueKind.Object, position);
                while (reader.Read() && reader.TokenType != JsonTokenType.EndObject)
                {
                    var member = reader.GetString()!;
                    reader.Read();
                    record.Items.Add(Read(ref reader, member));
                }
                return record;
            case JsonTokenType.StartArray:
                var list = new Node(name, JsonValueKind.Array, position);
                while (reader.Read() && reader.TokenType != JsonTokenType.EndArray) list.Items.Add(Read(ref reader, ""));
                return list;
            case JsonTokenType.String:
                return new(name, JsonValueKind.String, position, reader.GetString()!);
            case JsonTokenType.Number:
                return new(name, JsonValueKind.Number, position, System.Text.Encoding.ASCII.GetString(reader.ValueSpan));
            case JsonTokenType.True:
                return new(name, JsonValueKind.True, position);
            case JsonTokenType.False:
                return new(name, JsonValueKind.False, position);
            default:
                return new(name, JsonValueKind.Null, position);
        }
    }
}
