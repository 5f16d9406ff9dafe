namespace Zyrel;

public partial class ConfirmMaskLayer
{
    /// <summary>The sheet with the question, which may hang beside what it is about.</summary>
    public Rectangle? popupTransform;

    public Rectangle? GetPopupTransform() => popupTransform;
    public void SetPopupAnchoredPosition(Vector2 position) => popupTransform?.Anchored = position;

    /// <summary>Puts the sheet over a thing of any screen.</summary>
    public void SetPopupAnchoredPositionByAttachPoint(AttachPoint? place)
    {
        if (popupTransform is { } sheet && place?.Object.Rect is { } thing) sheet.Anchored = sheet.AnchoredOver(thing) + place.ScreenOffset;
    }
}
