namespace Zyrel;

/// <summary>Runs callbacks one after another. Each holds up the rest until its owner says that it is over.</summary>
public sealed class DelegateQueue
{
    private readonly Queue<Action> waiting = [];
    private bool isDue;

    /// <summary>While this holds, nothing new begins. What is due then begins with the next <see cref="Resume"/>.</summary>
    public Func<bool>? IsHeld { get; set; }

    public bool isEmpty => waiting.Count == 0;

    public void Enqueue(Action callback) => waiting.Enqueue(callback);

    public void EnqueueAndExecuteIfEmpty(Action callback)
    {
        waiting.Enqueue(callback);
        if (waiting.Count == 1) Execute();
    }

    /// <summary>The same for a callback that is handed its own way to end: called late or twice, it ends no other one.</summary>
    public void EnqueueAndExecuteIfEmpty(Action<Action> callback)
    {
        Action? own = null;
        own = () => callback(() =>
        {
            if (waiting.TryPeek(out var head) && head == own) Dequeue(executeNext: true);
        });
        EnqueueAndExecuteIfEmpty(own);
    }

    /// <summary>Runs the first callback, which stays in the queue meanwhile.</summary>
    public void Execute()
    {
        isDue = IsHeld?.Invoke() == true;
        if (!isDue && waiting.TryPeek(out var head)) head();
    }

    public void Resume()
    {
        if (isDue) Execute();
    }

    public void Dequeue(bool executeNext)
    {
        if (waiting.TryDequeue(out _) && executeNext) Execute();
    }

    public void Clear()
    {
        waiting.Clear();
        isDue = false;
    }
}
