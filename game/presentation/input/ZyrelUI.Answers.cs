namespace Zyrel;

/// <remarks>Questions come up while somebody still presses on through a talk. None of those presses is an answer.</remarks>
public static partial class ZyrelUI
{
    /// <summary>So many seconds without a press tell that somebody reads.</summary>
    private const float CalmTime = 0.6f;

    /// <summary>Whoever lights an answer by pressing on sees only then that there are any, and gets so many more seconds to read them.</summary>
    private const float SurpriseTime = 0.9f;

    /// <summary>Outside talks, whoever presses on for longer than this means it, however hastily.</summary>
    public const float LongestHaste = 3;

    /// <summary>Whoever steers through the answers is not pressing on.</summary>
    private static readonly KeySet steeringKeys = ZyrelInput.Keys(Key.W, Key.A, Key.S, Key.D, Key.Up, Key.Left, Key.Down, Key.Right);

    private static double lastPress, pressBefore, seenAt;
    private static bool isPointerDown;

    /// <summary>Whether the latest press came after a moment without any, in which a question could be read.</summary>
    /// <param name="askedAt">In real time.</param>
    public static bool IsAnswer(double askedAt) => lastPress - BeginOfCalm(askedAt, pressBefore) > CalmTime;

    /// <summary>To be told whenever an answer is lit. Whoever steers to one has seen them.</summary>
    public static void NoteLitAnswer() => seenAt = lastPress == Clock.RealTime ? Clock.RealTime + SurpriseTime : 0;

    /// <summary>From 0 to 1 as the moment passes that an answer needs: at 1, the next press is one.</summary>
    public static float ReadinessToAnswer(double askedAt) =>
        isPointerDown && IsAnswer(askedAt) ? 1 : (float)Math.Clamp((Clock.RealTime - BeginOfCalm(askedAt, lastPress)) / CalmTime, 0, 1);

    private static double BeginOfCalm(double askedAt, double press) => Math.Max(Math.Max(askedAt, seenAt), press);

    private static void NotePress()
    {
        var input = Input.Current;
        // What a pointer does counts when it is lifted. Until then a worn mouse button may press again, or another finger come along.
        var isSameClick = isPointerDown && Clock.RealTime - lastPress < CalmTime;
        if ((input.Pressed.Bits & ~steeringKeys.Bits) != 0 || ZyrelInput.IsAnyPadButtonDown || IsPointerPressed(input) && !isSameClick)
            (pressBefore, lastPress) = (lastPress, Clock.RealTime);
        isPointerDown = input.Mouse.Held != 0 || input.Touches.Count > 0;
    }

    private static bool IsPointerPressed(InputFrame input)
    {
        if (input.Mouse.Pressed != 0) return true;
        for (var i = 0; i < input.Touches.Count; i++)
            if (input.Touches[i].Phase == TouchPhase.Began) return true;
        return false;
    }
}
