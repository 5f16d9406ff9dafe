namespace Zyrel;

/// <summary>Draws something in another layer of the stage, or before others of its layer.</summary>
public sealed class ActionSetRendererSorting : OneFrameAction
{
    public enum AffectMode { AllChildren, SkeletonSeparatorParts, OnlyThisObject }

    private SceneObject? target;

    public AffectMode affectMode;
    public int paramID = -1;
    public int constID;
    public SceneObject? targetObject;
    public bool setSortingLayer = true;

    /// <summary>The layer stays as it is where none is named.</summary>
    public SortLayer? sortingLayerName;
    public bool setSortingOrder;
    public int sortingOrder;

    public override string Title => "Custom Set Renderer Sorting";
    public override string Category => "Object";

    public override void AssignParameters(ActionList list) => target = list.Resolve(paramID, constID, targetObject);

    protected override void Act()
    {
        if (target.Alive() is not { } thing) return;
        if (affectMode == AffectMode.SkeletonSeparatorParts) Sort(thing.GetBelow<Figure>());
        else if (affectMode == AffectMode.OnlyThisObject) Sort(thing.Get<WorldGraphic>());
        else foreach (var graphic in thing.GetAllBelow<WorldGraphic>(withInactive: true)) Sort(graphic);
    }

    private void Sort(WorldGraphic? graphic) =>
        RendererSorting.Apply(graphic, setSortingLayer ? sortingLayerName : null, setSortingOrder ? sortingOrder : null);
}
