namespace Zyrel;

/// <summary>What there is to think about, laid over the journal.</summary>
public sealed class AddLayerContentDraftFiles : AddLayerContent
{
    [Callable]
    public void Close() => DetachFromContainer();
}
