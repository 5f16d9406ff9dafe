namespace Zyrel.Engine;

/// <summary>Marks a public member that belongs to the running game: files, copies and animation clips leave it alone.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class RuntimeAttribute : Attribute;

/// <summary>Marks an operation that content files and animation clips may call by name.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class CallableAttribute : Attribute;

/// <summary>Gives a member another name in content files and animation clips than in code.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class WrittenAttribute(string name) : Attribute
{
    public string Name { get; } = name;
}

/// <summary>Marks the member that an object's part is all about: a content file may give its value alone.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class MainAttribute : Attribute;

/// <summary>Marks a component that only shows or lays out something: a copy of the look takes it along.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class LookAttribute : Attribute;
