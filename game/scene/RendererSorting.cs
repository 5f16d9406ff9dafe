namespace Zyrel;

/// <summary>Draws something of the scene in another place of the order than where it stands.</summary>
public static class RendererSorting
{
    /// <summary>A figure is sorted as a whole, and without its shadow, which stays on the floor.</summary>
    public static void Apply(SceneObject thing, bool withChildren, SortLayer? layer, int? rank)
    {
        if (thing.GetBelow<Figure>() is { } figure) Apply(figure, layer, rank);
        else if (!withChildren) Apply(thing.Get<WorldGraphic>(), layer, rank);
        else foreach (var graphic in thing.GetAllBelow<WorldGraphic>(withInactive: true)) Apply(graphic, layer, rank);
    }

    public static void Apply(WorldGraphic? graphic, SortLayer? layer, int? rank)
    {
        graphic?.SortLayer = layer ?? graphic.SortLayer;
        graphic?.Rank = rank ?? graphic.Rank;
    }
}
