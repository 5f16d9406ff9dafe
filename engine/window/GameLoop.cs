using System.Diagnostics;
using static SDL.SDL3;

namespace Zyrel.Engine;

/// <summary>Runs frame after frame until somebody ends the game.</summary>
public static class GameLoop
{
    /// <summary>Pictures a second; 0 for as many as the screen shows.</summary>
    public static int FrameRate { get; set; }

    /// <summary>True from the wish to leave on.</summary>
    public static bool IsEnding { get; private set; }

    /// <summary>Raised once when the game ends, while all is still there: the last moment to save.</summary>
    public static event Action? Ending;

    /// <summary>Ends the game after this frame, as the window's close button does.</summary>
    public static void End() => IsEnding = true;

    /// <summary>Runs the game in the open window until it ends and all has said goodbye.</summary>
    public static void Run()
    {
        var devices = new Devices();
        var clock = Stopwatch.StartNew();
        var (last, due) = (0.0, 0.0);
        while (!IsEnding)
        {
            var now = clock.Elapsed.TotalSeconds;
            Frame.Run(now - last, devices.Read());
            last = now;
            if (FrameRate <= 0) continue;
            // Counting from when the frame was due, not from when it ran, keeps the pace even.
            due = Math.Max(due + 1.0 / FrameRate, now);
            var left = due - clock.Elapsed.TotalSeconds;
            if (left > 0) SDL_DelayPrecise((ulong)(left * 1e9));
        }
        Finish();
    }

    /// <summary>Says goodbye: what wants to save does so, and every object ends.</summary>
    public static void Finish()
    {
        Ending?.Invoke();
        Scenes.CloseEverything();
    }
}
