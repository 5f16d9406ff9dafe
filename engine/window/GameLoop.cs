using System.Diagnostics;
using System.Runtime.InteropServices;
using static SDL.SDL3;

namespace Zyrel.Engine;

/// <summary>Runs frame after frame until somebody ends the game.</summary>
public static class GameLoop
{
    private static readonly ManualResetEventSlim hasFinished = new();

    /// <summary>Pictures a second; 0 for as many as the screen shows.</summary>
    public static int FrameRate { get; set; } = 60;

    /// <summary>True from the wish to leave on.</summary>
    public static bool IsEnding { get; private set; }

    /// <summary>Raised once when the game ends, while all is still there: the last moment to save.</summary>
    public static event Action? Ending;

    /// <summary>What the window's close button does: ends the game, unless it wants to ask something first.</summary>
    public static Action CloseWindow { get; set; } = End;

    /// <summary>Ends the game after this frame.</summary>
    public static void End() => IsEnding = true;

    /// <summary>Runs the game in the open window until it ends and all has said goodbye.</summary>
    public static void Run()
    {
        using var interrupted = PosixSignalRegistration.Create(PosixSignal.SIGINT, Leave);
        using var terminated = PosixSignalRegistration.Create(PosixSignal.SIGTERM, Leave);
        using var hungUp = PosixSignalRegistration.Create(PosixSignal.SIGHUP, Leave);
        using var quit = PosixSignalRegistration.Create(PosixSignal.SIGQUIT, Leave);
        var devices = new Devices();
        var clock = Stopwatch.StartNew();
        var (last, due) = (0.0, 0.0);
        while (!IsEnding)
        {
            var now = clock.Elapsed.TotalSeconds;
            var pace = Window.FollowScreen(FrameRate);
            Frame.Run(now - last, devices.Read());
            last = now;
            if (pace <= 0) continue;
            // Counting from when the frame was due, not from when it ran, keeps the pace even.
            due = Math.Max(due + 1 / pace, now);
            var left = due - clock.Elapsed.TotalSeconds;
            if (left > 0) SDL_DelayPrecise((ulong)(left * 1e9));
        }
        Finish();
        hasFinished.Set();
    }

    /// <summary>Who ends the game from outside gets the same goodbye as who closes the window.</summary>
    private static void Leave(PosixSignalContext signal)
    {
        signal.Cancel = true;
        End();
        // Windows gives the game no more time than this takes, when its console is closed.
        if (OperatingSystem.IsWindows()) hasFinished.Wait();
    }

    /// <summary>Says goodbye: what wants to save does so, and every object ends.</summary>
    public static void Finish()
    {
        Ending?.Invoke();
        Scenes.CloseEverything();
    }
}
