using System.Collections.Concurrent;
using System.Reflection;

namespace Zyrel.Engine;

/// <summary>A method marked <see cref="CallableAttribute"/>: what content files and animation clips may call by name.</summary>
public sealed class Operation
{
    private static readonly ConcurrentDictionary<(Type, string), Operation?> known = new();
    private readonly MethodInvoker method;

    private Operation(MethodInfo info)
    {
        method = MethodInvoker.Create(info);
        Argument = info.GetParameters().FirstOrDefault()?.ParameterType;
    }

    /// <summary>The type of the one argument; null for an operation without.</summary>
    public Type? Argument { get; }

    /// <summary>The operation of a component type with this name; null when there is none to be called.</summary>
    public static Operation? Find(Type type, string name) => known.GetOrAdd((type, name), static key =>
        key.Item1.GetMethods().FirstOrDefault(method => method.Name == key.Item2
            && method.IsDefined(typeof(CallableAttribute)) && method.GetParameters().Length <= 1) is { } method ? new(method) : null);

    /// <summary>Calls it; an error is logged and goes no further.</summary>
    public void Run(Component target, object? argument = null)
    {
        try
        {
            if (Argument is null) method.Invoke(target);
            else method.Invoke(target, argument);
        }
        catch (Exception error)
        {
            Log.Error($"{target}: {error}", target);
        }
    }
}
