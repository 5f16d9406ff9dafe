namespace Zyrel.Engine;

/// <summary>Brings pointer, submit and typing to the part of the UI they are meant for.</summary>
public static class UIEvents
{
    internal static void Dispatch() { }
}
