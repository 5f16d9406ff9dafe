namespace Zyrel.Engine;

/// <summary>A state as one animator plays it: its clip tied to real objects, and how far it is.</summary>
internal sealed class RunningState
{
    private readonly SceneObject home;
    private readonly MovedMember[] members = [];
    private readonly (float Time, Event Call)[] calls = [];
    private readonly float seconds;
    private readonly bool loops;
    private float time;
    private float age;
    private float blend;
    private float rest;

    public RunningState(MachineState plan, SceneObject home)
    {
        (Plan, this.home) = (plan, home);
        Behaviours = [.. plan.Behaviours.Select(static one => (StateBehaviour)new Copier().Copy(one)!)];
        if (plan.Moves is not { } clip) return;
        (seconds, loops) = (clip.Seconds, clip.Loops);
        members = [.. clip.Lines.Select(Bind).OfType<MovedMember>()];
        calls = [.. clip.Calls.Select(call => (call.Time, new Reader(clip.File).ReadCalls(call.Call, home)))];
    }

    public MachineState Plan { get; }
    public StateBehaviour[] Behaviours { get; }

    /// <summary>From 0 to 1.</summary>
    public float Time => seconds > 0 ? time / seconds : 1;

    /// <summary>How much of the clip has been played, whichever way it runs; more than 1 after the first turn of a loop.</summary>
    public float Progress => !loops && time == rest ? 1 : age * MathF.Abs(Plan.Speed) / seconds;

    /// <summary>Takes over from another state at one moment of the clip.</summary>
    public void Begin(float blend, float part)
    {
        (age, this.blend, time) = (0, blend, part * seconds);
        rest = Plan.Speed < 0 ? 0 : seconds;
        foreach (var member in members) member.Begin();
        if (Plan.Figure is { } clip) home.GetBelow<Figure>()?.Puppet.Play(clip);
        Apply();
        foreach (var (moment, call) in calls)
            if (moment == time) call.Invoke();
    }

    /// <param name="elapsed">Below 0 the clip runs the other way.</param>
    public void Advance(float elapsed)
    {
        if (elapsed == 0) return;
        rest = elapsed * Plan.Speed < 0 ? 0 : seconds;
        // Once a clip has come to rest its members are free for others.
        if (!loops && age > blend && time == rest) return;
        age += MathF.Abs(elapsed);
        MoveTo(time + elapsed * Plan.Speed);
    }

    /// <summary>Goes on, or back, to a moment of the clip, and calls what lies between.</summary>
    public void MoveTo(float next)
    {
        if (!loops) next = Math.Clamp(next, 0, seconds);
        var before = time;
        time = loops && seconds > 0 ? next - MathF.Floor(next / seconds) * seconds : next;
        Apply();
        foreach (var (moment, call) in calls)
            if (IsBetween(moment) || loops && (IsBetween(moment + seconds) || IsBetween(moment - seconds))) call.Invoke();

        bool IsBetween(float moment) => next > before ? moment > before && moment <= next : moment < before && moment >= next;
    }

    /// <summary>Poses everything as the present moment of the clip has it.</summary>
    public void Apply()
    {
        var part = age < blend ? Eases.Smooth.At(age / blend) : 1;
        foreach (var member in members) member.Apply(time, part);
    }

    private MovedMember? Bind(MemberLine line)
    {
        var thing = line.Path == "" ? home : home.Find(line.Path);
        object? owner = line.Part switch
        {
            "" => thing,
            "place" => thing?.Transform,
            "rect" => thing?.Rect,
            _ => thing?.Components.FirstOrDefault(component => component.GetType().Name == line.Part),
        };
        if (owner is not null) return line.Bind(thing!, owner);
        Log.Error($"{home}: its animator finds no {line.Part} on \"{line.Path}\"", home);
        return null;
    }
}
