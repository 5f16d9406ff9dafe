namespace Zyrel;

public partial class ConfirmMaskLayer
{
    private const float Margin = 32;

    /// <summary>Below the sheet lie the keys that answer.</summary>
    private const float LowerMargin = 112;

    /// <summary>The sheet with the question, which may hang beside what it is about.</summary>
    public Rectangle? popupTransform;

    public Rectangle? GetPopupTransform() => popupTransform;
    public void SetPopupAnchoredPosition(Vector2 position) => popupTransform?.Anchored = position;

    /// <summary>Puts the sheet over a thing of any screen, as far as it stays whole.</summary>
    public void SetPopupAnchoredPositionByAttachPoint(AttachPoint? place)
    {
        if (popupTransform is not { } sheet || place?.Object.Rect is not { } thing) return;
        var room = Vector2.Max(Vector2.Zero, (sheet.Object.Parent!.Rect!.Area.Size - sheet.Area.Size) / 2 - new Vector2(Margin));
        var lowest = Math.Min(0, LowerMargin - Margin - room.Y);
        sheet.Anchored = Vector2.Clamp(sheet.AnchoredOver(thing) + place.ScreenOffset, new(-room.X, lowest), room);
    }
}
