using SDL;
using static SDL.SDL3;

namespace Zyrel.Engine;

internal sealed class Mouse
{
    private bool isPresent = SDL_HasMouse();
    private MouseState state;

    /// <summary>Hands move on at once, and a slow frame would see the click where they are by then.</summary>
    private Vector2? clickedAt;

    public MouseState State => state with { IsPresent = isPresent, Position = clickedAt ?? state.Position };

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
                clickedAt = state.Position;
                state = state with { Held = state.Held | Read(news.button), Pressed = state.Pressed | Read(news.button) };
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP:
                Move(news.button.x, news.button.y);
                clickedAt ??= state.Position;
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

    /// <summary>The desktop counts in its own units from the upper left corner, the game in pixels from the lower left one.</summary>
    private void Move(float x, float y)
    {
        isPresent = true;
        state = state with { Position = new(x * Window.Density, Screen.Height - y * Window.Density) };
    }

    private static MouseButtons Read(in SDL_MouseButtonEvent button) => button.Button switch
    {
        SDLButton.SDL_BUTTON_LEFT => MouseButtons.Left,
        SDLButton.SDL_BUTTON_RIGHT => MouseButtons.Right,
        SDLButton.SDL_BUTTON_MIDDLE => MouseButtons.Middle,
        _ => MouseButtons.None,
    };
}
