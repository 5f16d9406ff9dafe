using System.Reflection;
using System.Text.Json;

namespace Zyrel.Engine;

/// <summary>A field or property that content files may set, copies take along and animation clips drive.</summary>
public sealed class Member
{
    private readonly Lazy<bool> mayBeEmpty, isShared;
    private readonly MemberAccess<object?> access;

    internal Member(MemberInfo info)
    {
        Info = info;
        Type = info is FieldInfo field ? field.FieldType : ((PropertyInfo)info).PropertyType;
        Name = info.GetCustomAttribute<WrittenAttribute>()?.Name ?? JsonNamingPolicy.CamelCase.ConvertName(info.Name);
        CanRead = info is not PropertyInfo { GetMethod: not { IsPublic: true } };
        access = new(info);
        mayBeEmpty = new(() => Type.IsValueType || IsNullable(info));
        isShared = new(() => HoldsNumbersOnly(Type) || Shapes.Of(Type) is Shape.Plain or Shape.Asset or Shape.Config);
    }

    /// <summary>The name in content files: "fontSize" for <c>FontSize</c>.</summary>
    public string Name { get; }
    public Type Type { get; }

    /// <summary>False for members that can only be set.</summary>
    public bool CanRead { get; }

    /// <summary>True unless the member refers to something and is not marked <c>T?</c>.</summary>
    public bool MayBeEmpty => mayBeEmpty.Value;

    internal MemberInfo Info { get; }

    public object? Get(object owner) => access.Read(owner);
    public void Set(object owner, object? value) => access.Write(owner, value);

    internal void Copy(object from, object to, Copier copier)
    {
        if (!CanRead) return;
        if (isShared.Value) access.Copy(from, to);
        else Set(to, copier.Copy(Get(from)));
    }

    private static bool IsNullable(MemberInfo info)
    {
        var context = new NullabilityInfoContext();
        var nullability = info is FieldInfo field ? context.Create(field) : context.Create((PropertyInfo)info);
        return nullability.WriteState == NullabilityState.Nullable;
    }

    private static bool HoldsNumbersOnly(Type type) => type.IsPrimitive || type.IsEnum || (type.IsValueType
        && Array.TrueForAll(type.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic), static part => HoldsNumbersOnly(part.FieldType)));
}
