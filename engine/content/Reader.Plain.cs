using System.Globalization;
using System.Reflection;
using System.Text.Json;

namespace Zyrel.Engine;

internal sealed partial class Reader
{
    private object ReadPlain(Node node, Type type)
    {
        if (type == typeof(string)) return node.Kind == JsonValueKind.String ? node.Text : Refuse(node, "a text in \" \"");
        if (type == typeof(bool))
            return node.Kind is JsonValueKind.True or JsonValueKind.False ? node.Kind == JsonValueKind.True : Refuse(node, "true or false");
        if (type.IsEnum) return ReadEnum(node, type);
        return type.IsPrimitive ? ReadNumber(node, type) : Parse(node, type);
    }

    private object ReadEnum(Node node, Type type)
    {
        // Numbers are refused: their meaning would change silently when a name is added.
        if (node is { Kind: JsonValueKind.String, Text: [not (>= '0' and <= '9') and not '-', ..] }
            && Enum.TryParse(type, node.Text, ignoreCase: true, out var value)) return value;
        return Refuse(node, $"one of {string.Join(", ", Enum.GetNames(type).Select(JsonNamingPolicy.CamelCase.ConvertName))}");
    }

    private object ReadNumber(Node node, Type type)
    {
        try
        {
            if (node.Kind == JsonValueKind.Number) return Convert.ChangeType(node.Text, type, CultureInfo.InvariantCulture);
        }
        catch (Exception error) when (error is FormatException or OverflowException) { }
        return Refuse(node, type == typeof(float) || type == typeof(double) ? "a number" : "a whole number");
    }

    /// <summary>Types that read themselves from a short text, such as colours, have a method "Parse" that gives null for nonsense.</summary>
    private object Parse(Node node, Type type)
    {
        var parse = type.GetMethod("Parse", BindingFlags.Public | BindingFlags.Static, [typeof(string)]);
        if (parse is null) return Refuse(node, $"{{ the members of {type.Name} }}");
        return (node.Kind == JsonValueKind.String ? parse.Invoke(null, [node.Text]) : null) ?? Refuse(node, $"a {type.Name} in \" \"");
    }

    private static Node Word(string text, Type type, Node place) => Node.Word(place.Name, type, place.Position, text);
}
