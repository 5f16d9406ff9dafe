namespace Zyrel;

/// <summary>Tells the screen that a thing belongs to when the thing is lifted out of the dark, so that it can dress up the copy.</summary>
public sealed class ZyrelHighlightLayerTarget : Component
{
    public delegate void ZyrelHighlightLayerTargetDelegate(ZyrelHighlightLayerTarget target);

    private ZyrelHighlightLayerTargetDelegate? onBeforeClone;
    private ZyrelHighlightLayerTargetDelegate? onAfterAttach;

    [Runtime] public ZyrelHighlightLayer? Layer { get; private set; }
    [Runtime] public SceneObject? Original { get; private set; }
    [Runtime] public SceneObject? Clone { get; private set; }

    public void SetRef(ZyrelHighlightLayer? layer, SceneObject? element, SceneObject? copy) => (Layer, Original, Clone) = (layer, element, copy);
    public void Reset() => SetRef(null, null, null);

    public void SetOnBeforeClone(ZyrelHighlightLayerTargetDelegate? callback) => onBeforeClone = callback;
    public void SetOnAfterAttach(ZyrelHighlightLayerTargetDelegate? callback) => onAfterAttach = callback;

    public void NotifyBeforeHighlightClone() => Notify(onBeforeClone, "BeforeClone");
    public void NotifyAfterHighlightCloneAttached() => Notify(onAfterAttach, "AfterAttach");

    private void Notify(ZyrelHighlightLayerTargetDelegate? callback, string name)
    {
        if (callback is null) return;
        Log.Info($"ZyrelHighlightLayerTarget.{name}", this);
        callback(this);
    }
}
