using System.Collections.Concurrent;
using System.Reflection;

namespace Zyrel.Engine;

/// <summary>The records that authors keep in content/config. Each is one object, whoever asks for it.</summary>
public static class Config
{
    private static readonly ConcurrentDictionary<Type, ConfigSet> sets = new();

    /// <summary>The only record of a type marked <see cref="ConfigAttribute"/>.</summary>
    public static T Get<T>() where T : class => (T)Find(typeof(T), "")!;

    /// <summary>A record of a type marked <see cref="ConfigSetAttribute"/> by its name; null when there is none.</summary>
    public static T? Get<T>(string name) where T : class => (T?)Find(typeof(T), name);

    /// <summary>All records of a type, in the order of their file.</summary>
    public static IReadOnlyList<T> All<T>() where T : class => SetOf(typeof(T)).All<T>();

    internal static object? Find(Type type, string name) => SetOf(type).Find(name);

    internal static bool IsSingle(Type type) => type.GetCustomAttribute<ConfigAttribute>() is not (null or ConfigSetAttribute);

    private static ConfigSet SetOf(Type type) => sets.GetOrAdd(type, static type => new(type));
}
