using System.Globalization;
using System.Text;

namespace Zyrel.Engine;

/// <summary>A text being written, with a caret and maybe a selection. It never splits what readers see as one character.</summary>
internal sealed class TextEditor
{
    public string Words { get; private set; } = "";

    /// <summary>The caret stands before this character.</summary>
    public int Caret { get; private set; }

    /// <summary>The other end of the selection; where the caret is, when nothing is selected.</summary>
    public int Mark { get; private set; }

    public int From => Math.Min(Caret, Mark);
    public int To => Math.Max(Caret, Mark);
    public string Selected => Words[From..To];

    public void Start(string words)
    {
        Words = words;
        Caret = Mark = words.Length;
    }

    public void SelectAll() => (Mark, Caret) = (0, Words.Length);

    /// <summary>Moves the caret; with <paramref name="selects"/> the selection grows or shrinks along.</summary>
    public void MoveTo(int place, bool selects)
    {
        Caret = Math.Clamp(place, 0, Words.Length);
        if (!selects) Mark = Caret;
    }

    /// <summary>Moves by one character, or to the end of the selection that lies that way.</summary>
    public void Step(int direction, bool selects)
    {
        if (From != To && !selects) MoveTo(direction < 0 ? From : To, selects);
        else MoveTo(Beside(direction), selects);
    }

    /// <summary>Writes in place of the selection. A text that gets too long is cut; 0 sets no limit.</summary>
    public void Insert(string text, int maxLength)
    {
        var rest = Words.Remove(From, To - From);
        if (maxLength > 0) text = Cut(text, maxLength - rest.Length);
        var place = From;
        Words = rest.Insert(place, text);
        Caret = Mark = place + text.Length;
    }

    /// <summary>Erases the selection, or the character on one side of the caret.</summary>
    public void Erase(int direction)
    {
        if (From == To) Mark = Beside(direction);
        Insert("", 0);
    }

    /// <summary>Leaves out what cannot be written here: signs that nobody sees, and line breaks where there is only one line.</summary>
    public static string Clean(string text, bool keepsLines)
    {
        var clean = new StringBuilder();
        foreach (var rune in text.Replace("\r\n", "\n").Replace('\r', '\n').EnumerateRunes())
            if (rune.Value == '\n') clean.Append(keepsLines ? '\n' : ' ');
            else if (rune.Value == '\t') clean.Append(' ');
            else if (!Rune.IsControl(rune) && rune != Rune.ReplacementChar) clean.Append(rune.ToString());
        return clean.ToString();
    }

    private static string Cut(string text, int length)
    {
        var end = 0;
        while (end < text.Length && end + StringInfo.GetNextTextElementLength(text, end) is var next && next <= length) end = next;
        return text[..end];
    }

    private int Beside(int direction)
    {
        if (direction > 0) return Caret == Words.Length ? Caret : Caret + StringInfo.GetNextTextElementLength(Words, Caret);
        var before = 0;
        for (var place = 0; place < Caret; place += StringInfo.GetNextTextElementLength(Words, place)) before = place;
        return before;
    }
}
