using SDL;
using static SDL.SDL3;

namespace Zyrel.Engine;

/// <summary>Typing of text, for as long as a field wants it. Languages with thousands of signs compose them in a window of the system.</summary>
public static unsafe class Typing
{
    /// <summary>Begins, or says that the field has moved: the system shows its choices beside this part of the screen.</summary>
    public static void Begin(Area field)
    {
        if (!Window.IsOpen) return;
        var place = new SDL_Rect
        {
            x = (int)(field.Min.X / Window.Density),
            y = (int)((Screen.Height - field.Max.Y) / Window.Density),
            w = (int)(field.Size.X / Window.Density),
            h = (int)(field.Size.Y / Window.Density),
        };
        SDL_SetTextInputArea(Window.Handle, &place, 0);
        if (!SDL_TextInputActive(Window.Handle)) SDL_StartTextInput(Window.Handle);
    }

    public static void End()
    {
        if (Window.IsOpen) SDL_StopTextInput(Window.Handle);
    }
}
