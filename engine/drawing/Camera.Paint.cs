namespace Zyrel.Engine;

public sealed partial class Camera
{
    private static readonly List<WorldGraphic> seen = [];
    private static readonly List<WorldGraphic> inSight = [];

    private readonly StillLife stillLife = new();
    private readonly SnapshotQueue snapshots = new();
    private Texture? output;
    private Target? outputTarget;
    private bool isRepeated;

    internal bool IsWatched => snapshots.IsWanted;

    /// <summary>Whether the picture has to be read again while it is drawn.</summary>
    internal bool ReadsPicture => IsWatched || output is null && (Blur.Shown > 0 || BoxBlur > 0);

    /// <summary>Whether nothing it shows will be sharp, nor anything below it: then it paints a sketch of half the size, in a quarter of the time.</summary>
    private bool IsOutOfFocus => Blur.Shown >= 1 && !OnlyCanvases && this == Main;

    /// <summary>Hands over what this camera, on top of earlier ones, shows in the next frame that nobody else has asked for.</summary>
    public void TakePicture(Action<Snapshot> callback) => snapshots.Add(callback);

    /// <summary>Draws on a texture from now on instead of the screen: a scene within the scene. It lives until the camera leaves it, or ends.</summary>
    public Texture UseTexture(int width, int height) => output ??= Texture.ForDrawing(width, height);

    public void LeaveTexture()
    {
        outputTarget?.Dispose();
        output?.Dispose();
        (output, outputTarget) = (null, null);
    }

    protected override void OnDestroy()
    {
        LeaveTexture();
        stillLife.Dispose();
    }

    /// <summary>Draws what this camera sees, and then changes the picture as it is so far.</summary>
    internal void Paint(Painter painter)
    {
        var screen = painter.Target;
        if (screen is not null && output is not null)
        {
            painter.Target = outputTarget ??= new(output);
            outputTarget.Clear(Screen.Background);
        }
        var picture = painter.Target;
        // Nobody sees whether a blur moves in every frame or in every second one.
        isRepeated = !isRepeated && picture is not null && IsOutOfFocus && Effects.HoldsBlurOf(this, picture);
        if (!isRepeated)
        {
            if (picture is not null && IsOutOfFocus) painter.Target = Effects.TakeSketch(picture);
            if (!OnlyCanvases) PaintWorld(painter);
            PaintCanvases(painter, this);
        }
        if (picture is not null) Effects.Apply(this, isRepeated ? null : painter.Target, picture);
        snapshots.Take(picture);
        painter.Target = screen;
    }

    /// <summary>Draws the canvases that hang on a camera, or on none.</summary>
    internal static void PaintCanvases(Painter painter, Camera? camera, CanvasOrder from = CanvasOrder.Screens, CanvasOrder upTo = CanvasOrder.Cursor)
    {
        painter.Begin(View.OfPixels(Screen.Size));
        var canvases = Canvas.Shown;
        for (var i = 0; i < canvases.Count; i++)
            if (canvases[i].Camera.Alive() == camera && canvases[i].Order >= from && canvases[i].Order <= upTo) canvases[i].Paint(painter);
        painter.Finish();
    }

    private void PaintWorld(Painter painter)
    {
        Scenes.FindAll(seen);
        seen.Sort(BackToFront);

        var (view, frame) = (View, Frame);
        painter.Begin(view);
        painter.Clip = frame;
        inSight.Clear();
        foreach (var thing in seen)
            // A room next door costs nothing until somebody goes there.
            if (Takes(thing) && IsInSight(thing, view, frame)) inSight.Add(thing);
        // A sketch for a blur is cheap anyway.
        var keepsStill = !Gpu.HasCard && painter.Target is { } target && target.Width == Screen.Width;
        if (keepsStill) stillLife.Look(inSight, painter, view);
        for (var i = 0; i < inSight.Count; i++)
            if (keepsStill && stillLife.Draw(inSight, i, painter) is var count and > 0) i += count - 1;
            else if (inSight[i].Masking == Masking.None) painter.Draw(inSight[i]);
            else PaintMasked(painter, inSight[i]);
        painter.Finish();
    }

    private void PaintMasked(Painter painter, WorldGraphic thing)
    {
        foreach (var part in Mask.Cut(Frame, View, thing.Masking))
        {
            painter.Clip = part;
            painter.Draw(thing);
        }
        painter.Clip = Frame;
    }

    private static readonly Comparison<WorldGraphic> BackToFront = (a, b) =>
    {
        var order = (int)a.SortLayer - (int)b.SortLayer;
        if (order == 0) order = a.Rank.CompareTo(b.Rank);
        if (order == 0) order = b.FootDepth.CompareTo(a.FootDepth);
        if (order == 0) order = a.SortOrder.CompareTo(b.SortOrder);
        return order != 0 ? order : a.Age.CompareTo(b.Age);
    };
}
