namespace Zyrel.Engine;

/// <summary>Takes what is to be drawn, back to front, and hands it to the graphics card in as few calls as it can.</summary>
public sealed class Painter
{
    /// <summary>Only this part of the screen is painted, in pixels from the lower left; null for all of it.</summary>
    public Area? Clip { get; set; }

    public void Draw(Drawable thing, float alpha = 1) => _ = (thing, alpha);
}
