using System.Collections.Concurrent;
using System.Reflection;

namespace Zyrel.Engine;

/// <summary>The authored members of a type, base class first: its public fields, then its settable public properties.</summary>
public sealed class Members
{
    private const BindingFlags Own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.DeclaredOnly;
    private static readonly ConcurrentDictionary<Type, Members> known = new();
    private readonly Dictionary<string, Member> byName = [];

    private Members(Type type)
    {
        foreach (var info in Find(type))
            if (IsAuthored(info) && new Member(info) is var member) byName.TryAdd(member.Name, member);
        All = [.. byName.Values];
        Main = Array.FindLast(All, static member => member.Info.IsDefined(typeof(MainAttribute)));
        Assets = [.. All.Where(member => member.CanRead && Shapes.HoldsAssets(member.Type))];
    }

    public Member[] All { get; }

    /// <summary>The member that a file may give alone, if there is one.</summary>
    internal Member? Main { get; }

    /// <summary>The members that hold an asset or a list of them.</summary>
    internal Member[] Assets { get; }

    internal MemberCopy Copy => field ??= new(All);

    public static Members Of(Type type) => known.GetOrAdd(type, static type => new(type));

    /// <summary>A member by its name in content files, "color"; null when there is none.</summary>
    public Member? this[string name] => byName.GetValueOrDefault(name);

    public override string ToString() => string.Join(", ", byName.Keys);

    /// <summary>A member declared again further down takes the place of the first one.</summary>
    private static IEnumerable<MemberInfo> Find(Type type)
    {
        var found = new OrderedDictionary<string, MemberInfo>();
        var line = new Stack<Type>();
        for (var step = type; step is not null; step = step.BaseType) line.Push(step);
        foreach (var step in line)
        {
            foreach (var field in step.GetFields(Own)) found[field.Name] = field;
            foreach (var property in step.GetProperties(Own))
                if (property.GetIndexParameters().Length == 0) found[property.Name] = property;
        }
        return found.Values;
    }

    private static bool IsAuthored(MemberInfo info) => !info.IsDefined(typeof(RuntimeAttribute)) && info switch
    {
        FieldInfo field => !field.IsInitOnly && IsData(field.FieldType),
        PropertyInfo property => property.SetMethod is { IsPublic: true } && IsData(property.PropertyType),
        _ => false,
    };

    private static bool IsData(Type type) => !type.IsAssignableTo(typeof(Delegate)) && !type.IsByRefLike && !type.IsPointer;
}
