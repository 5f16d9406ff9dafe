using System.Collections;
using System.Text.Json;

namespace Zyrel.Engine;

/// <summary>Turns what an author wrote into objects, records and values. A mistake is reported and skipped.</summary>
internal sealed partial class Reader(ContentFile file)
{
    private static readonly object nothing = new();

    /// <summary>Every asset that the file names.</summary>
    public HashSet<Asset> Assets { get; } = [];

    /// <summary>Reads one value of a known type; false, after saying why, when it is none.</summary>
    public bool TryRead<T>(Node node, out T value)
    {
        var read = Read(node, typeof(T));
        value = read == nothing ? default! : (T)read!;
        return read != nothing;
    }

    /// <summary>Sets the members of a component or record that the file gives.</summary>
    public void Fill(object target, Node node)
    {
        var type = target.GetType();
        if (node.Kind != JsonValueKind.Object)
        {
            if (Members.Of(type).Main is not { } main)
            {
                file.Report(node, $"expected {{ the members of {type.Name} }}");
                return;
            }
            node = node.AsMember(main.Name);
        }
        foreach (var entry in node.Items)
        {
            if (Members.Of(type)[entry.Name] is not { } member)
            {
                file.Report(entry, $"{type.Name} has no \"{entry.Name}\"; it has {Members.Of(type)}");
                continue;
            }
            var value = Read(entry, member.Type, member.CanRead && Shapes.Of(member.Type) == Shape.Record ? member.Get(target) : null);
            if (value == nothing) continue;
            try
            {
                member.Set(target, value);
            }
            catch (Exception error)
            {
                file.Report(entry, $"{type.Name} refuses \"{entry.Name}\": {error.Message}");
            }
        }
    }

    /// <summary>Reports references that were left empty, and fills in what goes without saying.</summary>
    public void Complete(object target, Node node)
    {
        foreach (var member in Members.Of(target.GetType()).All)
        {
            if (member.Type.IsValueType || !member.CanRead || member.Get(target) is not null || member.MayBeEmpty) continue;
            var only = Config.IsSingle(member.Type) ? Config.Find(member.Type, "") : null;
            if ((only ?? Shapes.EmptyOf(member.Type)) is { } given) member.Set(target, given);
            else
            {
                file.Report(node, $"{target.GetType().Name} lacks \"{member.Name}\"");
                if (Shapes.Of(member.Type) != Shape.Record || member.Type == target.GetType()) continue;
                var substitute = Activator.CreateInstance(member.Type)!;
                Complete(substitute, node);
                member.Set(target, substitute);
            }
        }
    }

    private object? Read(Node node, Type type, object? present = null)
    {
        if (node.Kind == JsonValueKind.Null && (!type.IsValueType || Nullable.GetUnderlyingType(type) is not null)) return null;
        type = Nullable.GetUnderlyingType(type) ?? type;
        return Shapes.Of(type) switch
        {
            Shape.Asset => ReadAsset(node, type),
            Shape.Config => ReadConfig(node, type),
            Shape.Reference => ReadReference(node, type),
            Shape.Event => ReadEvent(node, type),
            Shape.List => ReadList(node, type),
            Shape.Table => ReadTable(node, type),
            Shape.Choice => ReadChoice(node, type),
            Shape.Record => ReadRecord(node, type, present),
            _ => ReadPlain(node, type),
        };
    }

    private object ReadAsset(Node node, Type type)
    {
        if (node.Kind != JsonValueKind.String) return Refuse(node, $"the key of a {type.Name}");
        var asset = Engine.Assets.Get(type, node.Text);
        if (!asset.Exists) file.Report(node, $"there is no {asset.Place}");
        Assets.Add(asset);
        return asset;
    }

    private object ReadConfig(Node node, Type type)
    {
        if (node.Kind != JsonValueKind.String) return ReadRecord(node, type, null);
        return Config.Find(type, node.Text) ?? Refuse(node, $"the name of a {type.Name}");
    }

