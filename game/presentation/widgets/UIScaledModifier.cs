namespace Zyrel;

/// <summary>Gives something another place and size for players who like everything larger.</summary>
public sealed class UIScaledModifier : Component
{
    public Vector2 apOffset;
    public Vector3 overrideLocalScale = Vector3.One;

    protected override void OnCreate()
    {
        if (!ZyrelUI.IsZoomed) return;
        Object.Rect!.Anchored += apOffset;
        Object.Rect.LocalScale = overrideLocalScale;
    }
}
