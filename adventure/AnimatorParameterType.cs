namespace Zyrel.Adventure;

/// <summary>What kind of value an action sets on an animator. The order is part of authored content.</summary>
public enum AnimatorParameterType { Float, Int, Bool, Trigger }
