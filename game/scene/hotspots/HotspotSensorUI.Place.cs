namespace Zyrel;

public sealed partial class HotspotSensorUI
{
    /// <summary>Kept free between a name and the edge of the screen.</summary>
    private const float ScreenMargin = 24;

    /// <summary>Kept free below the upper edge, where the buttons of the HUD are.</summary>
    private const float TopMargin = 190;

    /// <summary>The slip's picture has an empty edge, for its shadow.</summary>
    private const float SlipEdge = 16;

    /// <summary>So far a marker moves up or down at most to get its name out of the way.</summary>
    private const float LongestShift = 160;
    private const float ShiftStep = 8;

    /// <summary>Half a disc, and a little air.</summary>
    private const float EdgeWidth = 60;

    private bool isCovered;
    private Hotspot? followed;
    private SignPlace? sign;
    private float nameX;
    private int nameSide = 1;

    /// <summary>The slip with the name, and the paper that it is written on.</summary>
    public Rectangle nameSlip;
    public Rectangle namePaper;

    /// <summary>In canvas units, over things that do not say where their marker belongs.</summary>
    public float yOffsetIfNoAttachPoint = 80;

    public void RefreshPosition()
    {
        if (state == HotspotSensorState.Hidden && !HasAnyIndicatorVisible() || followed.Alive() is not { } hotspot
            || distantIndicator.Canvas is not { } canvas || sign?.On(canvas) is not { } place) return;
        var size = canvas.Root.ReferenceSize;
        if (Player.Current is { } player)
        {
            var body = Silhouette.Of(player, size);
            // What the player's character hides needs no diamond, unless time stands still and nobody can step aside.
            var isBehind = hotspot.Middle.Z > player.Transform.Position.Z;
            Cover(isBehind && !isInPast && body.Covers(place));
            if (isBehind) place = body.GoRoundHead(place);
        }
        // Some things go on above the picture.
        place.Y = Math.Min(place.Y, Screen.Height / canvas.Scale - TopMargin);
        if (isInPast || saysName) place.X = StayInSight(place.X, Screen.Width / canvas.Scale);
        place = SignPlace.ClearOfHint(place, Object.Rect!, canvas);
        if (saysName) place.Y += FindRoomForName(place, canvas);
        Object.Rect!.Anchored = place;
    }

    /// <summary>What lies at the edge of the picture is marked inside it: while time stands still, nobody can walk there. So is what is pointed out or pointed at, however far away its own point is: a long table is wider than the picture.</summary>
    private float StayInSight(float x, float screenWidth) =>
        !isBeating && !saysName && (x < -EdgeWidth || x > screenWidth + EdgeWidth) ? x : Math.Clamp(x, EdgeWidth, screenWidth - EdgeWidth);

    private void Cover(bool covers)
    {
        if (isCovered == covers) return;
        isCovered = covers;
        ShowFar();
    }

    private void SetFollowObject(Hotspot hotspot)
    {
        followed = hotspot;
        sign = SignPlace.Over(hotspot, yOffsetIfNoAttachPoint);
    }

    /// <summary>The name stands on one side, or else on the other. Where both would cover something, the marker takes it up or down; the answer is how far.</summary>
    private float FindRoomForName(Vector2 place, Canvas canvas)
    {
        var screenWidth = Screen.Width / canvas.Scale;
        if (nameX == 0) nameX = nameSlip.Anchored.X;
        for (var shift = 0f; shift <= LongestShift; shift += ShiftStep)
        {
            if (Fits(nameSide, shift) || Fits(-nameSide, shift)) return shift;
            if (Fits(nameSide, -shift) || Fits(-nameSide, -shift)) return -shift;
        }
        if (place.X + nameX + nameSlip.Width + ScreenMargin > screenWidth) TurnName(-1);
        return 0;

        bool Fits(int side, float shift)
        {
            var start = side > 0 ? place.X + nameX : place.X - nameX - nameSlip.Width;
            if (start < ScreenMargin - SlipEdge || start + nameSlip.Width > screenWidth - ScreenMargin + SlipEdge) return false;
            var middle = place.Y + shift + nameSlip.Anchored.Y;
            var paper = new Area(new Vector2(start, middle - nameSlip.Height / 2) + new Vector2(SlipEdge), nameSlip.Size - new Vector2(2 * SlipEdge));
            var disc = new Area(place + new Vector2(0, shift) - nearIndicator.Rect.Size / 2, nearIndicator.Rect.Size);
            if (!NameRoom.IsFree(this, paper, canvas) || NameRoom.IsTaken(this, disc)) return false;
            NameRoom.Take(this, paper);
            NameRoom.Take(this, disc);
            TurnName(side);
            return true;
        }
    }

    private void TurnName(int side)
    {
        nameSide = side;
        nameSlip.Pivot = nameSlip.Pivot with { X = side > 0 ? 0 : 1 };
        nameSlip.Anchored = nameSlip.Anchored with { X = nameX * side };
        namePaper.LocalScale = namePaper.LocalScale with { X = side };
    }
}
