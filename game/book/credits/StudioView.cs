namespace Zyrel;

/// <summary>A frame that shows what a camera somewhere in the scene sees. Nothing is painted for it while it is out of the picture, and the play before the camera begins when it is first seen.</summary>
public sealed class StudioView(RawImage frame, Camera camera, ActionList play)
{
    private bool isShown;
    private bool hasBegun;

    public void Refresh() => Show(AttachPoint.IsRectVisibleFrom(frame.Rect));

    public void Show(bool show)
    {
        if (isShown == show || camera.IsGone) return;
        isShown = show;
        camera.Enabled = show;
        if (!show)
        {
            frame.Alive()?.Picture = null;
            camera.LeaveTexture();
            return;
        }
        if (!hasBegun) play.Run();
        hasBegun = true;
        // The frame shows a part of what the camera sees.
        var size = frame.Rect.Area.Size / frame.Part.Size;
        frame.Picture = camera.UseTexture((int)size.X, (int)size.Y);
    }
}
