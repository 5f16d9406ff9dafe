namespace Zyrel.Engine;

/// <summary>One family of letters in regular and bold.</summary>
public sealed class Font
{
    private readonly (Face Regular, Face Bold) faces;
    private readonly (Face Regular, Face Bold) latinMarks;

    internal Font((Face, Face) faces, (Face, Face) latinMarks) => (this.faces, this.latinMarks) = (faces, latinMarks);

    internal Letter Find(int codePoint, bool isBold) => (isBold ? faces.Bold : faces.Regular).Find(codePoint);

    /// <summary>Finds a quotation mark, point or ellipsis within Latin text; the faces for Chinese draw them too wide.</summary>
    internal Letter FindLatinMark(int codePoint, bool isBold) =>
        (isBold ? latinMarks.Bold : latinMarks.Regular).FindLatin(codePoint);
}
