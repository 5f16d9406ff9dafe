namespace Zyrel.Engine;

/// <summary>Moves members of its object and all below it, by clips that follow one another as parameters say.</summary>
public sealed class Animator : Component
{
    private readonly Dictionary<string, float> parameters = [];
    private readonly Dictionary<MachineState, RunningState> states = [];
    private StateMachine? machine;
    private RunningState? running;
    private bool startsAnew = true;

    /// <summary>What it can do: "ui/button". Set before the object wakes.</summary>
    public StateMachine? Machine { get; set; }

    /// <summary>Below 0 clips run backwards. At 0 nothing moves by itself and is posed by hand, with <see cref="Play"/>.</summary>
    public float Speed { get; set; } = 1;

    /// <summary>The name of the present state.</summary>
    public string State => running?.Plan.Name ?? "";

    /// <summary>How far the present clip is, from 0 to 1; loops begin again at 0.</summary>
    public float Time => running?.Time ?? 0;

    /// <summary>Seconds that the present clip takes.</summary>
    public float Length => running?.Plan.Moves?.Seconds ?? 0;

    public bool HasParameter(string name) => Prepare()?.Parameters.ContainsKey(name) == true;
    public float GetFloat(string name) => Knows(name) ? parameters[name] : 0;
    public int GetInt(string name) => (int)GetFloat(name);
    public bool GetBool(string name) => GetFloat(name) != 0;

    public void SetFloat(string name, float value)
    {
        if (Knows(name)) parameters[name] = value;
    }

    public void SetInt(string name, int value) => SetFloat(name, value);
    public void SetBool(string name, bool value) => SetFloat(name, value ? 1 : 0);

    /// <summary>Opens the next way that waits for it.</summary>
    [Callable]
    public void SetTrigger(string name) => SetFloat(name, 1);

    /// <summary>Goes to a state at once, at any point of its clip from 0 to 1, and shows it.</summary>
    public void Play(string state, float time = 0)
    {
        if (Prepare() is not { } ready) return;
        if (!ready.States.TryGetValue(state, out var plan)) ready.ReportMissing("state", state);
        else if (running?.Plan == plan) running.MoveTo(time * Length);
        else Enter(plan, 0, time);
    }

    protected override void OnEnable()
    {
        if (!startsAnew || Prepare()?.First is not { } first) return;
        startsAnew = false;
        Enter(first, 0, null);
    }

    /// <summary>Sheets that woke together with this have put themselves where they were drawn, and may be seen before the first turn.</summary>
    protected override void OnStart() => running?.Apply();

    protected override void OnAnimate()
    {
        if (running is null) return;
        running.Advance(Clock.Delta * Speed);
        foreach (var behaviour in running.Behaviours) behaviour.OnUpdate(this);
        if (!TryLeave(running.Plan.To)) TryLeave(machine!.FromAny);
    }

    /// <summary>Pausing the animator keeps its place; an object that comes back begins anew.</summary>
    protected override void OnDisable() => startsAnew |= !Object.ActiveInTree;

    protected override void OnDestroy() => machine?.Release();

    private bool TryLeave(Transition[] ways)
    {
        foreach (var way in ways)
        {
            if (!way.When.Hold(parameters) || running!.Progress < way.After || way.State == State && ways == machine!.FromAny) continue;
            way.When.Consume(machine!, parameters);
            if (machine!.States.TryGetValue(way.State, out var next)) Enter(next, way.Blend, null);
            return true;
        }
        return false;
    }

    private void Enter(MachineState plan, float blend, float? time)
    {
        foreach (var behaviour in running?.Behaviours ?? []) behaviour.OnExit(this);
        if (!states.TryGetValue(plan, out var next)) states[plan] = next = new(plan, Object);
        running = next;
        next.Begin(blend, time ?? (plan.Speed * Speed < 0 ? 1 : 0));
        foreach (var behaviour in next.Behaviours) behaviour.OnEnter(this);
    }

    private bool Knows(string name)
    {
        if (Prepare() is not { } ready) return false;
        if (parameters.ContainsKey(name)) return true;
        ready.ReportMissing("parameter", name);
        return false;
    }

    private StateMachine? Prepare()
    {
        if (machine is not null || Machine is null) return machine;
        machine = Machine;
        machine.Take();
        machine.Finish();
        foreach (var (name, parameter) in machine.Parameters) parameters[name] = parameter.Value;
        return machine;
    }
}
