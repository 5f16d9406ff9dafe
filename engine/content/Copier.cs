using System.Collections;

namespace Zyrel.Engine;

/// <summary>Copies one tree of objects, and keeps in mind which copy belongs to which original.</summary>
internal sealed class Copier
{
    [ThreadStatic] private static Copier? idle;

    private readonly Dictionary<object, object> twins = new(ReferenceEqualityComparer.Instance);
    private readonly List<(object From, object To)> built = [];

    /// <summary>Makes an unborn copy of an object and all below it, with the components that are wanted.</summary>
    public static SceneObject Copy(SceneObject original, Func<Component, bool>? isWanted = null)
    {
        // A page is made of a hundred small copies: one copier does them all.
        var copier = idle ?? new();
        idle = null;
        var copy = copier.Build(original, isWanted);
        foreach (var (from, to) in copier.built) Members.Of(from.GetType()).Copy.Run(from, to, copier);
        copier.twins.Clear();
        copier.built.Clear();
        idle = copier;
        return copy;
    }

    /// <summary>References within the tree lead to the copies; lists and records are copied, everything else is shared.</summary>
    public object? Copy(object? value)
    {
        if (value is null) return null;
        var type = value.GetType();
        switch (Shapes.Of(type))
        {
            case Shape.Reference:
                return twins.GetValueOrDefault(value, value);
            case Shape.Event:
                var heard = (IEvent)Activator.CreateInstance(type)!;
                if (((IEvent)value).Calls is { Length: > 0 } calls) heard.Calls = Array.ConvertAll(calls, Copy);
                return heard;
            case Shape.List:
                var list = value is Array array ? (IList)array.Clone() : (IList)Activator.CreateInstance(type, value)!;
                if (Shapes.Of(Shapes.EntryOf(type)!) != Shape.Plain)
                    for (var i = 0; i < list.Count; i++) list[i] = Copy(list[i]);
                return list;
            case Shape.Table:
                var table = (IDictionary)Activator.CreateInstance(type)!;
                foreach (DictionaryEntry entry in (IDictionary)value) table.Add(entry.Key, Copy(entry.Value));
                return table;
            case Shape.Record:
                if (twins.TryGetValue(value, out var twin)) return twin;
                var record = twins[value] = Activator.CreateInstance(type)!;
                Members.Of(type).Copy.Run(value, record, this);
                return record;
            default:
                return value;
        }
    }

    private Call Copy(Call call) => call with { Target = (Component)Copy(call.Target)!, Argument = Copy(call.Argument) };

    private SceneObject Build(SceneObject original, Func<Component, bool>? isWanted, SceneObject? parent = null)
    {
        var copy = new SceneObject(original.Name, parent) { Tag = original.Tag, Layer = original.Layer, Active = original.Active };
        if (original.Rect is not null) copy.UseRect();
        Pair(original, copy);
        Pair(original.Transform, copy.Transform);
        for (var i = 0; i < original.Components.Count; i++)
        {
            var component = original.Components[i];
            if (component.IsGone || isWanted?.Invoke(component) == false) continue;
            var twin = (Component)Activator.CreateInstance(component.GetType())!;
            copy.Add(twin);
            Pair(component, twin);
        }
        foreach (var child in original.Children) Build(child, isWanted, copy);
        return copy;
    }

    private void Pair(object from, object to)
    {
        twins[from] = to;
        if (from is not SceneObject) built.Add((from, to));
    }
}
