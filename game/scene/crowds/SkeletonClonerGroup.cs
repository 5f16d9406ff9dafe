namespace Zyrel;

/// <summary>All figures of one kind in a crowd.</summary>
public sealed class SkeletonClonerGroup
{
    public string key = "";

    /// <summary>So many of the first ones move.</summary>
    public int templateCount;
    public FigureArt asset;
    public List<SkeletonCloneInfo> instances = [];

    /// <summary>Where the clones hang.</summary>
    public SceneObject? parentOfClones;

    public void AddInstance(Figure renderer) => instances.Add(new() { original = renderer });

    /// <summary>Goes from each figure to the nearest of those that are left, so that neighbours get different templates.</summary>
    public void SortInstanceList()
    {
        for (var i = 1; i < instances.Count; i++)
        {
            var (place, nearest, least) = (instances[i - 1].Place, i, float.MaxValue);
            for (var k = i; k < instances.Count; k++)
                if (Vector3.DistanceSquared(place, instances[k].Place) is var distance && distance < least) (nearest, least) = (k, distance);
            var next = instances[nearest];
            // The others keep their order: of two that are equally near, the earlier one comes first.
            instances.RemoveAt(nearest);
            instances.Insert(i, next);
        }
        for (var i = 0; i < instances.Count; i++) instances[i].sortingValue = i;
    }

    /// <param name="crowd">Below it the clones find a place, if they have none yet.</param>
    public void GenerateClones(SceneObject? crowd = null)
    {
        if (templateCount <= 0) return;
        var parent = GetParent(crowd);
        for (var i = templateCount; i < instances.Count; i++)
        {
            instances[i].GenerateClone(instances[i % templateCount].original);
            if (instances[i].clone is not { } clone) continue;
            clone.Object.SetParent(parent, keepWorld: true);
            clone.Object.Name = $"{i}";
            clone.Object.SiblingIndex = i - templateCount;
        }
    }

    public void SetClonesActive(bool active)
    {
        foreach (var info in instances) info.SetCloneActive(active);
    }

    public SceneObject GetParent(SceneObject? crowd = null) =>
        parentOfClones.Alive() ?? (parentOfClones = crowd is null ? Scenes.Active.Make($"[CLONES]{key}") : new($"[CLONES]{key}", crowd));
}
