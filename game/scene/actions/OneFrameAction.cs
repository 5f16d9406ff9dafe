namespace Zyrel;

/// <summary>An action that does one thing at once. The list goes on in the next frame.</summary>
public abstract class OneFrameAction : ListAction
{
    /// <summary>False for what the next action has to follow at once.</summary>
    protected virtual bool TakesFrame => true;

    public sealed override float Run()
    {
        if (IsRunning) return Done;
        IsRunning = true;
        Act();
        return TakesFrame ? NextFrame : Done;
    }

    protected abstract void Act();
}
