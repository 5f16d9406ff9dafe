using SDL;
using static SDL.SDL3;

namespace Zyrel.Engine;

internal sealed class Mouse
{
    private bool isPresent = SDL_HasMouse();
    private MouseState state;

    /// <summary>As the desktop counts: in its own units from the upper left corner, where a pointer stays while the window grows. Unknown until it stirs.</summary>
    private Vector2? place;

    /// <summary>Hands move on at once, and a slow frame would see the click where they are by then.</summary>
    private Vector2? clickedAt;

    public MouseState State => state with { IsPresent = isPresent, Position = (clickedAt ?? place) is { } at ? Read(at) : default };

    public void Take(in SDL_Event news)
    {
        switch (news.Type)
        {
            case SDL_EventType.SDL_EVENT_MOUSE_ADDED or SDL_EventType.SDL_EVENT_MOUSE_REMOVED:
                isPresent = SDL_HasMouse();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_MOUSE_ENTER:
                isPresent = true;
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_MOUSE_LEAVE:
                isPresent = false;
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION:
                Move(news.motion.x, news.motion.y);
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN:
                Move(news.button.x, news.button.y);
                clickedAt = place;
                state = state with { Held = state.Held | Read(news.button), Pressed = state.Pressed | Read(news.button) };
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP:
                Move(news.button.x, news.button.y);
                clickedAt ??= place;
                state = state with { Held = state.Held & ~Read(news.button), Released = state.Released | Read(news.button) };
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL:
                state = state with { Wheel = state.Wheel + new Vector2(news.wheel.x, news.wheel.y) };
                break;
        }
    }

    public void EndFrame()
    {
        clickedAt = null;
        state = state with { Pressed = default, Released = default, Wheel = default };
    }

    private void Move(float x, float y) => (isPresent, place) = (true, new(x, y));

    /// <summary>The game counts in pixels from the lower left corner.</summary>
    internal static Vector2 Read(Vector2 place) => new(place.X * Window.Density, Screen.Height - place.Y * Window.Density);

    private static MouseButtons Read(in SDL_MouseButtonEvent button) => button.Button switch
    {
        SDLButton.SDL_BUTTON_LEFT => MouseButtons.Left,
        SDLButton.SDL_BUTTON_RIGHT => MouseButtons.Right,
        SDLButton.SDL_BUTTON_MIDDLE => MouseButtons.Middle,
        _ => MouseButtons.None,
    };
}
