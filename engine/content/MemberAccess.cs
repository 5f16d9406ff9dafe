using System.Reflection;
using System.Reflection.Emit;

namespace Zyrel.Engine;

/// <summary>Reads and writes one member of any owner, as its own type, which allocates nothing, or as an object.</summary>
internal sealed class MemberAccess<T>(MemberInfo info)
{
    /// <summary>Code of its own pays for a member that is used often. Most are set a few times, while a scene opens.</summary>
    private const int OftenUsed = 24;

    private readonly Type type = (info as FieldInfo)?.FieldType ?? ((PropertyInfo)info).PropertyType;
    private Func<object, T>? read;
    private Action<object, T>? write;
    private Action<object, object>? copy;
    private int reads, writes, copies;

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

    /// <summary>Gives one owner the value of another.</summary>
    public void Copy(object from, object to)
    {
        if (copy is null && ++copies < OftenUsed) Write(to, Read(from));
        else (copy ??= CompileCopy())(from, to);
    }

    private Func<object, T> CompileRead()
    {
        var method = new DynamicMethod("", typeof(T), [typeof(object)], typeof(Member).Module, skipVisibility: true);
        var code = method.GetILGenerator();
        LoadOwner(code, OpCodes.Ldarg_0);
        Load(code);
        if (type != typeof(T)) code.Emit(OpCodes.Box, type);
        code.Emit(OpCodes.Ret);
        return method.CreateDelegate<Func<object, T>>();
    }

    private Action<object, T> CompileWrite()
    {
        var method = new DynamicMethod("", null, [typeof(object), typeof(T)], typeof(Member).Module, skipVisibility: true);
        var code = method.GetILGenerator();
        LoadOwner(code, OpCodes.Ldarg_0);
        code.Emit(OpCodes.Ldarg_1);
        if (type != typeof(T)) code.Emit(OpCodes.Unbox_Any, type);
        Store(code);
        code.Emit(OpCodes.Ret);
        return method.CreateDelegate<Action<object, T>>();
    }

    private Action<object, object> CompileCopy()
    {
        var method = new DynamicMethod("", null, [typeof(object), typeof(object)], typeof(Member).Module, skipVisibility: true);
        var code = method.GetILGenerator();
        LoadOwner(code, OpCodes.Ldarg_1);
        LoadOwner(code, OpCodes.Ldarg_0);
        Load(code);
        Store(code);
        code.Emit(OpCodes.Ret);
        return method.CreateDelegate<Action<object, object>>();
    }

    private void Load(ILGenerator code)
    {
        if (info is FieldInfo field) code.Emit(OpCodes.Ldfld, field);
        else Call(code, ((PropertyInfo)info).GetMethod!);
    }

    private void Store(ILGenerator code)
    {
        if (info is FieldInfo field) code.Emit(OpCodes.Stfld, field);
        else Call(code, ((PropertyInfo)info).SetMethod!);
    }

    /// <summary>A record that is a struct is changed inside its box.</summary>
    private void LoadOwner(ILGenerator code, OpCode argument)
    {
        var owner = info.DeclaringType!;
        code.Emit(argument);
        code.Emit(owner.IsValueType ? OpCodes.Unbox : OpCodes.Castclass, owner);
    }

    private static void Call(ILGenerator code, MethodInfo method) =>
        code.Emit(method.DeclaringType!.IsValueType ? OpCodes.Call : OpCodes.Callvirt, method);
}
