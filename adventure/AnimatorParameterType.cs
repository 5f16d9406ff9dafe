namespace Zyrel.Adventure;

/// <summary>What kind of value an action sets on an animator.</summary>
public enum AnimatorParameterType { Float, Int, Bool, Trigger }
