namespace Zyrel.Tests;

public class HoverTests
{
    [Fact]
    public void LookingAtACardMeansSomethingElseForEachDevice()
    {
        using var screen = new TestScreen();
        var card = screen.Box("card", 0, 0);
        card.Add<Image>();
        var hoverable = card.Add<HoverableUI>();
        var seen = "";
        hoverable.Initialize();
        hoverable.SetHoverDelegate((_, isIn) => seen += isIn ? "+" : "-");
        var (on, off) = (Screen.Size / 2, new Vector2(9, 9));
        InputFrame Mouse(Vector2 place) => new() { Mouse = new() { IsPresent = true, Position = place } };
        InputFrame Finger(Vector2 place, TouchPhase phase) => new() { Touches = [new(1, place, phase)] };
        void Expect(string expected, params InputFrame[] inputs)
        {
            foreach (var input in inputs) screen.Hold(input);
            Assert.Equal(expected, seen);
            seen = "";
        }

        Expect("+", Mouse(on), Mouse(on));
        Expect("-", Mouse(off));
        // A card that was switched off under the mouse comes back as it is then.
        Expect("+", Mouse(on));
        card.Active = false;
        Expect("", Mouse(off));
        card.Active = true;
        Expect("-+-", Mouse(on), Mouse(off));
        // A tapped card stays looked at until the next finger comes down elsewhere.
        ZyrelUI.ZyrelInputMethod = ZyrelInputMethod.Touch;
        Expect("+", Finger(on, TouchPhase.Began), Finger(on, TouchPhase.Ended), InputFrame.Empty);
        Expect("-", Finger(off, TouchPhase.Began), Finger(off, TouchPhase.Ended), InputFrame.Empty);
        // Of two fingers at once, only the last one says what is looked at.
        Expect("", Finger(on, TouchPhase.Began), Other(TouchPhase.Began), Other(TouchPhase.Ended), Finger(on, TouchPhase.Ended), InputFrame.Empty);
        // A thumb that only holds the screen looks at nothing.
        for (var i = 0; i < 60; i++) screen.Hold(Finger(on, TouchPhase.Resting));
        InputFrame Other(TouchPhase phase) => new() { Touches = [new(1, on, TouchPhase.Resting), new(2, off, phase)] };
        Expect("", Other(TouchPhase.Began), Other(TouchPhase.Ended), Finger(on, TouchPhase.Resting), Finger(on, TouchPhase.Ended), InputFrame.Empty);
        // The mouse greets another card only after that.
        var other = screen.Box("other", 300, 0);
        other.Add<Image>();
        other.Add<HoverableUI>().SetHoverDelegate((_, isIn) => seen += isIn ? "other" : "");
        Expect("+", Finger(on, TouchPhase.Began), Finger(on, TouchPhase.Ended), InputFrame.Empty);
        Expect("-other", Mouse(other.Rect!.ScreenArea.Center));
        Expect("", Mouse(off));
        // A mouse that lies on a card means nothing to those who play with keys.
        Expect("+", Mouse(on));
        Expect("-", TestScreen.Keys(Key.Tab) with { Mouse = Mouse(on).Mouse });
        hoverable.Select();
        Expect("+");
        UIEvents.Selected = null;
        Expect("-");
        // What was switched off while it was selected comes back as any other card.
        hoverable.Select();
        card.Active = false;
        Expect("+-", Mouse(off));
        UIEvents.Selected = null;
        card.Active = true;
        Expect("+-", Mouse(on), Mouse(off));
    }
}
