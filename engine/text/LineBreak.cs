namespace Zyrel.Engine;

/// <summary>What a reader thinks of a line that ends between two characters.</summary>
public enum LineBreak { Wrong, Possible, Good, Better, Best }

/// <summary>Judges the place between two characters; a mark that closes a quotation is understood by the one before it.</summary>
public delegate LineBreak LineBreakJudge(char earlier, char before, char after);
