namespace Zyrel;

/// <summary>Marks where something of the UI hangs on a thing of the scene: a bubble at a mouth, a tip over a hook.</summary>
public sealed class AttachPoint : Component
{
    public enum AttachPointType { Undefined, Dialogue, Geography, UI, Equipment, Hotspot }

    public AttachPointType Type;

    /// <summary>Tells several points of one kind apart.</summary>
    public int AttachPointID;

    /// <summary>In the space of the object, which may turn and grow.</summary>
    public Vector3 LocalOffset;

    /// <summary>In canvas units.</summary>
    public Vector2 ScreenOffset;

    /// <summary>What is attached keeps its size in the world, and its own offset.</summary>
    public bool KeepWorldScale;
    public bool IgnoreOffset;

    public Vector3 WorldOffset => Vector3.TransformNormal(LocalOffset, Transform.World);

    /// <summary>Looks at the object and all below it, also what is not shown.</summary>
    public static AttachPoint? FindAttachPointInChildren(SceneObject? thing, AttachPointType type, int id)
    {
        foreach (var point in thing?.GetAllBelow<AttachPoint>(withInactive: true) ?? [])
            if (point.Type == type && point.AttachPointID == id) return point;
        return null;
    }

    public static AttachPoint? FindAttachPointInChildrenOfAnyType(SceneObject? thing) => thing?.GetBelow<AttachPoint>(withInactive: true);

    /// <summary>Where a point of the world is seen on a canvas of this size, counted from the lower left corner.</summary>
    public static Vector2 WorldToCanvasPoint(Vector3 worldPoint, Vector2 referenceResolution)
    {
        var pixel = (Camera.Main?.View ?? View.OfPixels(Screen.Size)).ToScreen(worldPoint);
        return new Vector2(pixel.X, pixel.Y) / Canvas.ScaleFor(referenceResolution);
    }

    /// <summary>Canvas units for one pixel.</summary>
    public static float GetCanvasScaleFactor(Vector2 referenceResolution) => 1 / Canvas.ScaleFor(referenceResolution);

    /// <summary>How many of the four corners of something on a canvas are on the screen.</summary>
    public static int CountRectCornersVisibleFrom(Rectangle rect)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        rect.GetCorners(corners);
        var visible = 0;
        foreach (var corner in corners)
            if (new Area(Vector2.Zero, Screen.Size).Contains(new(corner.X, corner.Y))) visible++;
        return visible;
    }

    public static bool IsRectVisibleFrom(Rectangle rect) => CountRectCornersVisibleFrom(rect) > 0;
    public static bool IsRectFullyVisibleFrom(Rectangle rect) => CountRectCornersVisibleFrom(rect) == 4;

    /// <summary>Where this point is seen on a canvas. On a figure it is where the bone has just moved to.</summary>
    public Vector2 GetPositionInScaledCanvas(Vector2 referenceResolution)
    {
        Get<BoneFollower>()?.Refresh();
        return WorldToCanvasPoint(Transform.Position + WorldOffset, referenceResolution) + ScreenOffset;
    }
}
