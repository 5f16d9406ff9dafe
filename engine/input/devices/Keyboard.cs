using SDL;

namespace Zyrel.Engine;

internal sealed class Keyboard
{
    private static readonly Dictionary<SDL_Scancode, Key> keys = MapKeys();
    private KeySet held;

    /// <summary>A tap shorter than a frame counts as held in this one, or walkers and menus would miss it.</summary>
    public KeySet Held => new(held.Bits | Pressed.Bits);
    public KeySet Pressed { get; private set; }
    public KeySet Released { get; private set; }
    public KeySet Repeated { get; private set; }
    public string Typed { get; private set; } = "";
    public string Composing { get; private set; } = "";

    public void Take(in SDL_Event news)
    {
        switch (news.Type)
        {
            case SDL_EventType.SDL_EVENT_KEY_DOWN when keys.TryGetValue(news.key.scancode, out var key):
                Repeated = Repeated.With(key);
                if (news.key.repeat) break;
                held = held.With(key);
                Pressed = Pressed.With(key);
                break;
            case SDL_EventType.SDL_EVENT_KEY_UP when keys.TryGetValue(news.key.scancode, out var key):
                held = held.Without(key);
                Released = Released.With(key);
                break;
            case SDL_EventType.SDL_EVENT_TEXT_INPUT:
                Typed += news.text.GetText();
                Composing = "";
                break;
            case SDL_EventType.SDL_EVENT_TEXT_EDITING:
                Composing = news.edit.GetText() ?? "";
                break;
        }
    }

    public void EndFrame()
    {
        Pressed = Released = Repeated = default;
        Typed = "";
    }

    private static Dictionary<SDL_Scancode, Key> MapKeys()
    {
        var map = new Dictionary<SDL_Scancode, Key>
        {
            [SDL_Scancode.SDL_SCANCODE_0] = Key.D0,
            [SDL_Scancode.SDL_SCANCODE_SPACE] = Key.Space,
            [SDL_Scancode.SDL_SCANCODE_RETURN] = Key.Enter,
            [SDL_Scancode.SDL_SCANCODE_ESCAPE] = Key.Escape,
            [SDL_Scancode.SDL_SCANCODE_TAB] = Key.Tab,
            [SDL_Scancode.SDL_SCANCODE_BACKSPACE] = Key.Backspace,
            [SDL_Scancode.SDL_SCANCODE_DELETE] = Key.Delete,
            [SDL_Scancode.SDL_SCANCODE_HOME] = Key.Home,
            [SDL_Scancode.SDL_SCANCODE_END] = Key.End,
            [SDL_Scancode.SDL_SCANCODE_PAGEUP] = Key.PageUp,
            [SDL_Scancode.SDL_SCANCODE_PAGEDOWN] = Key.PageDown,
            [SDL_Scancode.SDL_SCANCODE_INSERT] = Key.Insert,
            [SDL_Scancode.SDL_SCANCODE_LEFT] = Key.Left,
            [SDL_Scancode.SDL_SCANCODE_RIGHT] = Key.Right,
            [SDL_Scancode.SDL_SCANCODE_UP] = Key.Up,
            [SDL_Scancode.SDL_SCANCODE_DOWN] = Key.Down,
            [SDL_Scancode.SDL_SCANCODE_LSHIFT] = Key.LeftShift,
            [SDL_Scancode.SDL_SCANCODE_RSHIFT] = Key.RightShift,
            [SDL_Scancode.SDL_SCANCODE_LCTRL] = Key.LeftControl,
            [SDL_Scancode.SDL_SCANCODE_RCTRL] = Key.RightControl,
            [SDL_Scancode.SDL_SCANCODE_LALT] = Key.LeftAlt,
            [SDL_Scancode.SDL_SCANCODE_RALT] = Key.RightAlt,
            [SDL_Scancode.SDL_SCANCODE_SLASH] = Key.Slash,
            [SDL_Scancode.SDL_SCANCODE_BACKSLASH] = Key.Backslash,
            [SDL_Scancode.SDL_SCANCODE_COMMA] = Key.Comma,
            [SDL_Scancode.SDL_SCANCODE_PERIOD] = Key.Period,
            [SDL_Scancode.SDL_SCANCODE_SEMICOLON] = Key.Semicolon,
            [SDL_Scancode.SDL_SCANCODE_APOSTROPHE] = Key.Quote,
            [SDL_Scancode.SDL_SCANCODE_MINUS] = Key.Minus,
            [SDL_Scancode.SDL_SCANCODE_EQUALS] = Key.Equals,
            [SDL_Scancode.SDL_SCANCODE_LEFTBRACKET] = Key.LeftBracket,
            [SDL_Scancode.SDL_SCANCODE_RIGHTBRACKET] = Key.RightBracket,
            [SDL_Scancode.SDL_SCANCODE_GRAVE] = Key.Backquote,
            [SDL_Scancode.SDL_SCANCODE_KP_0] = Key.Pad0,
            [SDL_Scancode.SDL_SCANCODE_KP_ENTER] = Key.Enter,
            [SDL_Scancode.SDL_SCANCODE_KP_PLUS] = Key.PadPlus,
            [SDL_Scancode.SDL_SCANCODE_KP_MINUS] = Key.PadMinus,
        };
        Row(SDL_Scancode.SDL_SCANCODE_A, Key.A, 26);
        Row(SDL_Scancode.SDL_SCANCODE_1, Key.D1, 9);
        Row(SDL_Scancode.SDL_SCANCODE_F1, Key.F1, 12);
        Row(SDL_Scancode.SDL_SCANCODE_KP_1, Key.Pad1, 9);
        return map;

        void Row(SDL_Scancode code, Key key, int count)
        {
            for (var i = 0; i < count; i++) map[code + i] = (Key)((int)key + i);
        }
    }
}
