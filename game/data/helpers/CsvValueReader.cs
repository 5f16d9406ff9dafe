using System.Text;

namespace Zyrel;

/// <summary>Reads a table letter by letter, one value at a time.</summary>
public sealed class CsvValueReader(string file = "")
{
    private readonly StringBuilder value = new();
    private int line = 1;

    /// <summary>A quote within quotes ends the value, unless another one follows.</summary>
    private bool isQuotePending;

    public enum State { ValueStart, ValueInput, ValueMultiline, ValueEnd, RowEnd }
    public enum CharType { Normal, Separator, Quote, Newline, CR }

    public State state { get; private set; }

    public void InputChar(char letter)
    {
        var type = TypeOf(letter);
        if (type == CharType.CR) return;
        if (letter == CsvConstants.lf) line++;
        if (letter == '\uFFFD') Complain("a letter is not written in UTF-8");
        if (state == State.ValueEnd) Complain("InputChar on State.ValueEnd");
        else if (state == State.RowEnd) Log.Warning("InputChar on State.RowEnd");
        else if (type == CharType.Quote) InputQuote();
        else if (state == State.ValueMultiline && !isQuotePending && letter != CsvConstants.eos) value.Append(letter);
        else if (type == CharType.Normal) InputNormal(letter);
        else End(type);
    }

    /// <summary>Hands over the value, and begins the next one.</summary>
    public string TakeValue()
    {
        var text = value.ToString();
        value.Clear();
        (state, isQuotePending) = (State.ValueStart, false);
        return text;
    }

    private static CharType TypeOf(char letter) => letter switch
    {
        CsvConstants.separator => CharType.Separator,
        CsvConstants.quote => CharType.Quote,
        CsvConstants.lf or CsvConstants.eos => CharType.Newline,
        CsvConstants.cr => CharType.CR,
        _ => CharType.Normal,
    };

    private void InputQuote()
    {
        if (state == State.ValueInput) Complain("InputChar Quote on State.ValueInput");
        else if (state == State.ValueStart) state = State.ValueMultiline;
        else
        {
            if (isQuotePending) value.Append(CsvConstants.quote);
            isQuotePending = !isQuotePending;
        }
    }

    private void InputNormal(char letter)
    {
        value.Append(letter);
        if (state == State.ValueStart) state = State.ValueInput;
    }

    private void End(CharType type)
    {
        if (state == State.ValueMultiline && !isQuotePending) Complain($"Csv: a quote is never closed: {value}");
        state = type == CharType.Separator ? State.ValueEnd : State.RowEnd;
    }

    private void Complain(string fault) => Log.ErrorIn(file, line, fault);
}
