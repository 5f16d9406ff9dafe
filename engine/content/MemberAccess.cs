using System.Reflection;
using System.Reflection.Emit;

namespace Zyrel.Engine;

/// <summary>Reads and writes one member of any owner, as its own type, which allocates nothing, or as an object.</summary>
/// <param name="patience">Uses before the member gets code of its own. Writing that takes as long as some hundred uses without it.</param>
internal sealed class MemberAccess<T>(MemberInfo info, int patience)
{
    private readonly Type type = (info as FieldInfo)?.FieldType ?? ((PropertyInfo)info).PropertyType;
    private Func<object, T>? read;
    private Action<object, T>? write;
    private int reads, writes;

    public T Read(object owner)
    {
        if (read is null && ++reads < patience) return (T)(info is FieldInfo field ? field.GetValue(owner) : ((PropertyInfo)info).GetValue(owner))!;
        return (read ??= CompileRead())(owner);
    }

    public void Write(object owner, T value)
    {
        if (write is not null || ++writes >= patience) (write ??= CompileWrite())(owner, value);
        else if (info is FieldInfo field) field.SetValue(owner, value);
        else ((PropertyInfo)info).SetValue(owner, value, BindingFlags.DoNotWrapExceptions, null, null, null);
    }

    private Func<object, T> CompileRead()
    {
        var method = new DynamicMethod("", typeof(T), [typeof(object)], typeof(Member).Module, skipVisibility: true);
        var code = method.GetILGenerator();
        code.LoadOwner(info, OpCodes.Ldarg_0);
        code.LoadMember(info);
        if (type != typeof(T)) code.Emit(OpCodes.Box, type);
        code.Emit(OpCodes.Ret);
        return method.CreateDelegate<Func<object, T>>();
    }

    private Action<object, T> CompileWrite()
    {
        var method = new DynamicMethod("", null, [typeof(object), typeof(T)], typeof(Member).Module, skipVisibility: true);
        var code = method.GetILGenerator();
        code.LoadOwner(info, OpCodes.Ldarg_0);
        code.Emit(OpCodes.Ldarg_1);
        if (type != typeof(T)) code.Emit(OpCodes.Unbox_Any, type);
        code.StoreMember(info);
        code.Emit(OpCodes.Ret);
        return method.CreateDelegate<Action<object, T>>();
    }
}
