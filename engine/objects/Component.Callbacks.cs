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
    protected virtual void OnDisable() { }
    protected virtual void OnDestroy() { }

    internal static readonly Action<Component> PhysicsStep = component => component.OnPhysicsStep();
    internal static readonly Action<Component> Update = component => component.OnUpdate();
    internal static readonly Action<Component> Animate = component => component.OnAnimate();
    internal static readonly Action<Component> Camera = component => component.OnCamera();
    internal static readonly Action<Component> LateUpdate = component => component.OnLateUpdate();
}
