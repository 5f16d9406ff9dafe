namespace Zyrel.Engine;

/// <summary>What a reader thinks of a line that ends between two characters.</summary>
public enum LineBreak { Wrong, Possible, Good, Best }
