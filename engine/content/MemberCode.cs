using System.Reflection;
using System.Reflection.Emit;

namespace Zyrel.Engine;

/// <summary>Instructions that read and write fields and properties alike.</summary>
internal static class MemberCode
{
    /// <summary>A record that is a struct is changed inside its box.</summary>
    public static void LoadOwner(this ILGenerator code, MemberInfo member, OpCode argument)
    {
        var owner = member.DeclaringType!;
        code.Emit(argument);
        code.Emit(owner.IsValueType ? OpCodes.Unbox : OpCodes.Castclass, owner);
    }

    public static void LoadMember(this ILGenerator code, MemberInfo member)
    {
        if (member is FieldInfo field) code.Emit(OpCodes.Ldfld, field);
        else Call(code, ((PropertyInfo)member).GetMethod!);
    }

    public static void StoreMember(this ILGenerator code, MemberInfo member)
    {
        if (member is FieldInfo field) code.Emit(OpCodes.Stfld, field);
        else Call(code, ((PropertyInfo)member).SetMethod!);
    }

    private static void Call(ILGenerator code, MethodInfo method) =>
        code.Emit(method.DeclaringType!.IsValueType ? OpCodes.Call : OpCodes.Callvirt, method);
}
