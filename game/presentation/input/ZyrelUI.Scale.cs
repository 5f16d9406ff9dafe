using System.Diagnostics.CodeAnalysis;

namespace Zyrel;

public static partial class ZyrelUI
{
    private static readonly List<Canvas> canvases = [];
    private static UIScaleMode scaleMode;

    public static Vector2 StandardResolution { get; private set; } = Canvas.StandardSize;
    public static Vector2 ZoomedResolution { get; private set; } = Canvas.ZoomedSize;

    public static bool IsZoomed => UIScaleMode == UIScaleMode.Zoomed;

    public static UIScaleMode UIScaleMode
    {
        get => scaleMode;
        set
        {
            scaleMode = value;
            RefreshCanvasScalers();
        }
    }

    public static Vector2 CanvasResolutionByMode(UIScaleMode mode) => mode == UIScaleMode.Zoomed ? ZoomedResolution : StandardResolution;

    /// <summary>Some screens have another form for players who like everything larger.</summary>
    [return: NotNullIfNotNull(nameof(standard))]
    public static Template? Choose(Template? standard, Template? zoomed) => IsZoomed ? zoomed ?? standard : standard;

    /// <summary>How much smaller a zoomed sheet is than the usual one.</summary>
    public static float GetZoomedResolutionFactor() => ZoomedResolution.X / StandardResolution.X;

    public static bool IsParentCanvasZoomed(SceneObject? thing) => thing?.GetAbove<Canvas>()?.Root.ReferenceSize == ZoomedResolution;

    /// <summary>Lets a canvas follow the chosen size from now on.</summary>
    public static void RegisterCanvasScaler(Canvas canvas)
    {
        canvases.RemoveAll(static old => old.IsGone);
        canvases.Add(canvas);
        canvas.ReferenceSize = CanvasResolutionByMode(scaleMode);
    }

    private static void RefreshCanvasScalers()
    {
        foreach (var canvas in canvases) canvas.ReferenceSize = CanvasResolutionByMode(scaleMode);
    }
}
