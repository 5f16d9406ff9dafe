using System.Collections;
using System.Collections.Concurrent;
using System.Reflection;

namespace Zyrel.Engine;

/// <summary>The ways in which the value of a member is written in files and copied.</summary>
internal enum Shape
{
    /// <summary>A number, a word or the like, and whatever else is shared by copies.</summary>
    Plain,
    Asset,
    Config,
    /// <summary>A scene object, its place, or one of its components.</summary>
    Reference,
    Event,
    List,
    Table,
    Record,
    /// <summary>A record of a type that the file chooses.</summary>
    Choice,
}

internal static class Shapes
{
    private static readonly ConcurrentDictionary<Type, Shape> known = new();

    public static Shape Of(Type type) => known.GetOrAdd(type, Find);

    public static bool HoldsAssets(Type type) =>
        type.IsAssignableTo(typeof(Asset)) || type.IsAssignableTo(typeof(IEnumerable<Asset>));

    public static bool IsReference(Type type) =>
        type == typeof(SceneObject) || type.IsAssignableTo(typeof(Component)) || type.IsAssignableTo(typeof(Transform));

    /// <summary>What the entries of a list type are; null for anything else.</summary>
    public static Type? EntryOf(Type list)
    {
        if (list.IsArray) return list.GetElementType();
        if (!list.IsGenericType || list.GetGenericArguments() is not [var entry]) return null;
        return list.IsAssignableFrom(typeof(List<>).MakeGenericType(entry)) ? entry : null;
    }

    /// <summary>What stands for a text, list or event that was left out; null where there is no such thing.</summary>
    public static object? EmptyOf(Type type) => Of(type) switch
    {
        Shape.Plain when type == typeof(string) => "",
        Shape.List when type.IsArray => Array.CreateInstance(EntryOf(type)!, 0),
        Shape.List => Activator.CreateInstance(typeof(List<>).MakeGenericType(EntryOf(type)!)),
        Shape.Table or Shape.Event => Activator.CreateInstance(type),
        _ => null,
    };

    private static Shape Find(Type type)
    {
        if (type.IsPrimitive || type.IsEnum || type == typeof(string) || Nullable.GetUnderlyingType(type) is not null) return Shape.Plain;
        if (type.IsAssignableTo(typeof(Asset))) return Shape.Asset;
        if (type.IsDefined(typeof(ConfigAttribute))) return Shape.Config;
        if (IsReference(type)) return Shape.Reference;
        if (type.IsAssignableTo(typeof(IEvent))) return Shape.Event;
        if (EntryOf(type) is not null) return Shape.List;
        if (type.IsAssignableTo(typeof(IDictionary))) return Shape.Table;
        if (type.IsAbstract) return Shape.Choice;
        return type.IsValueType || type.GetConstructor([]) is not null ? Shape.Record : Shape.Plain;
    }
}
