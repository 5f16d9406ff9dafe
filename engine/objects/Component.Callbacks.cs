namespace Zyrel.Engine;

public abstract partial class Component
{
    /// <summary>Called once, inside the call that first made the object active.</summary>
    protected virtual void OnCreate() { }
    protected virtual void OnEnable() { }

    /// <summary>Called once, after everything made together with this was created, before the first update.</summary>
    protected virtual void OnStart() { }
    protected virtual void OnPhysicsStep() { }
    protected virtual void OnUpdate() { }

    /// <summary>Poses figures and plays animations, after all updates and routines.</summary>
    protected virtual void OnAnimate() { }

    /// <summary>Moves cameras, once everything they look at has moved.</summary>
    protected virtual void OnCamera() { }
    protected virtual void OnLateUpdate() { }

    /// <summary>Called when the object, or one above it, now hangs elsewhere.</summary>
    protected virtual void OnParentChanged() { }

    /// <summary>A collider of this object and another one meet, and at least one of them is a trigger.</summary>
    protected virtual void OnTriggerEnter(Collider other) { }
    protected virtual void OnTriggerStay(Collider other) { }
    protected virtual void OnTriggerExit(Collider other) { }

    /// <summary>The same for two solid ones.</summary>
    protected virtual void OnContactEnter(Collider other) { }
    protected virtual void OnContactStay(Collider other) { }
    protected virtual void OnContactExit(Collider other) { }
    protected virtual void OnDisable() { }
    protected virtual void OnDestroy() { }

    internal static readonly Action<Component> PhysicsStep = component => component.OnPhysicsStep();
    internal static readonly Action<Component> Update = component => component.OnUpdate();
    internal static readonly Action<Component> Animate = component => component.OnAnimate();
    internal static readonly Action<Component> CameraStep = component => component.OnCamera();
    internal static readonly Action<Component> LateUpdate = component => component.OnLateUpdate();

    internal static readonly Action<Component, Collider> TriggerEnter = (component, other) => component.OnTriggerEnter(other);
    internal static readonly Action<Component, Collider> TriggerStay = (component, other) => component.OnTriggerStay(other);
    internal static readonly Action<Component, Collider> TriggerExit = (component, other) => component.OnTriggerExit(other);
    internal static readonly Action<Component, Collider> ContactEnter = (component, other) => component.OnContactEnter(other);
    internal static readonly Action<Component, Collider> ContactStay = (component, other) => component.OnContactStay(other);
    internal static readonly Action<Component, Collider> ContactExit = (component, other) => component.OnContactExit(other);
}
