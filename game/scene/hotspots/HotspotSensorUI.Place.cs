namespace Zyrel;

public sealed partial class HotspotSensorUI
{
    /// <summary>Kept free between a name and the edge of the screen.</summary>
    private const float ScreenMargin = 24;

    /// <summary>Of a person who stands, in units of the world.</summary>
    private const float BodyHeight = 2;

    private bool isCovered;
    private Hotspot? followed;
    private AttachPoint? followAttachPoint;
    private Vector3 topOffset;
    private float nameX;

    /// <summary>The slip with the name, and the paper that it is written on.</summary>
    public Rectangle nameSlip;
    public Rectangle namePaper;

    /// <summary>In canvas units, over things that do not say where their marker belongs.</summary>
    public float yOffsetIfNoAttachPoint = 80;

    public void RefreshPosition()
    {
        if (state == HotspotSensorState.Hidden && !HasAnyIndicatorVisible() || followed.Alive() is not { } hotspot || distantIndicator.Canvas is not { } canvas) return;
        var size = canvas.Root.ReferenceSize;
        var place = followAttachPoint.Alive()?.GetPositionInScaledCanvas(size)
            ?? AttachPoint.WorldToCanvasPoint(hotspot.Transform.Position + topOffset, size) + new Vector2(0, yOffsetIfNoAttachPoint);
        if (Player.Current is { } player) place = KeepOffBody(place, hotspot, player.Transform.Position, size);
        Object.Rect!.Anchored = place;
        PlaceName(Screen.Width / canvas.Scale - place.X);
    }

    /// <summary>What the player's character hides needs no diamond, and no sign may lie on a face: it goes round the head.</summary>
    private Vector2 KeepOffBody(Vector2 place, Hotspot hotspot, Vector3 feet, Vector2 size)
    {
        var foot = AttachPoint.WorldToCanvasPoint(feet, size);
        var height = AttachPoint.WorldToCanvasPoint(feet + new Vector3(0, BodyHeight, 0), size).Y - foot.Y;
        var isBehind = hotspot.Middle.Z > feet.Z;
        var covers = isBehind && MathF.Abs(place.X - foot.X) < height * 0.2f && place.Y > foot.Y && place.Y < foot.Y + height * 1.05f;
        if (isCovered != covers)
        {
            isCovered = covers;
            ShowFar();
        }
        var (head, radius) = (foot + new Vector2(0, height * 0.82f), height * 0.24f);
        var away = place - head;
        if (!isBehind || away.Length() >= radius) return place;
        return place with { Y = head.Y + MathF.CopySign(MathF.Sqrt(radius * radius - away.X * away.X), away.Y) };
    }

    private void SetFollowObject(Hotspot hotspot)
    {
        followed = hotspot;
        followAttachPoint = AttachPoint.FindAttachPointInChildren(hotspot.Object, AttachPoint.AttachPointType.Hotspot, 0);
        // What a point high above it is nearest to is its top.
        var top = hotspot.Get<Collider>()?.ClosestPoint(hotspot.Middle + new Vector3(0, 100, 0)) ?? hotspot.Middle;
        topOffset = top - hotspot.Transform.Position;
    }

    /// <summary>Where there is no room on the right, the name stands on the left.</summary>
    private void PlaceName(float room)
    {
        if (nameX == 0) nameX = nameSlip.Anchored.X;
        var side = nameX + nameSlip.Width + ScreenMargin < room ? 1 : -1;
        nameSlip.Pivot = nameSlip.Pivot with { X = side > 0 ? 0 : 1 };
        nameSlip.Anchored = nameSlip.Anchored with { X = nameX * side };
        namePaper.LocalScale = namePaper.LocalScale with { X = side };
    }
}
