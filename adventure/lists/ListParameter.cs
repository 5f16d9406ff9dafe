namespace Zyrel.Adventure;

public enum ParameterKind { SceneObject, Text, Number, Flag }

/// <summary>A value that a list hands to its actions. Whoever starts the list may change it before.</summary>
public sealed class ListParameter
{
    public int Id;
    public ParameterKind Kind;
    public SceneObject? Object;
    public string Text = "";
    public float Number;
    public bool Flag;
}
