namespace Zyrel;

/// <summary>Shows the first picture on or below its object once more, upside down: on still water, on a wet floor.</summary>
public sealed class EnableMirroredMesh : Component
{
    private const float Behind = 2;

    private WorldGraphic? originalMesh;
    private SceneObject? mirroredObject;
    private SceneObject? mirroredMesh;

    public SortLayer sortingLayerName = SortLayer.Outside;

    /// <summary>How high the mirror lies.</summary>
    public float mirrorY = -2;

    protected override void OnStart()
    {
        originalMesh = Object.GetBelow<WorldGraphic>();
        if (originalMesh is null) return;
        var source = originalMesh.Transform;
        mirroredObject = Scenes.Active.Make($"{Object.Name} in the mirror");
        (mirroredObject.Transform.LocalPosition, mirroredObject.Transform.LocalAngles) = (Transform.Position, Transform.LocalAngles);
        mirroredMesh = Scenes.Active.Make("Picture");
        (mirroredMesh.Transform.LocalPosition, mirroredMesh.Transform.LocalAngles) = (source.Position + source.Forward * Behind, source.LocalAngles);
        mirroredMesh.Add<Twin>(twin => (twin.Original, twin.SortLayer, twin.SortOrder, twin.Color) = (originalMesh, sortingLayerName, originalMesh.SortOrder, originalMesh.Color));
        mirroredMesh.SetParent(mirroredObject, keepWorld: true);
        Reflect();
    }

    protected override void OnLateUpdate() => Reflect();

    protected override void OnEnable() => mirroredObject.Alive()?.Active = true;
    protected override void OnDisable() => mirroredObject.Alive()?.Active = false;
    protected override void OnDestroy() => mirroredObject?.Destroy();

    private void Reflect()
    {
        if (mirroredObject.Alive() is not { } mirror || originalMesh.Alive() is not { } original) return;
        var place = Transform.Position;
        mirror.Transform.Position = place with { Y = 2 * mirrorY - place.Y };
        mirroredMesh!.Transform.LocalScale = new(original.Transform.LocalScale.X, -1, 1);
    }
}
