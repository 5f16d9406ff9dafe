using System.Reflection.Emit;

namespace Zyrel.Engine;

/// <summary>Gives a new thing all that authors can set of another one of its type.</summary>
internal sealed class MemberCopy(Member[] all)
{
    /// <summary>Code of its own pays for a type of which there are many. A full page of the journal has a thousand pictures.</summary>
    private const int OftenUsed = 100;

    private readonly Member[] shared = Array.FindAll(all, static member => member.CanRead && member.IsShared);
    private readonly Member[] copied = Array.FindAll(all, static member => member.CanRead && !member.IsShared);
    private Action<object, object>? share;
    private int uses;

    public void Run(object from, object to, Copier copier)
    {
        if (share is not null || ++uses >= OftenUsed) (share ??= Compile())(from, to);
        else foreach (var member in shared) member.Set(to, member.Get(from));
        foreach (var member in copied) member.Set(to, copier.Copy(member.Get(from)));
    }

    private Action<object, object> Compile()
    {
        var method = new DynamicMethod("", null, [typeof(object), typeof(object)], typeof(Member).Module, skipVisibility: true);
        var code = method.GetILGenerator();
        foreach (var member in shared)
        {
            code.LoadOwner(member.Info, OpCodes.Ldarg_1);
            code.LoadOwner(member.Info, OpCodes.Ldarg_0);
            code.LoadMember(member.Info);
            code.StoreMember(member.Info);
        }
        code.Emit(OpCodes.Ret);
        return method.CreateDelegate<Action<object, object>>();
    }
}
