namespace Zyrel;

/// <summary>A text that is there to be touched, and does nothing else of its own.</summary>
public sealed class Touchable : Text;
