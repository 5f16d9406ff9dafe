namespace Zyrel;

/// <remarks>Questions come up while somebody still presses on through a talk. None of those presses is an answer.</remarks>
public static partial class ZyrelUI
{
    /// <summary>So many seconds without a press tell that somebody reads.</summary>
    private const float CalmTime = 0.6f;

    /// <summary>Whoever steers through the answers is not pressing on.</summary>
    private static readonly KeySet steeringKeys = new KeySet()
        .With(Key.W).With(Key.A).With(Key.S).With(Key.D).With(Key.Up).With(Key.Left).With(Key.Down).With(Key.Right);
    private const PadButtons SteeringButtons = PadButtons.Up | PadButtons.Left | PadButtons.Down | PadButtons.Right;

    private static double lastPress, pressBefore;

    /// <summary>Whether the latest press came after a moment without any, in which a question could be read.</summary>
    /// <param name="askedAt">In real time.</param>
    public static bool IsAnswer(double askedAt) => lastPress - Math.Max(askedAt, pressBefore) > CalmTime;

    private static void NotePress()
    {
        if (IsAnythingPressed(Input.Current)) (pressBefore, lastPress) = (lastPress, Clock.RealTime);
    }

    private static bool IsAnythingPressed(InputFrame input)
    {
        if ((input.Pressed.Bits & ~steeringKeys.Bits) != 0 || input.Mouse.Pressed != 0) return true;
        for (var i = 0; i < input.Touches.Count; i++)
            if (input.Touches[i].Phase == TouchPhase.Began) return true;
        for (var i = 0; i < input.Pads.Count; i++)
            if ((input.Pads[i].Pressed & ~SteeringButtons) != 0) return true;
        return false;
    }
}