    /// <summary>A record goes on with what its type gives by default; small ones may be written as a list, [x, y].</summary>
    private object ReadRecord(Node node, Type type, object? present)
    {
        if (node.Kind == JsonValueKind.String) return ReadShortForm(node, type) ?? Parse(node, type);
        var record = present?.GetType() == type ? present : Activator.CreateInstance(type)!;
        if (node.Kind == JsonValueKind.Array && type.IsValueType)
        {
            var members = Members.Of(type).All;
            if (node.Items.Count != members.Length) return Refuse(node, $"[{Members.Of(type)}]");
            for (var i = 0; i < members.Length; i++)
                if (Read(node.Items[i], members[i].Type) is var value && value != nothing) members[i].Set(record, value);
            return record;
        }
        Fill(record, node);
        Complete(record, node);
        if ((record as INamesThings)?.FindFault(file.Name) is { } fault) file.Report(node, fault);
        return record;
    }

    private object ReadChoice(Node node, Type type)
    {
        if (node.Kind == JsonValueKind.String && !node.Text.StartsWith('#'))
            return ReadShortForm(node, type) ?? Refuse(node, Suggest(node.Text, type));
        if (node.Kind == JsonValueKind.String) return ReadReference(node, type);
        if (node is not { Kind: JsonValueKind.Object, Items: [var entry] }) return Refuse(node, $"{{ \"KIND OF {type.Name}\": {{ ... }} }}");
        if (TypeNames.Find(entry.Name, type) is { } chosen) return ReadRecord(entry, chosen, null);
        return Refuse(entry, $"a kind of {type.Name}");
    }

    /// <summary>Reads "take oar" like its long form; null when no form fits.</summary>
    private object? ReadShortForm(Node node, Type type)
    {
        foreach (var form in ShortForm.Of(type))
            if (form.Expand(node) is { } record) return ReadRecord(record, form.Type, null);
        return null;
    }

    /// <summary>The forms that begin like what was written, or else the words that one can begin with.</summary>
    private static string Suggest(string text, Type type)
    {
        var forms = ShortForm.Of(type).Select(static form => $"{form}").ToArray();
        if (forms.Length == 0) return $"{{ \"KIND OF {type.Name}\": {{ ... }} }}";
        var near = Array.FindAll(forms, form => form.StartsWith($"{text.Split(' ')[0]} ", StringComparison.Ordinal));
        return near.Length > 0 ? string.Join(" or ", near.Select(static form => $"\"{form}\""))
            : $"something that begins with {string.Join(", ", forms.Select(static form => form.Split(' ')[0]).Distinct().Order())}";
    }

    private object ReadList(Node node, Type type)
    {
        if (node.Kind != JsonValueKind.Array) return Refuse(node, "a list in [ ]");
        var kind = Shapes.EntryOf(type)!;
        var list = (IList)Activator.CreateInstance(typeof(List<>).MakeGenericType(kind))!;
        foreach (var entry in node.Items)
        {
            if ((Read(entry, kind) ?? Refuse(entry, "an entry")) is var value && value == nothing) continue;
            if (Ids.FindTwin(list.Cast<object>(), value) is not null) file.Report(entry, $"{Ids.Describe(value)} was given before");
            list.Add(value);
        }
        if (!type.IsArray) return list;
        var array = Array.CreateInstance(kind, list.Count);
        list.CopyTo(array, 0);
        return array;
    }

    private object ReadTable(Node node, Type type)
    {
        if (node.Kind != JsonValueKind.Object || type.GetGenericArguments() is not [var keys, var values]) return Refuse(node, "a table in { }");
        var table = (IDictionary)Activator.CreateInstance(type)!;
        foreach (var entry in node.Items)
        {
            var key = ReadPlain(Word(entry.Name, keys, entry), keys);
            var value = Read(entry, values);
            if (key != nothing && value != nothing) table[key] = value;
        }
        return table;
    }

    private object Refuse(Node node, string expected)
    {
        var found = node.Kind switch
        {
            JsonValueKind.Object => node.Name == "" ? "{ }" : $"\"{node.Name}\": {{ }}",
            JsonValueKind.Array => "[ ]",
            JsonValueKind.String => $"\"{node.Text}\"",
            JsonValueKind.Number => node.Text,
            _ => node.Kind.ToString().ToLowerInvariant(),
        };
        file.Report(node, $"expected {expected}, not {found}");
        return nothing;
    }
}
