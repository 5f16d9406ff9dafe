namespace Zyrel.Engine;

/// <summary>Cuts off whatever lies outside this rectangle, for eye and pointer.</summary>
/// <remarks>The cut is upright, also when the rectangle is turned.</remarks>
[Look]
public sealed class Clip : Component;
