namespace Zyrel;

public sealed partial class HotspotSensorUI
{
    /// <summary>Kept free between a name and the edge of the screen.</summary>
    private const float ScreenMargin = 24;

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
        var isFaceInWay = false;
        if (Player.Current is { } player)
        {
            var body = Silhouette.Of(player, size);
            // What the player's character hides needs no diamond.
            var isBehind = hotspot.Middle.Z > player.Transform.Position.Z;
            Cover(isBehind && body.Covers(place));
            if (isBehind) place = body.GoRoundHead(place);
            isFaceInWay = body.HidesFaceBehind(place, nameX + nameSlip.Width);
        }
        Object.Rect!.Anchored = place;
        PlaceName(place.X, Screen.Width / canvas.Scale, isFaceInWay);
    }

    private void Cover(bool covers)
    {
        if (isCovered == covers) return;
        isCovered = covers;
        ShowFar();
    }

    private void SetFollowObject(Hotspot hotspot)
    {
        followed = hotspot;
        followAttachPoint = AttachPoint.FindAttachPointInChildren(hotspot.Object, AttachPoint.AttachPointType.Hotspot, 0);
        // What a point high above it is nearest to is its top.
        var top = hotspot.Get<Collider>()?.ClosestPoint(hotspot.Middle + new Vector3(0, 100, 0)) ?? hotspot.Middle;
        topOffset = top - hotspot.Transform.Position;
    }

    /// <summary>The name stands on the right, unless there is no room or a face; then it stands on the left.</summary>
    private void PlaceName(float x, float screenWidth, bool isFaceInWay)
    {
        if (nameX == 0) nameX = nameSlip.Anchored.X;
        var room = nameX + nameSlip.Width + ScreenMargin;
        var side = x + room < screenWidth && !(isFaceInWay && x > room) ? 1 : -1;
        nameSlip.Pivot = nameSlip.Pivot with { X = side > 0 ? 0 : 1 };
        nameSlip.Anchored = nameSlip.Anchored with { X = nameX * side };
        namePaper.LocalScale = namePaper.LocalScale with { X = side };
    }
}
