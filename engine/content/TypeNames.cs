using System.Reflection;

namespace Zyrel.Engine;

/// <summary>The types that content files may name: those of the game itself, and only where their kind is expected.</summary>
internal static class TypeNames
{
    private static readonly ILookup<string, Type> known = Ours().SelectMany(assembly => assembly.GetTypes())
        .Where(type => type is { IsClass: true, IsAbstract: false, ContainsGenericParameters: false })
        .ToLookup(type => type.Name);

    /// <summary>The type with this name that can stand where another one is expected.</summary>
    public static Type? Find(string name, Type expected) =>
        known[name].FirstOrDefault(type => type.IsAssignableTo(expected) && type.GetConstructor([]) is not null);

    /// <summary>Everything that can stand where a type is expected.</summary>
    public static IEnumerable<Type> Under(Type expected) => known.SelectMany(types => types).Where(type => type.IsAssignableTo(expected));

    public static IEnumerable<Type> With<T>() where T : Attribute =>
        known.SelectMany(types => types).Where(type => type.IsDefined(typeof(T)));

    /// <summary>The program, and the floors of the house beside it: a program that mentions none of their types still has them.</summary>
    private static IEnumerable<Assembly> Ours() => Directory
        .EnumerateFiles(AppContext.BaseDirectory, "zyrel*.dll", new EnumerationOptions { MatchCasing = MatchCasing.CaseInsensitive })
        .Select(file => Assembly.Load(Path.GetFileNameWithoutExtension(file)))
        .Append(Assembly.GetEntryAssembly()!)
        .Distinct();
}
