using System.Collections;

namespace Zyrel.Adventure;

/// <summary>Actions that are carried out one after another: what happens when something is used, or a whole cutscene.</summary>
public sealed partial class ActionList : Component
{
    private const int MostSkipped = 10_000;
    private static readonly List<ActionList> running = [];

    private int place;
    private int runs;
    private int starts;
    private bool isBeginning;
    private bool isSkipping;

    /// <summary>The list that took over at the end of the last run, and which of its own runs that was.</summary>
    private (ActionList? List, int Start) follower;

    /// <summary>Runs beside the game instead of taking it out of the player's hands.</summary>
    public bool InBackground;
    public List<ListParameter> Parameters = [];

    [Main]
    public List<ListAction> Actions = [];

    /// <summary>All lists under way, oldest first.</summary>
    public static IReadOnlyList<ActionList> Running => running;

    public bool IsRunning => running.Contains(this);

    /// <summary>Whether the last run goes on, if only in the list that took over from this one.</summary>
    public bool GoesOn => IsRunning || Follower is { GoesOn: true };

    /// <summary>The list that took over at the end of the last run. Null when somebody else has begun it anew since.</summary>
    public ActionList? Follower => follower.List.Alive() is { } list && list.starts == follower.Start ? list : null;

    /// <summary>The hotspot whose use started the present run.</summary>
    public Hotspot? Invoker { get; private set; }

    /// <summary>Starts from the first action; a run under way ends before.</summary>
    [Callable]
    public void Run() => Run(null);

    public void Run(Hotspot? invoker)
    {
        Kill();
        // Whatever that broke off may have begun it anew.
        if (IsRunning) return;
        (Invoker, place, follower) = (invoker, 0, default);
        starts++;
        running.Add(this);
        if (!InBackground) StateHandler.BeginCutscene(this);
        // A list may begin with itself, if only through others. It lets the game go on meanwhile.
        var isCircle = isBeginning;
        isBeginning = true;
        // Not on this object: a list may well switch off what it hangs on.
        ListHost.Instance.Start(Play(++runs, isCircle));
        isBeginning = isCircle;
    }

    /// <summary>Ends the run where it is.</summary>
    [Callable]
    public void Kill()
    {
        runs++;
        if (!running.Remove(this)) return;
        if (place < Actions.Count && Actions[place] is { IsRunning: true } action)
        {
            Guard.Run(action, static action => action.Break());
            action.IsRunning = false;
        }
        StateHandler.EndCutscene(this);
    }

    /// <summary>Ends the last run wherever it is by now, if only in the list that took over.</summary>
    /// <param name="asker">May have taken over itself, and goes on.</param>
    public void End(ActionList? asker = null)
    {
        Kill();
        if (Follower is { } next && next != asker) next.End(asker);
    }

    /// <summary>Does at once all that the rest of the run would have brought about.</summary>
    [Callable]
    public void Skip()
    {
        // A list may lead to itself, if only through others. Once round is enough.
        if (!IsRunning || isSkipping) return;
        isSkipping = true;
        var run = ++runs;
        for (var left = MostSkipped; left > 0 && IsCurrent(run) && place < Actions.Count; left--)
        {
            var action = Actions[place];
            if (!action.IsRunning) Prepare(action);
            Guard.Run(action, static action => action.Skip());
            if (IsCurrent(run)) HandOver(GoOn(action));
        }
        isSkipping = false;
        if (IsCurrent(run)) Kill();
    }

    protected override void OnDestroy() => Kill();

    private IEnumerator Play(int run, bool isCircle)
    {
        if (isCircle) yield return null;
        if (!IsCurrent(run)) yield break;
        ActionList? next = null;
        while (place < Actions.Count)
        {
            var (action, last) = (Actions[place], place);
            Prepare(action);
            while (Poll(action) is var wait && IsCurrent(run) && wait != 0)
            {
                yield return wait > 0 ? Wait.For(wait) : null;
                if (!IsCurrent(run)) yield break;
            }
            if (!IsCurrent(run)) yield break;
            next = GoOn(action);
            if (place > last) continue;
            // What turns in a circle lets the game go on meanwhile.
            yield return null;
            if (!IsCurrent(run)) yield break;
        }
        HandOver(next.Alive());
        if (IsCurrent(run)) Kill();
    }

    private void HandOver(ActionList? next)
    {
        if (next is null) return;
        follower = (next, next.starts + 1);
        next.Run(Invoker);
    }

    /// <summary>False for a run that was killed, or followed by another one, meanwhile.</summary>
    private bool IsCurrent(int run) => run == runs && !IsGone;

    private void Prepare(ListAction action)
    {
        action.IsRunning = false;
        action.AssignParentList(this);
        Guard.Run(action, this, static (action, list) => action.AssignParameters(list));
    }

    /// <summary>An action that fails counts as done, so that nobody is left in a cutscene for ever.</summary>
    private float Poll(ListAction action)
    {
        try
        {
            return action.Run();
        }
        catch (Exception error)
        {
            Log.Error($"{this}: {action.Title}: {error}", this);
            return 0;
        }
    }

    /// <summary>Finds the next place, and the list that takes over if there is one.</summary>
    private ActionList? GoOn(ListAction action)
    {
        action.IsRunning = false;
        var ending = Ending.Continue;
        try
        {
            ending = action.End();
        }
        catch (Exception error)
        {
            Log.Error($"{this}: {action.Title}: {error}", this);
        }
        if (ending.GoTo == "")
        {
            place = ending.Stops || ending.Runs is not null ? Actions.Count : place + 1;
            return ending.Runs.Alive();
        }
        place = Actions.FindIndex(other => other.Name == ending.GoTo);
        if (place >= 0) return null;
        Log.Error($"{this}: no action is called \"{ending.GoTo}\"", this);
        place = Actions.Count;
        return null;
    }
}
