namespace Zyrel.Engine;

/// <summary>One sheet cut for a figure: where it lies around its pivot, and which part of the figure's texture shows it.</summary>
public sealed record FigurePart(Area Place, Area Picture);
