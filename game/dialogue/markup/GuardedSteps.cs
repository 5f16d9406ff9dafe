using System.Collections;

namespace Zyrel;

/// <summary>Plays a mark of a line. One that fails halfway is over then, since the rest of the line has still to be said.</summary>
internal sealed class GuardedSteps(DialogueLineInstruction mark, IEnumerator? steps = null) : IEnumerator
{
    private IEnumerator? steps = steps;

    public object? Current { get; private set; }

    public bool MoveNext()
    {
        try
        {
            steps ??= mark.Execute();
            if (!steps.MoveNext()) return false;
            Current = steps.Current is IEnumerator inner ? new GuardedSteps(mark, inner) : steps.Current;
            return true;
        }
        catch (Exception error)
        {
            Log.Error($"{mark}: {error}");
            return false;
        }
    }

    public void Reset() => throw new NotSupportedException();
}
