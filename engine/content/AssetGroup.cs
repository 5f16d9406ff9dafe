namespace Zyrel.Engine;

/// <summary>All that a scene or template needs to be shown, held and released together.</summary>
internal sealed class AssetGroup
{
    private readonly HashSet<Asset> all = [];

    /// <summary>Templates count as what they show themselves.</summary>
    public AssetGroup(IEnumerable<Asset> named)
    {
        var templates = new HashSet<Template>();
        var due = new Stack<Asset>(named);
        while (due.TryPop(out var asset))
        {
            if (asset is not Template template) all.Add(asset);
            else if (templates.Add(template))
                foreach (var inner in template.Named) due.Push(inner);
        }
    }

    /// <summary>Holds everything, and waits until it is loaded.</summary>
    public void Take()
    {
        foreach (var asset in all) asset.Take();
        foreach (var asset in all) asset.Finish();
    }

    public void Release()
    {
        foreach (var asset in all) asset.Release();
    }
}
