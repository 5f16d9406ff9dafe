namespace Zyrel.Engine;

/// <summary>Makes a rectangle as large as the text or the layout group on the same object wants it.</summary>
public sealed class ContentFitter : LayoutPart
{
    public bool Width { get; set; }
    public bool Height { get; set; }

    /// <summary>It never gets smaller than this.</summary>
    public float MinWidth { get; set; }
    public float MinHeight { get; set; }

    internal bool Fits(int axis) => IsActive && (axis == 0 ? Width : Height);

    internal override void Fit(int axis)
    {
        if (!Fits(axis) || Get<IMeasured>() is not { } content || Object.Rect is not { } rect) return;
        rect.SetLength(axis, axis == 0 ? Math.Max(MinWidth, content.PreferredWidth) : Math.Max(MinHeight, content.PreferredHeight));
    }
}
