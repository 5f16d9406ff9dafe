namespace Zyrel;

/// <summary>Answers where on a canvas the sign of a thing belongs: at the thing's own point for it, or so far above its place.</summary>
public sealed class SignPlace(SceneObject thing, AttachPoint.AttachPointType type, float offset, Vector3 top = default)
{
    private readonly AttachPoint? point = AttachPoint.FindAttachPointInChildren(thing, type, 0);

    /// <summary>The sign of something that can be used hangs over its upper edge.</summary>
    public static SignPlace Over(Hotspot hotspot, float offset)
    {
        // What a point high above it is nearest to is its top. Above is where its own head is: a boat may tilt just now.
        var top = hotspot.Get<Collider>() is { } body ? body.ClosestPoint(hotspot.Transform.ToWorld(body.Center + new Vector3(0, 100, 0))) : hotspot.Middle;
        return new(hotspot.Object, AttachPoint.AttachPointType.Hotspot, offset, hotspot.Transform.ToLocal(top));
    }

    /// <summary>Whatever hangs in the picture makes way for the open hint of the HUD, and for the clue that is being read, downwards.</summary>
    public static Vector2 ClearOfHint(Vector2 place, Rectangle sign, Canvas canvas)
    {
        if (StageUI.Current?.HintAt(new(place + sign.Area.Min, sign.Area.Size), canvas) is { } hint) place.Y = hint.Min.Y - sign.Area.Max.Y;
        return place;
    }

    /// <summary>Null when the thing is gone.</summary>
    public Vector2? On(Canvas canvas)
    {
        if (thing.IsGone) return null;
        var size = canvas.Root.ReferenceSize;
        return point.Alive()?.GetPositionInScaledCanvas(size)
            ?? AttachPoint.WorldToCanvasPoint(thing.Transform.ToWorld(top), size) + new Vector2(0, offset);
    }
}
