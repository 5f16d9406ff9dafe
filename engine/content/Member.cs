using System.Reflection;
using System.Text.Json;

namespace Zyrel.Engine;

/// <summary>A field or property that content files may set, copies take along and animation clips drive.</summary>
public sealed class Member
{
    private const int Patience = 500;

    private readonly Lazy<bool> mayBeEmpty;
    private readonly MemberAccess<object?> access;

    internal Member(MemberInfo info)
    {
        Info = info;
        Type = info is FieldInfo field ? field.FieldType : ((PropertyInfo)info).PropertyType;
        Name = info.GetCustomAttribute<WrittenAttribute>()?.Name ?? JsonNamingPolicy.CamelCase.ConvertName(info.Name);
        CanRead = info is not PropertyInfo { GetMethod: not { IsPublic: true } };
        access = new(info, Patience);
        mayBeEmpty = new(() => Type.IsValueType || IsNullable(info));
    }

    /// <summary>The name in content files: "fontSize" for <c>FontSize</c>.</summary>
    public string Name { get; }
    public Type Type { get; }

    /// <summary>False for members that can only be set.</summary>
    public bool CanRead { get; }

    /// <summary>True unless the member refers to something and is not marked <c>T?</c>.</summary>
    public bool MayBeEmpty => mayBeEmpty.Value;

    internal MemberInfo Info { get; }

    /// <summary>Whether copies of the owner have the very same value.</summary>
    internal bool IsShared => HoldsNumbersOnly(Type) || Shapes.Of(Type) is Shape.Plain or Shape.Asset or Shape.Config;

    public object? Get(object owner) => access.Read(owner);
    public void Set(object owner, object? value) => access.Write(owner, value);

    private static bool IsNullable(MemberInfo info)
    {
        var context = new NullabilityInfoContext();
        var nullability = info is FieldInfo field ? context.Create(field) : context.Create((PropertyInfo)info);
        return nullability.WriteState == NullabilityState.Nullable;
    }

    private static bool HoldsNumbersOnly(Type type) => type.IsPrimitive || type.IsEnum || (type.IsValueType
        && Array.TrueForAll(type.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic), static part => HoldsNumbersOnly(part.FieldType)));
}
