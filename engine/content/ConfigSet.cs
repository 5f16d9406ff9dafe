using System.Reflection;

namespace Zyrel.Engine;

/// <summary>The records of one type, made when they are first asked for.</summary>
internal sealed class ConfigSet
{
    private readonly Type type;
    private readonly OrderedDictionary<string, (ContentFile File, Node Node)> written = [];
    private readonly Dictionary<string, object> records = [];
    private object? all;

    public ConfigSet(Type type)
    {
        this.type = type;
        var place = type.GetCustomAttribute<ConfigAttribute>()?.Place
            ?? throw new ArgumentException($"{type} is not marked as a config type");
        var path = $"config/{place}";
        if (Config.IsSingle(type))
        {
            var file = ContentFile.Open($"{path}.json") ?? ContentFile.Empty($"{path}.json");
            written[""] = (file, file.Root);
            return;
        }
        var folder = ContentFolder.PathOf(path);
        if (!Directory.Exists(folder) || File.Exists($"{folder}.json"))
            if (ContentFile.Open($"{path}.json") is { } table)
                foreach (var entry in table.Root.Items) written[entry.Name] = (table, entry);
        if (!Directory.Exists(folder)) return;
        foreach (var name in Directory.GetFiles(folder, "*.json").Select(Path.GetFileNameWithoutExtension).Order(StringComparer.Ordinal))
            if (ContentFile.Open($"{path}/{name}.json") is { } file) written[name!] = (file, file.Root);
    }

    public object? Find(string name)
    {
        lock (ContentFile.Reading)
        {
            if (records.TryGetValue(name, out var known)) return known;
            if (!written.TryGetValue(name, out var place)) return null;
            // It is known before it is filled, since records may refer to one another.
            var record = records[name] = Activator.CreateInstance(type)!;
            var reader = new Reader(place.File);
            reader.Fill(record, place.Node);
            reader.Complete(record, place.Node);
            return record;
        }
    }

    public IEnumerable<object> FindAll() => written.Keys.Select(name => Find(name)!);

    /// <summary>Tells the author about numbers that were given to two records.</summary>
    private object[] Check(object[] rows)
    {
        for (var i = 0; i < rows.Length && !Ids.AreLocal(type); i++)
            if (Ids.FindTwin(rows.Take(i), rows[i]) is not null && written.GetAt(i).Value is var (file, node))
                file.Report(node, $"{Ids.Describe(rows[i])} was given before");
        return rows;
    }

    public IReadOnlyList<T> All<T>() => (IReadOnlyList<T>)(all ??= Check([.. FindAll()]).Cast<T>().ToArray());
}
