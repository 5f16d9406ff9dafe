using SDL;
using static SDL.SDL3;

namespace Zyrel.Engine;

/// <summary>Listens to keyboard, mouse, touch screen and pads, and puts what they say into one input frame.</summary>
internal sealed class Devices
{
    private readonly Keyboard keyboard = new();
    private readonly Mouse mouse = new();
    private readonly TouchScreen touchScreen = new();
    private readonly Pads pads = new();
    private InputFrame last = InputFrame.Empty;
    private bool isNews = true;
    private bool wasNews;
    private bool hasFocus = true;

    /// <summary>Takes in all that happened since the last frame, to the window as well.</summary>
    public unsafe InputFrame Read()
    {
        SDL_Event news;
        while (SDL_PollEvent(&news))
        {
            Window.Take(news);
            Take(news);
        }
        return Next();
    }

    public void Take(in SDL_Event news)
    {
        isNews = true;
        if (news.Type == SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED) hasFocus = true;
        if (news.Type == SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST) hasFocus = false;
        keyboard.Take(news);
        mouse.Take(news);
        touchScreen.Take(news);
        pads.Take(news);
    }

    /// <summary>What to tell the game now.</summary>
    public InputFrame Next()
    {
        // After the last news one more frame says that nothing is being pressed any longer; then it stays as it is.
        if (!isNews && !wasNews) return last;
        wasNews = isNews;
        last = new InputFrame
        {
            Held = keyboard.Held,
            Pressed = keyboard.Pressed,
            Released = keyboard.Released,
            Repeated = keyboard.Repeated,
            Typed = keyboard.Typed,
            Composing = keyboard.Composing,
            Mouse = mouse.State,
            Touches = touchScreen.Touches,
            HasTouchScreen = touchScreen.IsPresent,
            Pads = hasFocus ? pads.States : [],
        };
        keyboard.EndFrame();
        mouse.EndFrame();
        isNews = touchScreen.EndFrame();
        pads.EndFrame();
        return last;
    }
}
