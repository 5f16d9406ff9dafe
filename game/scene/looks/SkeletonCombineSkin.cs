namespace Zyrel;

/// <summary>Dresses a figure in several of its skins at once, later ones over earlier ones.</summary>
public sealed class SkeletonCombineSkin : Component
{
    private Skin? initSkin;
    private Skin? combinedSkin;

    /// <summary>By their names in the figure's file; with none it wears what it wore at first.</summary>
    public List<string> skinSource = [];

    public void ApplyCombinedSkin()
    {
        // Whoever is hidden dresses on the way back.
        if (!IsActive || Get<Figure>() is not { Puppet: var puppet }) return;
        combinedSkin = skinSource.Count == 0 ? null : new Skin("COMBINED");
        foreach (var name in skinSource)
            if (puppet.Skeleton.Art.Skins.GetValueOrDefault(name) is { } skin) combinedSkin!.Append(skin);
        puppet.Skeleton.Skin = combinedSkin ?? initSkin;
    }

    protected override void OnEnable()
    {
        // Whoever was hidden for a while comes back in these clothes, but was not born in them.
        if (Get<Figure>()?.Puppet.Skeleton.Skin is var worn && worn != combinedSkin) initSkin = worn;
        ApplyCombinedSkin();
    }
}
