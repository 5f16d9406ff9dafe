using SkiaSharp;

namespace Zyrel.Engine;

/// <summary>The picture that the player sees.</summary>
public static class Screen
{
    /// <summary>What shows where nothing else is drawn.</summary>
    public static readonly Color Background = Color.Parse("#0B1621")!.Value;

    private static readonly Painter painter = new();
    private static readonly List<Camera> cameras = [];
    private static Target? picture;

    /// <summary>Size in pixels.</summary>
    public static int Width { get; internal set; } = 1280;
    public static int Height { get; internal set; } = 720;
    public static Vector2 Size => new(Width, Height);

    /// <summary>Off while nobody looks: frames are then laid out but not drawn, which makes scripted runs fast.</summary>
    public static bool IsWatched { get; set; } = true;

    /// <summary>Raised before the same picture is shown once more. Only the cursor may still move.</summary>
    public static event Action? ShowingAgain;

    /// <summary>Writes what the player sees now into a PNG file.</summary>
    public static void SavePicture(string file)
    {
        Gpu.CheckThread();
        using var finished = new Target(Width, Height);
        Effects.Finish(LastPicture(), finished);
        finished.Save(file);
    }

    /// <summary>Writes it as one picture of a film: WebP, and without the grain of the paper, which the game adds when the film is shown.</summary>
    public static void SaveStill(Stream into)
    {
        const int quality = 75;
        Gpu.CheckThread();
        LastPicture().Save(into, SKEncodedImageFormat.Webp, quality);
    }

    /// <summary>The picture itself, without the grain of the paper: four bytes a pixel, highest row first.</summary>
    internal static byte[] Read() => LastPicture().Read();

    internal static void Draw()
    {
        GatherCameras();
        foreach (var camera in cameras) camera.Blur.Follow();
        var isSeen = Gpu.IsReady && (IsWatched || cameras.Exists(static camera => camera.IsWatched));
        if (!isSeen) Paint(null);
        else if (Window.Beats == 1 && !cameras.Exists(static camera => camera.ReadsPicture))
        {
            Paint(Target.Window);
            Effects.Finish(Target.Window);
            Window.Show();
        }
        else
        {
            // The cursor is drawn anew at each beat.
            var below = PaintPicture(upTo: CanvasOrder.Cursor - 1);
            var beat = 0;
            do
            {
                if (beat > 0) ShowingAgain?.Invoke();
                Effects.Fill(Target.Window, below.Texture);
                painter.Target = Target.Window;
                Camera.PaintCanvases(painter, null, from: CanvasOrder.Cursor);
                Effects.Finish(Target.Window);
                Window.Show();
            }
            while (++beat < Window.Beats && Window.HasTimeForBeat);
        }
    }

    internal static void TellFinished() => SnapshotQueue.HandOver();

    /// <summary>The last frame as a picture, drawn once more, since it went into the window.</summary>
    private static Target LastPicture()
    {
        GatherCameras();
        return PaintPicture();
    }

    private static Target PaintPicture(CanvasOrder upTo = CanvasOrder.Cursor)
    {
        if (picture is null || picture.Texture.Size != Size)
        {
            picture?.Dispose();
            picture = new Target(Width, Height);
        }
        Paint(picture, upTo);
        return picture;
    }

    /// <summary>Lays everything out, and draws it where it will be seen.</summary>
    private static void Paint(Target? target, CanvasOrder upTo = CanvasOrder.Cursor)
    {
        Sprite.FollowLanguage();
        if (target is not null)
        {
            Sprite.FollowScreen();
            Gpu.ReleaseUnused();
            target.Clear(Background);
        }
        painter.Target = target;
        foreach (var camera in cameras) camera.Paint(painter);
        Camera.PaintCanvases(painter, null, upTo: upTo);
    }

    private static void GatherCameras()
    {
        Scenes.FindAll(cameras);
        cameras.Sort(static (a, b) => a.Order != b.Order ? a.Order.CompareTo(b.Order) : a.Age.CompareTo(b.Age));
    }
}
