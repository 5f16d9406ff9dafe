using System.Collections;

namespace Zyrel;

/// <summary>What the routines of the game wait for.</summary>
public static class RoutineYields
{
    public static Wait WaitForEndOfFrame => Wait.EndOfFrame;
    public static Wait WaitForFixedUpdate => Wait.PhysicsStep;

    /// <summary>Game time, so that fast-forward shortens it; null, the next frame, when it is too short to tell.</summary>
    public static Wait? WaitForSeconds(float seconds) => Wait.For(seconds);

    public static void RunOnNextFrame(Component runner, Action? action)
    {
        runner.Start(Run());

        IEnumerator Run()
        {
            yield return null;
            action?.Invoke();
        }
    }
}
