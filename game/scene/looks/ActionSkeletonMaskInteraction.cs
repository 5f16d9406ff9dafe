namespace Zyrel;

/// <summary>Lets a figure be seen only within the masks of the stage, or only beside them.</summary>
public sealed class ActionSkeletonMaskInteraction : TargetAction
{
    /// <summary>Looks for the name that talks use, instead.</summary>
    public string affectObjectKey = "";
    public Masking maskInteraction;

    public override string Title => "Skeleton Mask";
    public override string Description => "Sets how masks cut the figure of an object or its child.";

    protected override SceneObject? FindTarget() => affectObjectKey == "" ? base.FindTarget() : SceneObjectDictionary.Instance?.GetSceneObject(affectObjectKey);

    protected override void Act(SceneObject target) => target.GetBelow<Figure>()?.Masking = maskInteraction;
}
