namespace Zyrel.Engine;

/// <summary>Something drawn on a canvas, within its object's rectangle.</summary>
public abstract class Graphic : Drawable
{
    private Canvas? canvas;
    private Area drawnArea;

    /// <summary>Stops the pointer from reaching what lies behind.</summary>
    public bool CatchesPointer { get; set; } = true;

    public Rectangle Rect => Object.Rect!;

    /// <summary>The canvas that shows this; none while it hangs nowhere.</summary>
    public Canvas? Canvas => canvas.Alive() ?? (canvas = Object.GetAbove<Canvas>());

    /// <summary>Moving keeps the quads; another size does not.</summary>
    protected override void LookForChanges()
    {
        if (drawnArea == Rect.Area) return;
        drawnArea = Rect.Area;
        MarkMeshStale();
    }

    protected override void OnParentChanged() => canvas = null;
}
