namespace Zyrel;

/// <summary>Changes what a figure wears.</summary>
public sealed class ActionSkeletonCombineSkin : TargetAction
{
    public List<string> combineSkinNames = [];

    public override string Title => "Skeleton Combine Skin";
    public override string Description => "Sets the skins that a figure wears together.";

    protected override void Act(SceneObject target)
    {
        if (target.GetBelow<Figure>(withInactive: true)?.Object.GetOrAdd<SkeletonCombineSkin>() is not { } clothes) return;
        clothes.skinSource = combineSkinNames;
        clothes.ApplyCombinedSkin();
    }
}
