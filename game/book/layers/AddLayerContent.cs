namespace Zyrel;

/// <summary>A screen that lies over the journal. Keys and pads are for it by a <see cref="Layer"/> beside it.</summary>
public abstract class AddLayerContent : Component
{
    [Runtime] public AddLayerContainer? layerContainer { get; private set; }

    public void SetLayerContainer(AddLayerContainer container) => layerContainer = container;
    public virtual void DetachFromContainer() => layerContainer?.DetachLayerContent(this);

    // What lies below the screen is out of focus as long as there is one. Who wants that later, as part of an entrance, does it alone.
    public virtual void OnPreLayerAttach() { }
    public virtual void OnPostLayerAttach() => layerContainer?.RefreshBlurEffect();
    public virtual void OnPreLayerDetach() { }
    public virtual void OnPostLayerDetach() => layerContainer?.RefreshBlurEffect();
}
