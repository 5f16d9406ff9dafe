using System.Text.Json;

namespace Zyrel.Engine;

internal sealed partial class Reader
{
    /// <summary>The object whose members are being read: references count from there.</summary>
    private SceneObject? here;

    /// <summary>Reads "#Path.Operation" for somebody who is already in the game.</summary>
    public Event ReadCalls(Node node, SceneObject from)
    {
        here = from;
        return (Event)ReadEvent(node, typeof(Event));
    }

    /// <summary>Reads "#Path" or "#Path.Component".</summary>
    private object ReadReference(Node node, Type type)
    {
        if (node.Kind != JsonValueKind.String || !node.Text.StartsWith('#')) return Refuse(node, $"\"#Path\" of a {type.Name}");
        var (path, component) = Cut(node.Text[1..]);
        if (FindObject(path) is not { } thing) return Refuse(node, "an object of this file");
        if (type == typeof(SceneObject)) return thing;
        if (type.IsInstanceOfType(thing.Transform)) return thing.Transform;
        return FindComponent(thing, component, type) ?? Refuse(node, $"{thing} to have a {(component == "" ? type.Name : component)}");
    }

    /// <summary>Reads "#Path.Operation" or "#Path.Operation(3)", or a list of them.</summary>
    private object ReadEvent(Node node, Type type)
    {
        var heard = (IEvent)Activator.CreateInstance(type)!;
        var value = type.GetGenericArguments().FirstOrDefault();
        var calls = node.Kind == JsonValueKind.Array ? node.Items : [node];
        heard.Calls = [.. calls.Select(call => ReadCall(call, value)).OfType<Call>()];
        return heard;
    }

    private object ReadCall(Node node, Type? value)
    {
        var text = node.Text.TrimEnd(')').Split('(', 2);
        var (path, name) = Cut(text[0].TrimStart('#'));
        if (node.Kind != JsonValueKind.String || !node.Text.StartsWith('#') || name == "") return Refuse(node, "\"#Path.Operation\"");
        if (FindObject(path) is not { } thing) return Refuse(node, "an object of this file");
        foreach (var component in thing.Components)
        {
            if (Operation.Find(component.GetType(), name) is not { } operation) continue;
            if (operation.Argument is not { } wanted) return new Call(component, operation, null, false);
            if (text.Length == 1 && value?.IsAssignableTo(wanted) == true) return new Call(component, operation, null, true);
            var argument = text.Length == 2 ? Read(Word(text[1], wanted, node), wanted) : Refuse(node, $"\"#{path}.{name}({wanted.Name})\"");
            return argument == nothing ? nothing : new Call(component, operation, argument, false);
        }
        return Refuse(node, $"{thing} to have an operation \"{name}\" that may be called");
    }

    /// <summary>The nearest object with this path of names: here or below, then around the parent, and so on outwards.</summary>
    private SceneObject? FindObject(string path)
    {
        if (path == "") return here;
        for (var scope = here; scope is not null; scope = scope.Parent)
            if (FindWithin([scope], path) is { } near) return near;
        return FindWithin(roots, path);
    }

    /// <summary>What lies less deep comes first: nobody knows every name within the templates that a scene uses.</summary>
    private static SceneObject? FindWithin(List<SceneObject> level, string path)
    {
        while (level.Count > 0)
        {
            var below = new List<SceneObject>();
            foreach (var thing in level)
            {
                if (path == thing.Name) return thing;
                var inside = $"{thing.Name}/";
                if (path.StartsWith(inside, StringComparison.Ordinal) && thing.Find(path[inside.Length..]) is { } found) return found;
                foreach (var child in thing.Children) below.Add(child);
            }
            level = below;
        }
        return null;
    }

    /// <summary>The component written under a name, "Image" or "Image 2"; without a name the first of the type.</summary>
    private static Component? FindComponent(SceneObject thing, string name, Type type)
    {
        var kind = KindOf(name);
        var skipped = int.TryParse(name[kind.Length..], out var number) ? number - 1 : 0;
        foreach (var component in thing.Components)
            if (type.IsInstanceOfType(component) && (kind == "" || component.GetType().Name == kind) && skipped-- == 0) return component;
        return null;
    }

    private static string KindOf(string name) => name.Split(' ')[0];

    private static (string Path, string Member) Cut(string text)
    {
        var dot = text.LastIndexOf('.');
        return dot < 0 ? (text, "") : (text[..dot], text[(dot + 1)..]);
    }
}
