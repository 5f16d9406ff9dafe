namespace Zyrel;

/// <summary>Fills the places of a layout from a template, each when it is first needed. Places are counted from 1.</summary>
public sealed class ContainerContentGroup
{
    private readonly List<ContainerContentPair> pairs = [];

    public Template contentTemplate { get; set; } = null!;

    /// <summary>Makes a place of every child of the group, in their order.</summary>
    public void InitWithContainerGroup(SceneObject? containerGroup)
    {
        if (containerGroup is null) return;
        Clear();
        pairs.Clear();
        foreach (var container in containerGroup.Children) pairs.Add(new(container));
    }

    public void Clear()
    {
        foreach (var pair in pairs)
        {
            pair.content.Alive()?.Destroy();
            pair.content = null;
        }
    }

    public SceneObject? GetContainer(int localID) => Find(localID)?.container;

    /// <param name="shareInstance">Brings the content of another place here rather than making one.</param>
    public SceneObject? GetContent(int localID, bool autoInstantiate, bool shareInstance)
    {
        if (Find(localID) is not { } pair) return null;
        if (pair.content.Alive() is { } content) return content;
        if (shareInstance && pairs.Find(static other => other.content.Alive() is not null) is { } giver)
        {
            (pair.content, giver.content) = (giver.content, null);
            pair.content!.SetParent(pair.container);
        }
        else if (autoInstantiate)
        {
            pair.content = contentTemplate.Make(pair.container);
            pair.content.Name = $"{contentTemplate.Pattern.Name}_{localID}";
        }
        return pair.content;
    }

    public SceneObject? GetContentAndSetActive(int localID, bool shareInstance)
    {
        var content = GetContent(localID, autoInstantiate: true, shareInstance);
        content?.Active = true;
        return content;
    }

    public void DeactivateContents()
    {
        foreach (var pair in pairs) pair.content.Alive()?.Active = false;
    }

    private ContainerContentPair? Find(int localID)
    {
        if (localID >= 1 && localID <= pairs.Count) return pairs[localID - 1];
        Log.Error("ContainerContentGroup index out of range.");
        return null;
    }

    private sealed class ContainerContentPair(SceneObject container)
    {
        public readonly SceneObject container = container;
        public SceneObject? content;
    }
}
