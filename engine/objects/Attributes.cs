namespace Zyrel.Engine;

/// <summary>Marks a public member that belongs to the running game: files, copies and animation clips leave it alone.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class RuntimeAttribute : Attribute;

/// <summary>Marks an operation that content files and animation clips may call by name.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class CallableAttribute : Attribute;
