using System.Collections.Concurrent;
using System.Reflection;

namespace Zyrel.Engine;

/// <summary>Marks the number or name by which a row is found among others. Two rows of a list with the same one are a mistake; 0 and "" are none.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class IdAttribute : Attribute
{
    /// <summary>Others may have it too, as long as they stand in another list.</summary>
    public bool IsLocal { get; init; }
}

/// <summary>Finds rows that were copied together with their number or name: nobody would ever find the second one.</summary>
internal static class Ids
{
    private static readonly ConcurrentDictionary<Type, MemberInfo?> known = new();

    /// <summary>The row that had the number of this one before; null when there is none.</summary>
    public static object? FindTwin(IEnumerable<object> rows, object row) =>
        Of(row) is { } id ? rows.FirstOrDefault(other => other != row && Equals(Of(other), id)) : null;

    /// <summary>What it is called and what it is, "localTaskID 3".</summary>
    public static string Describe(object row) => $"{MarkOf(row.GetType())!.Name} {Of(row)}";

    /// <summary>Whether the records of a config set may share their numbers.</summary>
    public static bool AreLocal(Type type) => MarkOf(type)?.GetCustomAttribute<IdAttribute>() is null or { IsLocal: true };

    private static object? Of(object row)
    {
        var id = MarkOf(row.GetType()) switch
        {
            FieldInfo field => field.GetValue(row),
            PropertyInfo property => property.GetValue(row),
            _ => null,
        };
        return id is 0 or "" ? null : id;
    }

    private static MemberInfo? MarkOf(Type type) =>
        known.GetOrAdd(type, static type => type.GetMembers().FirstOrDefault(member => member.IsDefined(typeof(IdAttribute))));
}
