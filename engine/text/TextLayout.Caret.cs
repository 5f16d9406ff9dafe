namespace Zyrel.Engine;

public sealed partial class TextLayout
{
    /// <summary>Where a caret before this character stands; the text's length is the place after the last one.</summary>
    public Area CaretAt(int index)
    {
        if (Lines.Count == 0) return default;
        var number = LineOf(index);
        var line = Lines[number];
        var x = StartOf(number);
        for (var i = line.First; i < Math.Min(index, EndOf(number)); i++)
            if (Characters[i].Width > 0) x = Characters[i].Cursor.X + Characters[i].Width;
        return new(x, line.Top - line.Height, 0, line.Height);
    }

    /// <summary>The character that a caret set at this point stands before.</summary>
    public int IndexAt(Vector2 point)
    {
        if (Lines.Count == 0) return 0;
        var number = 0;
        while (number + 1 < Lines.Count && point.Y < Lines[number].Top - Lines[number].Height) number++;
        var last = Lines[number].First;
        for (var i = last; i < EndOf(number); i++)
        {
            if (Characters[i].Width == 0 && Text[i] != '\n') continue;
            if (point.X < Characters[i].Cursor.X + Characters[i].Width / 2) return i;
            last = i;
        }
        // The place after a line's last character already belongs to the next line.
        return number + 1 < Lines.Count ? last : Text.Length;
    }

    /// <summary>The stretch of a line that shows its characters between two places of the text.</summary>
    public Area PartOf(int line, int from, int to)
    {
        var start = CaretAt(Math.Max(from, Lines[line].First));
        var last = Characters[Math.Min(to, EndOf(line)) - 1];
        return start with { Size = new(Math.Max(0, last.Cursor.X + last.Width - start.Min.X), start.Size.Y) };
    }

    /// <summary>The number of the line that a character stands in.</summary>
    public int LineOf(int index)
    {
        var line = Lines.Count - 1;
        while (line > 0 && Lines[line].First > index) line--;
        return line;
    }
}
