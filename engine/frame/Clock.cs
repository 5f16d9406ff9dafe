namespace Zyrel.Engine;

/// <summary>The game's time. It runs with <see cref="Scale"/>; only what asks for real time escapes that.</summary>
public static class Clock
{
    /// <summary>A longer frame counts as this long, so that a hiccup does not make the game jump.</summary>
    public const double LongestFrame = 0.1;
    public const float PhysicsStep = 1 / 60f;
    private const int MostPhysicsSteps = 12;

    private static double sceneStart;
    private static double physicsDebt;

    public static double Scale { get; set; } = 1;

    /// <summary>When set, every frame lasts this long, however long it took.</summary>
    public static double? FixedStep { get; set; }

    /// <summary>Length of this frame in game seconds.</summary>
    public static float Delta { get; private set; }

    /// <summary>The same without the jitter of single frames.</summary>
    public static float SmoothDelta { get; private set; }
    public static float RealDelta { get; private set; }

    /// <summary>Game seconds since the start.</summary>
    public static double Time { get; private set; }
    public static double RealTime { get; private set; }

    /// <summary>Game seconds since the present scene was opened.</summary>
    public static double SceneTime => Time - sceneStart;

    internal static void Advance(double elapsed)
    {
        var real = FixedStep ?? Math.Clamp(elapsed, 0, LongestFrame);
        RealDelta = (float)real;
        Delta = (float)(real * Scale);
        SmoothDelta = SmoothDelta == 0 ? Delta : SmoothDelta + (Delta - SmoothDelta) * 0.2f;
        RealTime += real;
        Time += real * Scale;
        physicsDebt += real * Scale;
    }

    internal static int PhysicsStepsDue()
    {
        var due = (int)(physicsDebt / PhysicsStep);
        physicsDebt -= due * PhysicsStep;
        return Math.Min(due, MostPhysicsSteps);
    }

    internal static void RestartSceneTime() => sceneStart = Time;
}
