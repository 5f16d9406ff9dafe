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

    /// <summary>In pixels. A hand that rests moves no farther between two clicks.</summary>
    internal const float RestWidth = 6;

    private static double lastPress, pressBefore, seenAt;
    private static bool isPointerDown;

    /// <summary>Where a pointer pressed last, and before, or lay when a key did; null for keys alone.</summary>
    private static Vector2? place, placeBefore;

    /// <summary>Whether the last press was only a moment ago.</summary>
    internal static bool IsPressingOn => Clock.RealTime - lastPress < CalmTime;

    /// <summary>Whether the latest press came after a moment without any, in which a question could be read.</summary>
    /// <param name="askedAt">In real time.</param>
    public static bool IsAnswer(double askedAt) => lastPress - BeginOfCalm(askedAt, pressBefore) > TimeToRead(askedAt, pressBefore, placeBefore, place);

    /// <summary>To be told whenever an answer is lit. Whoever steers to one has seen them, and so has whoever had the mouse on it, or only in hand, for long enough.</summary>
    public static void NoteLitAnswer(SceneObject answer, double askedAt)
    {
        seenAt = 0;
        var isRead = WasLitByMouse(answer) ? IsAnswer(askedAt)
            : ZyrelUINaviHandler.Instance.IsFirstKey && lastPress - BeginOfCalm(askedAt, pressBefore) > CalmTime + SurpriseTime;
        if (lastPress == Clock.RealTime && !isRead) seenAt = Clock.RealTime + SurpriseTime;
    }

    /// <summary>From 0 to 1 as the moment passes that an answer needs: at 1, the next press is one.</summary>
    public static float ReadinessToAnswer(double askedAt) =>
        isPointerDown && IsAnswer(askedAt) ? 1
        : (float)Math.Clamp((Clock.RealTime - BeginOfCalm(askedAt, lastPress)) / TimeToRead(askedAt, lastPress, place, GetPointerPosition()), 0, 1);

    /// <summary>A question may come up under a pointer that has only read on there: to its hand it is lit by pressing on, too.</summary>
    private static float TimeToRead(double askedAt, double press, Vector2? from, Vector2? to) =>
        press < askedAt && from is { } one && to is { } other && Vector2.Distance(one, other) < RestWidth ? CalmTime + SurpriseTime : CalmTime;

    /// <summary>Where it was left while fingers played, it has lit nothing.</summary>
    private static bool WasLitByMouse(SceneObject answer) => place is not null && UIEvents.Find(Pointer.Mouse)?.Over?.IsWithin(answer) == true;

    private static double BeginOfCalm(double askedAt, double press) => Math.Max(Math.Max(askedAt, seenAt), press);

    private static void NotePress()
    {
        var input = Input.Current;
        if (IsLeft(input.Mouse.Pressed) || CheckTouchJustBegan(nonBlocking: false)) isHoldSpent = false;
        // What a pointer does counts when it is lifted. Until then a worn mouse button may press again, or another finger come along.
        var isSameClick = isPointerDown && Clock.RealTime - lastPress < CalmTime;
        var isClick = IsPointerPressed(input) && !isSameClick;
        if (isClick || (input.Pressed.Bits & ~steeringKeys.Bits) != 0 || ZyrelInput.IsAnyPadButtonDown)
            (pressBefore, lastPress, placeBefore, place) = (lastPress, Clock.RealTime, place, isClick || IsPC && input.Mouse.IsPresent ? GetPointerPosition() : null);
        isPointerDown = input.Mouse.Held != 0 || input.Touches.Count > 0;
    }

    internal static bool IsPointerPressed(InputFrame input)
    {
        if (input.Mouse.Pressed != 0) return true;
        for (var i = 0; i < input.Touches.Count; i++)
            if (input.Touches[i].Phase == TouchPhase.Began) return true;
        return false;
    }
}
