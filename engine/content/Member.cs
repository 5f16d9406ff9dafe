using System.Reflection;
using System.Reflection.Emit;
using System.Runtime.CompilerServices;
using System.Text.Json;

namespace Zyrel.Engine;

/// <summary>A field or property that content files may set, copies take along and animation clips drive.</summary>
public abstract class Member
{
    private readonly Lazy<bool> mayBeEmpty;

    private protected Member(MemberInfo info, Type type)
    {
        Info = info;
        Type = type;
        Name = info.GetCustomAttribute<WrittenAttribute>()?.Name ?? JsonNamingPolicy.CamelCase.ConvertName(info.Name);
        mayBeEmpty = new(() => type.IsValueType || IsNullable(info));
    }

    /// <summary>The name in content files: "fontSize" for <c>FontSize</c>.</summary>
    public string Name { get; }
    public Type Type { get; }

    /// <summary>False for members that can only be set.</summary>
    public abstract bool CanRead { get; }

    /// <summary>True unless the member refers to something and is not marked <c>T?</c>.</summary>
    public bool MayBeEmpty => mayBeEmpty.Value;

    internal MemberInfo Info { get; }

    public abstract object? Get(object owner);
    public abstract void Set(object owner, object? value);
    internal abstract void Copy(object from, object to, Copier copier);

    internal static Member Make(MemberInfo info)
    {
        var type = info is FieldInfo field ? field.FieldType : ((PropertyInfo)info).PropertyType;
        return (Member)Activator.CreateInstance(typeof(Member<>).MakeGenericType(type), info)!;
    }

    private static bool IsNullable(MemberInfo info)
    {
        var context = new NullabilityInfoContext();
        var nullability = info is FieldInfo field ? context.Create(field) : context.Create((PropertyInfo)info);
        return nullability.WriteState == NullabilityState.Nullable;
    }
}

/// <summary>A member by its type: reading and writing it allocates nothing.</summary>
public sealed class Member<T>(MemberInfo info) : Member(info, typeof(T))
{
    private static readonly bool isShared =
        !RuntimeHelpers.IsReferenceOrContainsReferences<T>() || Shapes.Of(typeof(T)) is Shape.Plain or Shape.Asset or Shape.Config;

    /// <summary>Code of its own pays for a member that is used often. Most are set a few times, while a scene opens.</summary>
    private const int OftenUsed = 24;

    private Func<object, T>? read;
    private Action<object, T>? write;
    private int reads, writes;

    public override bool CanRead => Info is not PropertyInfo { GetMethod: not { IsPublic: true } };

    public T Read(object owner)
    {
        if (read is null && ++reads < OftenUsed) return (T)(Info is FieldInfo field ? field.GetValue(owner) : ((PropertyInfo)Info).GetValue(owner))!;
        return (read ??= CompileRead())(owner);
    }

    public void Write(object owner, T value)
    {
        if (write is not null || ++writes >= OftenUsed) (write ??= CompileWrite())(owner, value);
        else if (Info is FieldInfo field) field.SetValue(owner, value);
        else ((PropertyInfo)Info).SetValue(owner, value, BindingFlags.DoNotWrapExceptions, null, null, null);
    }

    public override object? Get(object owner) => Read(owner);
    public override void Set(object owner, object? value) => Write(owner, (T)value!);

    internal override void Copy(object from, object to, Copier copier)
    {
        if (!CanRead) return;
        var value = Read(from);
        Write(to, isShared ? value : (T)copier.Copy(value)!);
    }

    private Func<object, T> CompileRead()
    {
        var method = new DynamicMethod("", typeof(T), [typeof(object)], typeof(Member).Module, skipVisibility: true);
        var code = method.GetILGenerator();
        LoadOwner(code);
        if (Info is FieldInfo field) code.Emit(OpCodes.Ldfld, field);
        else Call(code, ((PropertyInfo)Info).GetMethod!);
        code.Emit(OpCodes.Ret);
        return method.CreateDelegate<Func<object, T>>();
    }

    private Action<object, T> CompileWrite()
    {
        var method = new DynamicMethod("", null, [typeof(object), typeof(T)], typeof(Member).Module, skipVisibility: true);
        var code = method.GetILGenerator();
        LoadOwner(code);
        code.Emit(OpCodes.Ldarg_1);
        if (Info is FieldInfo field) code.Emit(OpCodes.Stfld, field);
        else Call(code, ((PropertyInfo)Info).SetMethod!);
        code.Emit(OpCodes.Ret);
        return method.CreateDelegate<Action<object, T>>();
    }

    /// <summary>A record that is a struct is changed inside its box.</summary>
    private void LoadOwner(ILGenerator code)
    {
        var owner = Info.DeclaringType!;
        code.Emit(OpCodes.Ldarg_0);
        code.Emit(owner.IsValueType ? OpCodes.Unbox : OpCodes.Castclass, owner);
    }

    private static void Call(ILGenerator code, MethodInfo method) =>
        code.Emit(method.DeclaringType!.IsValueType ? OpCodes.Call : OpCodes.Callvirt, method);
}
