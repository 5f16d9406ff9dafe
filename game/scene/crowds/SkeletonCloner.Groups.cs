namespace Zyrel;

public sealed partial class SkeletonCloner
{
    /// <summary>Takes all figures of the open scenes.</summary>
    public void CollectAll()
    {
        foreach (var figure in Scenes.FindAll<Figure>()) AddToGroups(figure);
        Sort();
    }

    public SkeletonClonerGroup? GetGroup(FigureArt asset, bool autoCreate)
    {
        var found = groups.Find(group => group.asset == asset);
        if (found is null && autoCreate) groups.Add(found = new() { asset = asset, key = asset.Key });
        return found;
    }

    public void AddToGroups(Figure renderer) => GetGroup(renderer.Art, autoCreate: true)!.AddInstance(renderer);

    /// <summary>The largest group first.</summary>
    public void Sort()
    {
        groups = [.. groups.OrderByDescending(static group => group.instances.Count)];
        foreach (var group in groups) group.SortInstanceList();
    }

    public void GenerateClones()
    {
        foreach (var group in groups) group.GenerateClones(Object);
    }

    /// <summary>Shows the clones, or the figures that they stand for.</summary>
    [Callable]
    public void ToggleClones(bool active)
    {
        foreach (var group in groups) group.SetClonesActive(active);
    }

    [Callable]
    public void ReorderInstances()
    {
        foreach (var group in groups)
        {
            group.SortInstanceList();
            group.GenerateClones(Object);
        }
    }

    /// <summary>Reports clones that look the wrong way.</summary>
    [Callable]
    public void CheckFlips()
    {
        foreach (var info in groups.SelectMany(static group => group.instances))
            if (info is { template: { } template, clone: { } clone }
                && info.original.Transform.LocalScale.X * clone.Transform.LocalScale.X > 0 != (info.original.StartsLeft == template.StartsLeft))
                Log.Info("Mismatched InitialFlipX", clone);
    }
}
