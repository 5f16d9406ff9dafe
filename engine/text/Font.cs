namespace Zyrel.Engine;

/// <summary>One family of letters in regular and bold.</summary>
public sealed class Font
{
    private readonly (Face Regular, Face Bold) faces;
    private readonly (Face Regular, Face Bold) latinQuotes;

    internal Font((Face, Face) faces, (Face, Face) latinQuotes) => (this.faces, this.latinQuotes) = (faces, latinQuotes);

    internal Letter Find(int codePoint, bool isBold, bool isLatinQuote)
    {
        var (regular, bold) = isLatinQuote ? latinQuotes : faces;
        return (isBold ? bold : regular).Find(codePoint);
    }
}
