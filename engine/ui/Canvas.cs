namespace Zyrel.Engine;

/// <summary>A sheet that UI is laid out on. Its units are those of the reference size, whatever the window's size.</summary>
/// <remarks>In the world one unit is one pixel, counted from the lower left corner. A canvas below another one is a part of it.</remarks>
public sealed class Canvas : Component
{
    public static readonly Vector2 StandardSize = new(1920, 1080);

    /// <summary>For players who like everything larger.</summary>
    public static readonly Vector2 ZoomedSize = new(1600, 900);

    private static readonly List<Canvas> shown = [];

    private Vector2 referenceSize = StandardSize;
    private CanvasOrder order;

    public Vector2 ReferenceSize
    {
        get => referenceSize;
        set
        {
            referenceSize = value;
            if (shown.Contains(this)) Fit();
        }
    }

    public CanvasOrder Order
    {
        get => order;
        set
        {
            order = value;
            if (IsActive) TakePlace();
        }
    }

    /// <summary>The camera that it hangs on, whose effects change it too; without one it is drawn after all cameras.</summary>
    public Camera? Camera { get; set; }

    /// <summary>The canvas that this is a part of, in the end; itself in most cases.</summary>
    public Canvas Root => Above?.Root ?? this;

    /// <summary>Pixels for one canvas unit.</summary>
    public float Scale => ScaleFor(Root.ReferenceSize);

    /// <summary>Pixels for one unit of a canvas of this size, which fits into the window as a whole.</summary>
    public static float ScaleFor(Vector2 size) => Math.Min(Screen.Width / size.X, Screen.Height / size.Y);

    /// <summary>The place of a pixel in canvas units, counted from the lower left corner.</summary>
    public Vector2 FromScreen(Vector2 pixel) => pixel / Scale;

    /// <summary>Covers all others of the same order from now on.</summary>
    public void MoveToFront() => TakePlace();

    /// <summary>Lies behind all others of the same order from now on.</summary>
    public void MoveToBack()
    {
        if (!shown.Remove(this)) return;
        var place = shown.FindIndex(other => other.order >= order);
        shown.Insert(place < 0 ? shown.Count : place, this);
    }

    /// <summary>All canvases on the screen; those of one camera stand back to front.</summary>
    internal static IReadOnlyList<Canvas> Shown => shown;

    /// <summary>How all canvases are seen.</summary>
    internal static View View { get; private set; } = View.OfPixels(Screen.Size);

    /// <summary>Lets every canvas cover the whole window, whose size may have changed.</summary>
    internal static void FitAll()
    {
        View = View.OfPixels(Screen.Size);
        foreach (var canvas in shown) canvas.Fit();
    }

    /// <summary>Later cameras cover earlier ones, and what hangs on none covers all.</summary>
    internal bool IsInFrontOf(Canvas other)
    {
        var (own, others) = (Camera.Alive()?.Order ?? int.MaxValue, other.Camera.Alive()?.Order ?? int.MaxValue);
        return own != others ? own > others : shown.IndexOf(this) > shown.IndexOf(other);
    }

    internal void Paint(Painter painter)
    {
        Paint(painter, Object, Inherited.Nothing);
        painter.Clip = null;
    }

    protected override void OnEnable() => TakePlace();
    protected override void OnParentChanged() => TakePlace();
    protected override void OnDisable() => shown.Remove(this);

    private Canvas? Above => Object.Parent?.GetAbove<Canvas>();

    private void TakePlace()
    {
        shown.Remove(this);
        if (!IsActive || Above is not null) return;
        var place = shown.FindIndex(other => other.order > order);
        shown.Insert(place < 0 ? shown.Count : place, this);
        Fit();
    }

    private void Fit()
    {
        if (Object.Rect is not { } rect) return;
        rect.LocalScale = new(Scale);
        rect.Size = Screen.Size / Scale;
        rect.Anchored = Screen.Size * rect.Pivot;
    }

    private static void Paint(Painter painter, SceneObject thing, Inherited above)
    {
        if (!thing.ActiveInTree || thing.IsGone) return;
        var state = above.Enter(thing);
        if (state.Visible is { IsEmpty: true }) return;
        var components = thing.Components;
        for (var i = 0; i < components.Count; i++)
            if (state.Alpha > 0 && components[i] is Graphic { IsActive: true } graphic)
            {
                painter.Clip = state.Visible;
                painter.Draw(graphic, state.Alpha, state.Light);
            }
        foreach (var child in thing.Children) Paint(painter, child, state);
    }
}
