namespace Zyrel.Engine;

public sealed partial class TextField
{
    private const double BlinkSeconds = 0.5;
    private const float RoomForCaret = 4;

    private string composing = "";
    private double shownAt;

    /// <summary>Brings text, marks and caret in line with what has been written.</summary>
    private void ShowWords()
    {
        var (from, to) = (editor.From, editor.To);
        var isComposing = composing != "";
        Text.Words = isComposing ? Value.Remove(from, to - from).Insert(from, composing) : Value;
        if (Hint.Alive() is { } hint) hint.Active = Text.Words == "";
        Marks.Show(Text, from, isComposing ? from + composing.Length : HasFocus ? to : from, isComposing);
        shownAt = Clock.RealTime;
        Caret.Enabled = HasFocus;
        ShowCaret(isComposing ? from + composing.Length : editor.Caret);
    }

    private void ShowCaret(int index)
    {
        var caret = Text.CaretAt(index);
        Caret.Rect.LocalPosition = new(caret.Center, 0);
        Caret.Rect.Size = Caret.Rect.Size with { Y = caret.Size.Y };
        MoveIntoSight(caret);
        if (HasFocus) Typing.Begin(Caret.Rect.ScreenArea);
    }

    /// <summary>Moves a page that is larger than its window just as far as the caret needs.</summary>
    private void MoveIntoSight(Area caret)
    {
        var area = Text.Rect.Area;
        var moved = Vector2.Clamp(Page.Anchored, area.Min - caret.Min, area.Max - caret.Max);
        var beyond = IsMultiline ? new Vector2(0, Text.PreferredHeight - area.Size.Y) : new(Text.PreferredWidth + RoomForCaret - area.Size.X, 0);
        beyond = Vector2.Max(beyond, Vector2.Zero);
        Page.Anchored = Vector2.Clamp(moved, new(-beyond.X, 0), new(0, beyond.Y));
    }

    private void Blink() => Caret.Enabled = (Clock.RealTime - shownAt) % (2 * BlinkSeconds) < BlinkSeconds;
}

/// <summary>Marks a part of a text: a strip behind selected words, a line below composed ones.</summary>
public sealed class TextMarks : Graphic
{
    private const float LineHeight = 2.5f;

    private Text? text;
    private int from;
    private int to;
    private bool isLine;

    public override Texture? Texture => null;

    internal void Show(Text marked, int from, int to, bool isLine)
    {
        (text, this.from, this.to, this.isLine) = (marked, from, to, isLine);
        MarkMeshStale();
    }

    protected override void Build(Mesh mesh)
    {
        if (from == to || text.Alive() is not { Canvas: { } canvas } marked) return;
        for (var line = marked.CurrentLayout.LineOf(from); line <= marked.CurrentLayout.LineOf(to - 1); line++)
        {
            var part = marked.CurrentLayout.PartOf(line, from, to);
            var area = new Area(part.Min / canvas.Scale, part.Size / canvas.Scale);
            mesh.AddQuad(isLine ? area with { Size = area.Size with { Y = LineHeight } } : area, Area.Whole, Color32.White);
        }
    }
}
