namespace Zyrel.Engine;

/// <summary>A member of something in the game that a clip of one animator moves.</summary>
internal abstract class MovedMember
{
    /// <summary>Remembers the present value, to leave from there.</summary>
    public abstract void Begin();

    /// <param name="part">How far the clip has taken over, from 0 to 1.</param>
    public abstract void Apply(float time, float part);
}

internal sealed class MovedMember<T>(MemberLine<T> line, SceneObject thing, object owner) : MovedMember
{
    private T start;

    public override void Begin()
    {
        if (!thing.IsGone) start = line.Access.Read(owner);
    }

    public override void Apply(float time, float part)
    {
        if (thing.IsGone || owner is Component { IsGone: true }) return;
        var value = line.At(time, start);
        line.Access.Write(owner, part < 1 ? Mixing<T>.Mix(start, value, part) : value);
    }
}
