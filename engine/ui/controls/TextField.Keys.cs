namespace Zyrel.Engine;

public sealed partial class TextField
{
    /// <summary>Takes in what was typed and pressed in this frame.</summary>
    internal void Write()
    {
        // A pad writes nothing. Whoever takes it up has written enough.
        if (!IsInteractable || UIEvents.WasPressed(PadButtons.South | PadButtons.East))
        {
            Leave();
            return;
        }
        var input = Input.Current;
        var before = editor.Words;
        var isNews = composing != input.Composing;
        // While words are being composed, the keys belong to the system's own window.
        if (input.Composing == "" && composing == "") isNews |= Press(input);
        composing = input.Composing;
        if (input.Typed != "")
        {
            editor.Insert(TextEditor.Clean(input.Typed, IsMultiline), MaxLength);
            isNews = true;
        }
        if (isNews) ShowWords();
        else Blink();
        if (before != editor.Words) OnChange.Invoke(Value);
    }

    private bool Press(InputFrame input)
    {
        if (input.Repeated.IsEmpty) return false;
        var selects = input.Held[Key.LeftShift] || input.Held[Key.RightShift];
        if (input.Held[Key.LeftControl] || input.Held[Key.RightControl]) return PressWithControl(input.Repeated);
        if (input.Pressed[Key.Escape]) Finish();
        else if (input.Repeated[Key.Enter]) Enter();
        else if (input.Repeated[Key.Backspace]) editor.Erase(-1);
        else if (input.Repeated[Key.Delete]) editor.Erase(1);
        else if (input.Repeated[Key.Left]) editor.Step(-1, selects);
        else if (input.Repeated[Key.Right]) editor.Step(1, selects);
        else if (input.Repeated[Key.Up]) StepLine(1, selects);
        else if (input.Repeated[Key.Down]) StepLine(-1, selects);
        else if (input.Repeated[Key.Home]) editor.MoveTo(LineEnd(-1), selects);
        else if (input.Repeated[Key.End]) editor.MoveTo(LineEnd(1), selects);
        else return false;
        return true;
    }

    private bool PressWithControl(KeySet keys)
    {
        if (keys[Key.A]) editor.SelectAll();
        else if (keys[Key.V]) editor.Insert(TextEditor.Clean(Desktop.Clipboard, IsMultiline), MaxLength);
        else if ((keys[Key.C] || keys[Key.X]) && editor.Selected != "") Desktop.Clipboard = editor.Selected;
        else return false;
        if (keys[Key.X]) editor.Erase(-1);
        return true;
    }

    private void Enter()
    {
        if (IsMultiline) editor.Insert("\n", MaxLength);
        else
        {
            Finish();
            OnEnter.Invoke(Value);
        }
    }

    /// <summary>With a mouse in hand, only what it is on stays lit.</summary>
    private void Finish()
    {
        if (ShowsHover) UIEvents.Selected = null;
        Leave();
    }

    private void StepLine(int up, bool selects)
    {
        var caret = Text.CaretAt(editor.Caret);
        var isBeyond = Text.CurrentLayout.LineOf(editor.Caret) == (up > 0 ? 0 : Text.CurrentLayout.Lines.Count - 1);
        if (isBeyond) editor.MoveTo(up > 0 ? 0 : Value.Length, selects);
        else editor.MoveTo(Text.IndexAt(caret.Center + new Vector2(0, up * caret.Size.Y)), selects);
    }

    private int LineEnd(int direction)
    {
        var caret = Text.CaretAt(editor.Caret);
        return Text.IndexAt(new(direction * float.MaxValue, caret.Center.Y));
    }
}
