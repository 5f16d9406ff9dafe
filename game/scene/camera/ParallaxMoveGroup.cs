namespace Zyrel;

/// <summary>Lets things give way to the mouse, each as far as its factor says.</summary>
public sealed class ParallaxMoveGroup : Component
{
    private Vector3[] groupedStartLocalPositions = [];

    /// <summary>They only move across this.</summary>
    public Vector3 zDirection = Vector3.UnitZ;
    public SceneObject[] groupedObjects = [];

    /// <summary>One for each of the objects, by pixel.</summary>
    public float[] groupedParallaxFactors = [];

    protected override void OnStart() => groupedStartLocalPositions = [.. groupedObjects.Select(static thing => thing.Transform.LocalPosition)];

    protected override void OnUpdate()
    {
        var way = ZyrelUI.IsPC ? new Vector3(ZyrelUI.GetPointerPosition() - new Vector2(Screen.Width / 2, Screen.Height / 2), 0) : Vector3.Zero;
        var across = Vector3.Normalize(zDirection);
        way -= across * Vector3.Dot(way, across);
        for (var i = 0; i < Math.Min(groupedStartLocalPositions.Length, groupedParallaxFactors.Length); i++)
            groupedObjects[i].Transform.LocalPosition = groupedStartLocalPositions[i] + way * groupedParallaxFactors[i];
    }
}
