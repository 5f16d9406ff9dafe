using System.Collections.Concurrent;
using System.Reflection;
using System.Text.Json;
using System.Text.RegularExpressions;

namespace Zyrel.Engine;

/// <summary>Turns "take oar" into the long form { "item": "oar" } of an ActionInventory, so that one way of reading does for both.</summary>
internal sealed partial class ShortForm
{
    private static readonly ConcurrentDictionary<Type, ShortForm[]> known = new();

    private readonly string form;
    private readonly string[] also;
    private readonly Lazy<Regex> pattern;

    private ShortForm(Type type, string form, string[] also)
    {
        (Type, this.form, this.also) = (type, form, also);
        pattern = new(() => new($"^{Gap.Replace(Regex.Escape(form).Replace(@"\{", "{"), PatternOf)}$", RegexOptions.CultureInvariant));
    }

    /// <summary>The record that this form makes.</summary>
    public Type Type { get; }

    [GeneratedRegex(@"\{(\w+)}")]
    private static partial Regex Gap { get; }

    /// <summary>All forms of a type, and of those that can stand in its place. The more a form says itself, the earlier it is tried: "show detail 3" shows no thing called "detail 3".</summary>
    public static ShortForm[] Of(Type expected) => known.GetOrAdd(expected, static expected =>
        [.. from type in TypeNames.Under(expected)
            from short_ in type.GetCustomAttributes<ShortFormAttribute>(inherit: false)
            from form in short_.Forms
            orderby form.IndexOf('{') is var start && start < 0 ? form.Length : start descending
            select new ShortForm(type, form, short_.Also)]);

    /// <summary>The long form of what the author wrote; null when it is something else.</summary>
    public Node? Expand(Node written)
    {
        var start = form.IndexOf('{');
        if (!written.Text.StartsWith(start < 0 ? form : form[..start], StringComparison.Ordinal)) return null;
        if (pattern.Value.Match(written.Text) is not { Success: true } match) return null;
        var record = new Node(written.Name, JsonValueKind.Object, written.Position);
        foreach (Match gap in Gap.Matches(form)) Add(gap.Groups[1].Value, match.Groups[gap.Groups[1].Value].Value);
        foreach (var member in also)
        {
            var parts = member.Split(": ", 2);
            Add(parts[0], Gap.Replace(parts[1], gap => match.Groups[gap.Groups[1].Value].Value));
        }
        return record;

        void Add(string member, string text) => record.Items.Add(Value(member, Members.Of(Type)[member]!.Type, text, written.Position));
    }

    public override string ToString() => form;

    /// <summary>Numbers and names are one word; anything else may have several.</summary>
    private string PatternOf(Match gap)
    {
        var type = Members.Of(Type)[gap.Groups[1].Value]?.Type ?? throw new InvalidOperationException($"{Type.Name} has no member for \"{form}\"");
        var word = type.IsEnum || type == typeof(bool) ? @"\w+" : type.IsPrimitive ? @"-?[\d.]+" : ".+?";
        return $"(?<{gap.Groups[1].Value}>{word})";
    }

    private static Node Value(string name, Type type, string text, int position)
    {
        if (Shapes.Of(type) != Shape.List) return Node.Word(name, type, position, text);
        var list = new Node(name, JsonValueKind.Array, position);
        foreach (var entry in text.Split(", ")) list.Items.Add(Node.Word("", Shapes.EntryOf(type)!, position, entry));
        return list;
    }
}
