namespace Zyrel;

/// <summary>An action that does one thing at once. The list goes on in the next frame.</summary>
public abstract class OneFrameAction : ListAction
{
    public sealed override float Run()
    {
        if (IsRunning) return Done;
        IsRunning = true;
        Act();
        return NextFrame;
    }

    protected abstract void Act();
}
