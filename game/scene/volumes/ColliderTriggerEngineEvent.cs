using System.Collections;

namespace Zyrel;

/// <summary>Tells others what touches the collider on the same object, and may be pushed or frightened away by it.</summary>
public sealed class ColliderTriggerEngineEvent : Component
{
    public enum ColliderTriggerFilter { All, FrameworkPlayer, FrameworkCharacter }
    private enum CollisionEventType { Enter, Stay, Exit }

    /// <summary>How far somebody runs who takes fright, at most, along each axis.</summary>
    private const float FleeDistance = 2;

    private Collider? col;
    private LooseBody? rb;

    public ColliderTriggerFilter collideWith = ColliderTriggerFilter.FrameworkPlayer;
    public bool pushTriggerRigidbody;
    public bool fleeViaNavMeshAgent;
    public float pushForce = 1;

    // Nothing happens at all on notices that nobody listens to.
    public Event onCollisionEnterEvent = new();
    public Event onCollisionExitEvent = new();
    public Event onCollisionStayEvent = new();

    protected override void OnStart() => (col, rb) = (Get<Collider>(), Get<LooseBody>());

    protected override void OnContactEnter(Collider other) => Relay(other, CollisionEventType.Enter, isTrigger: false);
    protected override void OnContactStay(Collider other) => Relay(other, CollisionEventType.Stay, isTrigger: false);
    protected override void OnContactExit(Collider other) => Relay(other, CollisionEventType.Exit, isTrigger: false);
    protected override void OnTriggerEnter(Collider other) => Relay(other, CollisionEventType.Enter, isTrigger: true);
    protected override void OnTriggerStay(Collider other) => Relay(other, CollisionEventType.Stay, isTrigger: true);
    protected override void OnTriggerExit(Collider other) => Relay(other, CollisionEventType.Exit, isTrigger: true);

    private void Relay(Collider other, CollisionEventType type, bool isTrigger)
    {
        var listeners = type switch
        {
            CollisionEventType.Enter => onCollisionEnterEvent,
            CollisionEventType.Stay => onCollisionStayEvent,
            _ => onCollisionExitEvent,
        };
        if (!listeners.HasListeners || !IsMeant(other.Object)) return;
        if (pushTriggerRigidbody && isTrigger) Push(other);
        if (fleeViaNavMeshAgent) Flee(type);
        listeners.Invoke();
    }

    private bool IsMeant(SceneObject other) => collideWith switch
    {
        ColliderTriggerFilter.FrameworkPlayer => other == Player.Current?.Object,
        ColliderTriggerFilter.FrameworkCharacter => other.Get<Character>() is not null,
        _ => true,
    };

    private void Push(Collider other)
    {
        var way = Transform.Position - other.Transform.Position;
        if (way == Vector3.Zero) return;
        Log.Info("rigidbody trigger push");
        Start(PushRoutine(Vector3.Normalize(way) * pushForce));
    }

    /// <summary>A body, no longer a volume, until it has come to rest.</summary>
    private IEnumerator PushRoutine(Vector3 force)
    {
        if (rb.Alive() is not { } body) yield break;
        body.Velocity += force;
        col.Alive()?.IsTrigger = false;
        while (body.Alive() is { IsAsleep: false }) yield return null;
        body.Velocity = Vector3.Zero;
        col.Alive()?.IsTrigger = true;
    }

    private void Flee(CollisionEventType type)
    {
        if (Get<Runner>() is not { } runner) return;
        if (type == CollisionEventType.Exit) runner.Stop();
        else runner.RunTo(Transform.Position + new Vector3(Chance.Between(-FleeDistance, FleeDistance), 0, Chance.Between(-FleeDistance, FleeDistance)));
    }
}
