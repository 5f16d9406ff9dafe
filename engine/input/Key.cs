namespace Zyrel.Engine;

/// <summary>Keys by their place on an English keyboard.</summary>
public enum Key : byte
{
    None,
    A, B, C, D, E, F, G, H, I, J, K, L, M, N, O, P, Q, R, S, T, U, V, W, X, Y, Z,
    D0, D1, D2, D3, D4, D5, D6, D7, D8, D9,
    Space, Enter, Escape, Tab, Backspace, Delete, Home, End, PageUp, PageDown, Insert,
    Left, Right, Up, Down,
    LeftShift, RightShift, LeftControl, RightControl, LeftAlt, RightAlt,
    Slash, Backslash, Comma, Period, Semicolon, Quote, Minus, Equals, LeftBracket, RightBracket, Backquote,
    F1, F2, F3, F4, F5, F6, F7, F8, F9, F10, F11, F12,
    Pad0, Pad1, Pad2, Pad3, Pad4, Pad5, Pad6, Pad7, Pad8, Pad9, PadPlus, PadMinus,
}

/// <summary>A set of keys or buttons.</summary>
public readonly record struct KeySet(UInt128 Bits)
{
    public bool this[Key key] => (Bits >> (int)key & 1) != 0;
    public bool IsEmpty => Bits == 0;
    public KeySet With(Key key) => new(Bits | UInt128.One << (int)key);
    public KeySet Without(Key key) => new(Bits & ~(UInt128.One << (int)key));
}
