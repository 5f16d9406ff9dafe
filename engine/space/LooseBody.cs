using Jitter2;
using Jitter2.Collision.Shapes;
using Jitter2.Dynamics;
using Jitter2.LinearMath;

namespace Zyrel.Engine;

/// <summary>Lets an object be pushed, drift and come to rest. Loose bodies bump into one another.</summary>
public sealed class LooseBody : Component
{
    private static readonly List<LooseBody> all = [];
    private static World? world;

    private RigidBody? body;
    private Vector3 last;

    /// <summary>How much room it takes up on every side.</summary>
    public float Radius = 0.3f;

    /// <summary>The part of its speed that it loses within a second.</summary>
    public float Drag = 0.9f;

    /// <summary>Drifts freely, up and down too; otherwise it slides over the floor and stops at walls.</summary>
    public bool Floats;

    /// <summary>In units a second.</summary>
    [Runtime]
    public Vector3 Velocity
    {
        get => body is null ? Vector3.Zero : Read(body.Velocity);
        set
        {
            if (body is null) return;
            body.Velocity = Read(value);
            if (value != Vector3.Zero) body.SetActivationState(true);
        }
    }

    /// <summary>Has come to rest; whoever was pushed just now has not.</summary>
    public bool IsAsleep => body is null || !body.IsActive && Velocity == Vector3.Zero;

    /// <summary>Pulls it for one physics step. A body weighs 1.</summary>
    public void AddForce(Vector3 force) => body?.AddForce(Read(force));

    /// <summary>Volumes notice it as they notice whoever walks.</summary>
    protected override void OnStart() =>
        (Get<Collider>() ?? Object.Add<SphereCollider>(ball => (ball.Radius, ball.IsTrigger) = (Radius, true))).IsMover = true;

    protected override void OnEnable()
    {
        world ??= new World { Gravity = JVector.Zero };
        body = world.CreateRigidBody();
        body.AddShape(new SphereShape(Math.Max(0.01f, Radius)));
        body.SetMassInertia(1);
        body.AllowedMotion = Floats ? MotionAxes.Linear : MotionAxes.LinearX | MotionAxes.LinearZ;
        body.Damping = (1 - MathF.Pow(1 - Math.Clamp(Drag, 0, 1), Clock.PhysicsStep), 1);
        body.DeactivationThreshold = (0.1f, 0.05f);
        body.DeactivationTime = TimeSpan.FromSeconds(0.3);
        last = Transform.Position;
        body.Position = Read(last);
        all.Add(this);
    }

    protected override void OnDisable()
    {
        all.Remove(this);
        world!.Remove(body!);
        body = null;
        if (all.Count > 0) return;
        world.Dispose();
        world = null;
    }

    /// <summary>Moves all loose bodies on by one physics step.</summary>
    internal static void Step()
    {
        if (world is null) return;
        foreach (var loose in all) loose.FollowObject();
        world.Step(Clock.PhysicsStep, false);
        foreach (var loose in all) loose.MoveObject();
    }

    /// <summary>Somebody else may have put the object elsewhere.</summary>
    private void FollowObject()
    {
        if (Transform.Position == last) return;
        last = Transform.Position;
        body!.Position = Read(last);
    }

    private void MoveObject()
    {
        if (!body!.IsActive)
        {
            // Asleep means standing still, not creeping too slowly to be seen.
            if (Velocity != Vector3.Zero) body.Velocity = JVector.Zero;
            return;
        }
        var place = Read(body.Position);
        if (place == last) return;
        if (!Floats && WalkMap.For(Radius)?.Slide(last, place - last) is { } kept && Vector3.Distance(kept, place) > 0.001f)
        {
            body.Position = Read(kept);
            body.Velocity = Read((kept - last) / Clock.PhysicsStep);
            place = kept;
        }
        last = place;
        Transform.Position = place;
        last = Transform.Position;
    }

    private static JVector Read(Vector3 vector) => new(vector.X, vector.Y, vector.Z);
    private static Vector3 Read(JVector vector) => new(vector.X, vector.Y, vector.Z);
}
