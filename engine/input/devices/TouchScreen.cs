using SDL;
using static SDL.SDL3;

namespace Zyrel.Engine;

internal sealed class TouchScreen
{
    private readonly List<Finger> fingers = [];

    private sealed class Finger
    {
        public long Id;
        public Vector2 Begin, Position;
        public TouchPhase Phase = TouchPhase.Began;
        public bool IsLifted;
    }

    public bool IsPresent { get; private set; } = Look();

    /// <summary>A finger may be elsewhere by the end of a slow frame, but it began where it began.</summary>
    public IReadOnlyList<Touch> Touches =>
        fingers.Count == 0 ? [] : [.. fingers.Select(static finger =>
            new Touch(finger.Id, finger.Phase == TouchPhase.Began ? finger.Begin : finger.Position, finger.Phase))];

    public void Take(in SDL_Event news)
    {
        var id = (long)news.tfinger.fingerID;
        switch (news.Type)
        {
            case SDL_EventType.SDL_EVENT_FINGER_DOWN:
                IsPresent = true;
                fingers.Add(new() { Id = id, Begin = Read(news.tfinger), Position = Read(news.tfinger) });
                break;
            case SDL_EventType.SDL_EVENT_FINGER_MOTION when Find(id) is { } finger:
                finger.Position = Read(news.tfinger);
                if (finger.Phase == TouchPhase.Resting) finger.Phase = TouchPhase.Moved;
                break;
            case SDL_EventType.SDL_EVENT_FINGER_UP when Find(id) is { } finger:
                finger.IsLifted = true;
                // A tap shorter than a frame still begins in one and ends in the next.
                if (finger.Phase != TouchPhase.Began) finger.Phase = TouchPhase.Ended;
                break;
            // The system has taken it for a palm, or for a gesture of its own: what lies under it was not meant.
            case SDL_EventType.SDL_EVENT_FINGER_CANCELED when Find(id) is { } finger:
                fingers.Remove(finger);
                break;
        }
    }

    /// <summary>Answers whether the next frame has something new to tell even if no finger stirs.</summary>
    public bool EndFrame()
    {
        fingers.RemoveAll(static finger => finger.Phase == TouchPhase.Ended);
        var hasMore = false;
        foreach (var finger in fingers)
        {
            finger.Phase = finger.IsLifted ? TouchPhase.Ended : TouchPhase.Resting;
            hasMore |= finger.IsLifted;
        }
        return hasMore;
    }

    private Finger? Find(long id) => fingers.Find(finger => finger.Id == id && !finger.IsLifted);

    private static Vector2 Read(in SDL_TouchFingerEvent finger) => new Vector2(finger.x, 1 - finger.y) * Screen.Size;

    private static bool Look()
    {
        using var devices = SDL_GetTouchDevices();
        for (var i = 0; i < devices?.Count; i++)
            if (SDL_GetTouchDeviceType(devices[i]) == SDL_TouchDeviceType.SDL_TOUCH_DEVICE_DIRECT) return true;
        return false;
    }
}
