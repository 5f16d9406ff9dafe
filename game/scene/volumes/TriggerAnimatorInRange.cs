using System.Collections;

namespace Zyrel;

/// <summary>Sets a flag on the animators of all who come near, until they are well away again.</summary>
public sealed class TriggerAnimatorInRange : Component
{
    private const int ColliderBufferLength = 32;

    private readonly Collider[] colliders = new Collider[ColliderBufferLength];
    private readonly Dictionary<int, Body> known = [];
    private Routine? refreshRoutine;

    public bool isTriggerEnabled = true;

    /// <summary>In seconds.</summary>
    public float refreshTimeInterval = 1;

    /// <summary>Who is nearer than this has come.</summary>
    public float radiusIn = 2;

    /// <summary>Who is farther than this has gone.</summary>
    public float radiusOut = 3;
    public string aniBoolInRange = "";

    /// <summary>The layers that it looks at; none means all.</summary>
    public string[] layerFilter = [];

    [Callable]
    public void EnableTrigger()
    {
        isTriggerEnabled = true;
        if (refreshRoutine is { IsRunning: true }) Refresh(isTriggerEnabled);
        else refreshRoutine = Start(KeepRefreshing());
    }

    [Callable]
    public void DisableTrigger()
    {
        isTriggerEnabled = false;
        Stop(refreshRoutine);
        Refresh(isOn: false);
    }

    protected override void OnEnable() => refreshRoutine = Start(KeepRefreshing());

    protected override void OnDisable()
    {
        Stop(refreshRoutine);
        Refresh(isOn: false);
    }

    private IEnumerator KeepRefreshing()
    {
        while (true)
        {
            if (isTriggerEnabled) Refresh(isOn: true);
            yield return RoutineYields.WaitForSeconds(refreshTimeInterval);
        }
    }

    private void Refresh(bool isOn)
    {
        var layers = layerFilter.Length == 0 ? Space.AllLayers : Layers.Mask(layerFilter);
        var count = isOn ? Space.Near(Transform.Position, radiusOut, colliders, layers) : 0;
        foreach (var body in known.Values) body.IsFound = false;
        for (var i = 0; i < count; i++)
        {
            var thing = colliders[i].Object;
            if (known.TryGetValue(thing.Id, out var body)) body.IsFound = true;
            if (Vector3.Distance(Transform.Position, thing.Transform.Position) > radiusIn) continue;
            if (body is null) known[thing.Id] = body = new(thing.GetBelow<Animator>()) { IsFound = true };
            body.SetInRange(aniBoolInRange, true);
        }
        foreach (var body in known.Values)
            if (!body.IsFound) body.SetInRange(aniBoolInRange, false);
    }

    private sealed class Body(Animator? animator)
    {
        private bool isInRange;

        public bool IsFound;

        public void SetInRange(string flag, bool value)
        {
            if (isInRange == value) return;
            isInRange = value;
            if (animator.Alive() is { } living && living.GetBool(flag) != value) living.SetBool(flag, value);
        }
    }
}
