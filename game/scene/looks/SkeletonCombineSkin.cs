namespace Zyrel;

/// <summary>Dresses a figure in several of its skins at once, later ones over earlier ones.</summary>
public sealed class SkeletonCombineSkin : Component
{
    private Skin? initSkin;

    /// <summary>By their names in the figure's file; with none it wears what it wore at first.</summary>
    public List<string> skinSource = [];

    public void ApplyCombinedSkin()
    {
        if (Get<Figure>() is not { Puppet: var puppet }) return;
        var combined = skinSource.Count == 0 ? initSkin : new Skin("COMBINED");
        foreach (var name in skinSource)
            if (puppet.Skeleton.Art.Skins.GetValueOrDefault(name) is { } skin) combined!.Append(skin);
        puppet.Skeleton.Skin = combined;
    }

    protected override void OnEnable()
    {
        initSkin = Get<Figure>()?.Puppet.Skeleton.Skin;
        ApplyCombinedSkin();
    }
}
