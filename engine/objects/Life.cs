namespace Zyrel.Engine;

/// <summary>Something that can end while others still hold a reference to it.</summary>
public interface IMortal
{
    bool IsGone { get; }
}

public static class Life
{
    /// <summary>The thing itself, or null when it was never there or has ended: <c>door.Alive()?.Open()</c>.</summary>
    public static T? Alive<T>(this T? thing) where T : class, IMortal => thing is { IsGone: false } ? thing : null;
}
