namespace Zyrel.Adventure;

/// <summary>A place that scripts can name.</summary>
public sealed class Marker : Component;
