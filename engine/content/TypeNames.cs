using System.Reflection;

namespace Zyrel.Engine;

/// <summary>The types that content files may name: those of the game itself, and only where their kind is expected.</summary>
internal static class TypeNames
{
    private static readonly ILookup<string, Type> known = Ours().SelectMany(assembly => assembly.GetTypes())
        .Where(type => type is { IsClass: true, IsAbstract: false, ContainsGenericParameters: false })
        .ToLookup(type => type.Name);

    /// <summary>The type with this name that can stand where another one is expected.</summary>
    public static Type? Find(string name, Type expected) => known[name].FirstOrDefault(type => type.IsAssignableTo(expected));

    public static IEnumerable<Type> With<T>() where T : Attribute =>
        known.SelectMany(types => types).Where(type => type.IsDefined(typeof(T)));

    /// <summary>The engine, and everything built on it that the program refers to.</summary>
    private static HashSet<Assembly> Ours()
    {
        var engine = typeof(TypeNames).Assembly;
        var found = new HashSet<Assembly> { engine };
        var due = new Stack<Assembly>([Assembly.GetEntryAssembly() ?? engine]);
        while (due.TryPop(out var assembly))
        {
            var references = assembly.GetReferencedAssemblies();
            if (!references.Any(name => name.Name == engine.GetName().Name) || !found.Add(assembly)) continue;
            foreach (var name in references) due.Push(Assembly.Load(name));
        }
        return found;
    }
}
