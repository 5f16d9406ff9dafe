namespace Zyrel.Engine;

/// <summary>Which canvas lies in front of which. Later places cover earlier ones.</summary>
public enum CanvasOrder
{
    /// <summary>Whole screens: HUD, speech, minigames, the journal and its pages.</summary>
    Screens,
    Popups,
    /// <summary>Explains a screen by dimming it and lifting parts of it.</summary>
    Guide,
    Console,
    /// <summary>Questions that must be answered before anything else.</summary>
    Prompts,
    Tips,
    /// <summary>The drawn cursor, and the curtain while a scene loads.</summary>
    Cursor,
}
