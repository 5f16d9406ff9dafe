namespace Zyrel.Tests;

public sealed class TextFieldTests : IDisposable
{
    private readonly TestCanvas ui = new();
    private readonly TextField field;

    public TextFieldTests()
    {
        var box = ui.Box("field", 0, 0, 200, 40);
        var page = ui.Box("page", 0, 0, 200, 40, box);
        field = box.Add<TextField>(field =>
        {
            field.Page = page.Rect!;
            field.Text = ui.Box("text", 0, 0, 200, 40, page).Add<Text>();
            field.Caret = ui.Box("caret", 0, 0, 2, 30, page).Get<Image>()!;
            field.Marks = ui.Box("marks", 0, 0, 200, 40, page).Add<TextMarks>();
            field.Hint = ui.Box("hint", 0, 0, 200, 40, box);
        });
    }

    public void Dispose()
    {
        field.Leave();
        ui.Dispose();
    }

    [Fact]
    public void WordsAreComposedBeforeTheyAreWritten()
    {
        field.Focus();
        Type("hen ");
        ui.Play(new() { Composing = "ji" });
        Assert.Equal(("hen ", "hen ji"), (field.Value, field.Text.Words));
        // The key that picks a word must not erase one.
        ui.Play(new() { Composing = "ji", Repeated = default(KeySet).With(Key.Backspace) });
        Type("鸡");
        Assert.Equal(("hen 鸡", "hen 鸡"), (field.Value, field.Text.Words));
        Assert.False(field.Hint!.Active);
    }

    [Theory]
    [InlineData("abc", "End Left Backspace", "ac")]
    [InlineData("a👩‍🚀b", "End Left Backspace", "ab")]
    [InlineData("e\u0301a", "Home Delete", "a")]
    [InlineData("abc", "Home Delete Delete End Backspace Backspace", "")]
    [InlineData("abc", "End +Left +Left Delete", "a")]
    [InlineData("abc", "End +Home Left Delete", "bc")]
    [InlineData("abc", "^A ^X ^V ^V", "abcabc")]
    public void KeysEditWholeCharacters(string words, string keys, string result)
    {
        field.Value = words;
        field.Focus();
        foreach (var key in keys.Split(' ')) Press(key);
        Assert.Equal(result, field.Value);
    }

    [Fact]
    public void WhatWasThereCanBeReplacedAtOnce()
    {
        field.Value = "hen";
        ui.Click(50, 20);
        Type("goat");
        Assert.Equal("goat", field.Value);
        // A second click is for a place in the text.
        ui.Click(1, 20);
        Type("a ");
        Assert.Equal("a goat", field.Value);
    }

    [Fact]
    public void PastedTextIsCleanedAndCutToFit()
    {
        field.MaxLength = 8;
        field.Focus();
        Desktop.Clipboard = "one\r\ntwo\0\x1b 👩‍🚀";
        Press("^V");
        Assert.Equal("one two ", field.Value);
    }

    [Fact]
    public void WhileItHasTheFocusKeysOnlyWrite()
    {
        var (clicks, entered) = (0, new List<string>());
        field.OnEnter.Add(entered.Add);
        ui.Box("button", 500, 0, 100, 100).Add<Button>().OnClick.Add(() => clicks++);
        ui.Click(50, 20);
        Assert.True(UIEvents.IsTyping);
        Type(" ");
        ui.Hit(Key.Space);
        Press("Enter");
        // Whoever looks at the keys later in this frame must not take the Enter for its own.
        Assert.True(UIEvents.IsTyping);
        Assert.Equal([" "], entered);
        ui.Game.Run();
        Assert.Equal((false, null), (UIEvents.IsTyping, UIEvents.Selected));

        field.Focus();
        ui.Click(550, 50);
        Assert.Equal((1, false, null), (clicks, field.HasFocus, UIEvents.Selected));
    }

    [Theory]
    [InlineData(PadButtons.South)]
    [InlineData(PadButtons.East)]
    public void APadBeginsAndEndsTheWriting(PadButtons end)
    {
        field.Select();
        Press(PadButtons.South);
        Assert.True(field.HasFocus);
        Type("hen");
        Press(end);
        Assert.Equal(("hen", false, field.Object), (field.Value, field.HasFocus, UIEvents.Selected));

        void Press(PadButtons button) => ui.Play(new() { Pads = [new("pad", button, button, default, default, default)] });
    }

    [Fact]
    public void ALongLineMovesSoThatTheCaretStaysInSight()
    {
        field.Focus();
        Type("There are exactly forty-one gulls on the breakwater");
        var window = field.Object.Rect!.ScreenArea;
        Assert.InRange(field.Caret.Rect.ToScreen().X, window.Max.X - 20, window.Max.X + 1);
        Press("Home");
        Assert.InRange(field.Caret.Rect.ToScreen().X, window.Min.X - 1, window.Min.X + 1);
    }

    private void Type(string typed) => ui.Play(new() { Typed = typed });

    private void Press(string key)
    {
        var keys = default(KeySet).With(Enum.Parse<Key>(key.TrimStart('+', '^')));
        var held = key[0] == '+' ? keys.With(Key.LeftShift) : key[0] == '^' ? keys.With(Key.LeftControl) : keys;
        ui.Play(new() { Held = held, Pressed = keys, Repeated = keys });
    }
}
