namespace Zyrel;

/// <summary>Opens each way of thinking by itself, as a journal can.</summary>
public sealed class GalleryThinking : Component
{
    public AddLayerContainer layers;
    public Template thoughtsTemplate;

    [Callable]
    public void Think(AddLayerContentDraftFiles.LoadContent way)
    {
        var layer = thoughtsTemplate.Make<AddLayerContentDraftFiles>();
        layer.loadContent = way;
        layers.AttachLayerContent(layer);
    }
}
