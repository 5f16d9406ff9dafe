using System.Reflection;
using System.Reflection.Emit;

namespace Zyrel.Engine;

/// <summary>Reads and writes one member of any owner, as its own type, which allocates nothing, or as an object.</summary>
internal sealed class MemberAccess<T>(MemberInfo info)
{
    /// <summary>Code of its own pays for a member that is used often. Most are set a few times, while a scene opens.</summary>
    private const int OftenUsed = 24;

    private Func<object, T>? read;
    private Action<object, T>? write;
    private int reads, writes;

    public T Read(object owner)
    {
        if (read is null && ++reads < OftenUsed) return (T)(info is FieldInfo field ? field.GetValue(owner) : ((PropertyInfo)info).GetValue(owner))!;
        return (read ??= CompileRead())(owner);
    }

    public void Write(object owner, T value)
    {
        if (write is not null || ++writes >= OftenUsed) (write ??= CompileWrite())(owner, value);
        else if (info is FieldInfo field) field.SetValue(owner, value);
        else ((PropertyInfo)info).SetValue(owner, value, BindingFlags.DoNotWrapExceptions, null, null, null);
    }

    private Func<object, T> CompileRead()
    {
        var method = new DynamicMethod("", typeof(T), [typeof(object)], typeof(Member).Module, skipVisibility: true);
        var code = method.GetILGenerator();
        LoadOwner(code);
        var type = (info as FieldInfo)?.FieldType ?? ((PropertyInfo)info).PropertyType;
        if (info is FieldInfo field) code.Emit(OpCodes.Ldfld, field);
        else Call(code, ((PropertyInfo)info).GetMethod!);
        if (type != typeof(T)) code.Emit(OpCodes.Box, type);
        code.Emit(OpCodes.Ret);
        return method.CreateDelegate<Func<object, T>>();
    }

    private Action<object, T> CompileWrite()
    {
        var method = new DynamicMethod("", null, [typeof(object), typeof(T)], typeof(Member).Module, skipVisibility: true);
        var code = method.GetILGenerator();
        LoadOwner(code);
        code.Emit(OpCodes.Ldarg_1);
        var type = (info as FieldInfo)?.FieldType ?? ((PropertyInfo)info).PropertyType;
        if (type != typeof(T)) code.Emit(OpCodes.Unbox_Any, type);
        if (info is FieldInfo field) code.Emit(OpCodes.Stfld, field);
        else Call(code, ((PropertyInfo)info).SetMethod!);
        code.Emit(OpCodes.Ret);
        return method.CreateDelegate<Action<object, T>>();
    }

    /// <summary>A record that is a struct is changed inside its box.</summary>
    private void LoadOwner(ILGenerator code)
    {
        var owner = info.DeclaringType!;
        code.Emit(OpCodes.Ldarg_0);
        code.Emit(owner.IsValueType ? OpCodes.Unbox : OpCodes.Castclass, owner);
    }

    private static void Call(ILGenerator code, MethodInfo method) =>
        code.Emit(method.DeclaringType!.IsValueType ? OpCodes.Call : OpCodes.Callvirt, method);
}
