namespace Zyrel.Engine;

/// <summary>Something that happens to a component, and those who want to hear of it.</summary>
public sealed class Event : EventOf<Action>
{
    public void Invoke() => Tell<object?>(null, static (listener, _) => listener());
}

/// <summary>An event that brings a value along, such as the new state of a toggle.</summary>
public sealed class Event<T> : EventOf<Action<T>>
{
    public void Invoke(T value) => Tell(value, static (listener, value) => listener(value));
}

/// <summary>Listeners are added by code, or named in a content file: "#StageUI.OnClickPause".</summary>
/// <remarks>Copies of a component keep what a file names; listeners added by code stay behind.</remarks>
public abstract class EventOf<TListener> : IEvent where TListener : Delegate
{
    private Call[] calls = [];
    private TListener[] listeners = [];

    public bool HasListeners => calls.Length + listeners.Length > 0;

    public void Add(TListener listener) => listeners = [.. listeners, listener];

    public void Remove(TListener listener)
    {
        var place = Array.LastIndexOf(listeners, listener);
        if (place >= 0) listeners = [.. listeners[..place], .. listeners[(place + 1)..]];
    }

    /// <summary>Puts this listener in the place of all that code has added.</summary>
    public void Set(TListener listener) => listeners = [listener];

    Call[] IEvent.Calls
    {
        get => calls;
        set => calls = value;
    }

    /// <summary>Tells those who listen now; who joins or leaves meanwhile does so for the next time.</summary>
    private protected void Tell<T>(T value, Action<TListener, T> tell)
    {
        foreach (var call in calls) call.Run(value);
        foreach (var listener in listeners)
        {
            try
            {
                tell(listener, value);
            }
            catch (Exception error)
            {
                Log.Error($"{listener.Target ?? listener.Method}: {error}", listener.Target);
            }
        }
    }
}

/// <summary>What the loader and copies need of an event.</summary>
internal interface IEvent
{
    Call[] Calls { get; set; }
}

/// <summary>A listener named in a content file: an operation of a component, maybe with an argument.</summary>
internal sealed record Call(Component Target, Operation Operation, object? Argument, bool TakesValue)
{
    public void Run<T>(T value)
    {
        if (!Target.IsGone) Operation.Run(Target, TakesValue ? value : Argument);
    }
}
