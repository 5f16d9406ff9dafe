namespace Zyrel.Engine;

internal sealed partial class Reader
{
    private readonly List<SceneObject> roots = [];
    private readonly List<(SceneObject Object, object Part, Node Node)> due = [];
    private readonly HashSet<object> made = [];

    /// <summary>Makes unborn objects: first all of them, then their members, which may refer to any of them.</summary>
    public List<SceneObject> ReadObjects(params IEnumerable<Node> nodes)
    {
        foreach (var node in nodes) roots.Add(Build(node, null));
        foreach (var (thing, part, node) in due)
        {
            here = thing;
            Fill(part, node);
            if (made.Contains(part)) Complete(part, node);
        }
        return roots;
    }

    private SceneObject Build(Node node, SceneObject? parent)
    {
        if (node["template"] is { } key && FindTemplate(key) is { } template)
        {
            var copy = Copier.Copy(template.Pattern);
            if (parent is not null) copy.SetParent(parent);
            Change(copy, node);
            return copy;
        }
        var thing = new SceneObject("Nameless", parent);
        if (node["name"] is null) file.Report(node, "expected an object with a \"name\"");
        Change(thing, node);
        return thing;
    }

    /// <summary>Gives a new object, or the copy of a template, what the file says about it.</summary>
    private void Change(SceneObject thing, Node node)
    {
        var rect = node["rect"];
        if (rect is not null || node.Items.Exists(LiesOnCanvas)) thing.UseRect();
        if (rect is not null) due.Add((thing, thing.Transform, rect));
        foreach (var entry in node.Items)
        {
            if (entry.Name is "template" or "children" or "rect") continue;
            if (entry.Name == "place") ReadPlace(thing, entry);
            else if (Members.Of(typeof(SceneObject))[entry.Name] is { } member)
            {
                if (Read(entry, member.Type) is var value && value != nothing) member.Set(thing, value);
            }
            else ReadComponent(thing, entry);
        }
        if (node["children"] is { } children) ReadChildren(thing, children);
    }

    /// <summary>Tells whether an entry is a component that makes its object a part of a canvas.</summary>
    private static bool LiesOnCanvas(Node entry) =>
        TypeNames.Find(KindOf(entry.Name), typeof(Component)) is { } type && (type == typeof(Canvas) || type.IsAssignableTo(typeof(Graphic)));

    private void ReadPlace(SceneObject thing, Node node)
    {
        if (thing.Rect is null) due.Add((thing, thing.Transform, node));
        else Refuse(node, $"a \"rect\": {thing} lies on a canvas");
    }

    private void ReadComponent(SceneObject thing, Node node)
    {
        var part = FindComponent(thing, node.Name, typeof(Component));
        if (part is null)
        {
            if (TypeNames.Find(KindOf(node.Name), typeof(Component)) is not { } type)
            {
                file.Report(node, $"there is no component \"{node.Name}\"; else an object has template, children, rect, place, {Members.Of(typeof(SceneObject))}");
                return;
            }
            part = (Component)Activator.CreateInstance(type)!;
            thing.Add(part);
            made.Add(part);
        }
        due.Add((thing, part, node));
    }

    /// <summary>Children that came with a template are changed by their names; all others are added.</summary>
    private void ReadChildren(SceneObject thing, Node node)
    {
        var present = new List<SceneObject>();
        foreach (var child in thing.Children) present.Add(child);
        foreach (var entry in node.Items)
        {
            var known = entry["template"] is null ? present.Find(child => child.Name == entry["name"]?.Text) : null;
            if (known is null) Build(entry, thing);
            else Change(known, entry);
            if (known is not null) present.Remove(known);
        }
    }

    private Template? FindTemplate(Node key)
    {
        if (ReadAsset(key, typeof(Template)) is not Template template) return null;
        if (!template.IsBeingRead) return template;
        file.Report(key, $"template {template} would contain itself");
        return null;
    }
}
