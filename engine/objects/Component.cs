using System.Collections;

namespace Zyrel.Engine;

/// <summary>One ability of a scene object.</summary>
/// <remarks>
/// Its life: create, enable, start, then updates frame by frame, disable, destroy.
/// Public fields and properties are what a content file may set, unless marked <see cref="RuntimeAttribute"/>.
/// Files are read beside the running game, so what is set before the component is active may not reach beyond its object.
/// </remarks>
public abstract partial class Component : IMortal
{
    private static long lastAge;
    private bool enabled = true;
    private bool isAwake;
    private bool isActive;
    private bool isStarted;
    private List<Routine>? routines;

    public SceneObject Object { get; internal set; } = null!;
    public Transform Transform => Object.Transform;
    public bool IsGone { get; private set; }

    public bool Enabled
    {
        get => enabled;
        set
        {
            if (enabled == value) return;
            enabled = value;
            if (isAwake) RefreshEnabled();
        }
    }

    /// <summary>Switched on, on an object that is on.</summary>
    public bool IsActive => isActive && !IsGone;

    /// <summary>Older components of equal order are updated first.</summary>
    internal long Age { get; } = Interlocked.Increment(ref lastAge);

    /// <summary>The first frame that updates this component.</summary>
    internal long FirstFrame { get; private set; }

    /// <summary>One bit for each update list that holds this component.</summary>
    internal int Lists { get; set; }

    public T? Get<T>() where T : class => Object.Get<T>();

    /// <summary>Runs a routine that lives as long as this object stays active. Its first step runs before this returns.</summary>
    public Routine Start(IEnumerator steps)
    {
        var routine = new Routine(this, steps);
        if (IsGone || !Object.ActiveInTree)
        {
            Log.Warning($"{this}: no routine starts on an object that is not active", this);
            return routine;
        }
        (routines ??= []).Add(routine);
        Routines.Begin(routine);
        return routine;
    }

    public void Stop(Routine? routine) => routine?.End();

    public void StopAll()
    {
        while (routines is { Count: > 0 }) routines[^1].End();
    }

    /// <summary>Takes the component off its object, which lives on.</summary>
    public void Destroy()
    {
        if (IsGone) return;
        MarkGone();
        if (Object.Scene is null) Object.Remove(this);
        else Endings.Add(this);
    }

    public override string ToString() => $"{Object?.Path}:{GetType().Name}";

    internal void Forget(Routine routine) => routines?.Remove(routine);

    internal void Wake()
    {
        if (isAwake || IsGone) return;
        isAwake = true;
        HoldAssets();
        Guard.Run(this, static component => component.OnCreate());
    }

    internal void RefreshEnabled()
    {
        var now = isAwake && enabled && !IsGone && Object.ActiveInTree;
        if (isActive == now) return;
        isActive = now;
        if (!now)
        {
            Guard.Run(this, static component => component.SwitchOff());
            return;
        }
        FirstFrame = Frame.NextUpdate;
        UpdateList.Join(this);
        if (!isStarted) Starts.Add(this);
        Guard.Run(this, static component => component.SwitchOn());
    }

    internal void RunStart()
    {
        if (isStarted || !IsActive) return;
        isStarted = true;
        Guard.Run(this, static component => component.OnStart());
    }

    internal void TellParentChanged()
    {
        if (isAwake && !IsGone) Guard.Run(this, static component => component.OnParentChanged());
    }

    internal void MarkGone()
    {
        if (IsGone) return;
        IsGone = true;
        StopAll();
        Object.Scene?.Index.Remove(this);
    }

    internal void End()
    {
        if (isActive)
        {
            isActive = false;
            Guard.Run(this, static component => component.SwitchOff());
        }
        if (!isAwake) return;
        isAwake = false;
        Guard.Run(this, static component => component.OnDestroy());
        ReleaseAssets();
    }
}
