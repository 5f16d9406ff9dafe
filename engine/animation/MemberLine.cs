namespace Zyrel.Engine;

/// <summary>The keys of one member, found by its path: "Lid.Image.color", "Image.color" on the animator's own object, "Lid.active".</summary>
internal abstract class MemberLine
{
    public string Path { get; private set; } = "";
    public string Part { get; private set; } = "";

    /// <summary>Finds the member by its path alone; null, after saying why, when there is none.</summary>
    public static MemberLine? For(Node node, ContentFile file)
    {
        var words = node.Name.Split('.');
        var (path, part, name) = words.Length > 2 ? (words[0], words[1], words[2])
            : words is [var first, "active"] ? (first, "", "active")
            : words.Length == 2 ? ("", words[0], words[1]) : ("", "", node.Name);
        var type = part switch
        {
            "" => typeof(SceneObject),
            "place" => typeof(Transform),
            "rect" => typeof(Rectangle),
            _ => TypeNames.Find(part, typeof(Component)),
        };
        if (type is null || Members.Of(type)[name] is not { CanRead: true } member)
        {
            file.Report(node, type is null ? $"there is no component \"{part}\"" : $"{type.Name} has no \"{name}\" to be moved; it has {Members.Of(type)}");
            return null;
        }
        var line = Make(member);
        (line.Path, line.Part) = (path, part);
        return line;
    }

    /// <summary>What is moved most is named here, so that it can be compiled beforehand.</summary>
    private static MemberLine Make(Member member) =>
        member.Type == typeof(float) ? new MemberLine<float>(member)
        : member.Type == typeof(bool) ? new MemberLine<bool>(member)
        : member.Type == typeof(Vector2) ? new MemberLine<Vector2>(member)
        : member.Type == typeof(Vector3) ? new MemberLine<Vector3>(member)
        : member.Type == typeof(Color) ? new MemberLine<Color>(member)
        : (MemberLine)Activator.CreateInstance(typeof(MemberLine<>).MakeGenericType(member.Type), member)!;

    public abstract void Add(Reader reader, Node value, float time, Curve ease);

    /// <summary>Ties the line to the thing that it moves for one animator.</summary>
    public abstract MovedMember Bind(SceneObject thing, object owner);
}

internal sealed class MemberLine<T>(Member member) : MemberLine
{
    private readonly List<(float Time, T Value, Curve Ease)> keys = [];

    public MemberAccess<T> Access { get; } = new(member.Info, patience: 24);

    public override void Add(Reader reader, Node value, float time, Curve ease)
    {
        if (reader.TryRead<T>(value, out var read)) keys.Add((time, read, ease));
    }

    public override MovedMember Bind(SceneObject thing, object owner) => new MovedMember<T>(this, thing, owner);

    /// <summary>The value at a time; until its first key the member goes there from where it started.</summary>
    public T At(float time, T start)
    {
        var next = 0;
        while (next < keys.Count && keys[next].Time <= time) next++;
        var (since, from) = next > 0 ? (keys[next - 1].Time, keys[next - 1].Value) : (0, start);
        if (next == keys.Count) return from;
        var to = keys[next];
        return Mixing<T>.Mix(from, to.Value, to.Ease.At((time - since) / (to.Time - since)));
    }
}
