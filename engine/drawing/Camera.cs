namespace Zyrel.Engine;

/// <summary>Shows the things of the world, then the canvases that hang on it, on top of what earlier cameras have drawn.</summary>
public sealed partial class Camera : Component
{
    private static readonly List<Camera> all = [];
    private string[] seenLayers = [];
    private int seenMask = -1;

    /// <summary>Cameras with higher numbers draw later.</summary>
    public int Order { get; set; }

    /// <summary>Sees nothing but its canvases, on which one unit of the world is one pixel.</summary>
    public bool OnlyCanvases { get; set; }

    /// <summary>The layers of things that it sees; none means all.</summary>
    public string[] SeenLayers
    {
        get => seenLayers;
        set => (seenLayers, seenMask) = (value, value.Length == 0 ? -1 : Layers.Mask(value));
    }

    public Blur Blur { get; set; } = new();

    /// <summary>A rougher and quicker blur: how far it reaches, 0 for none.</summary>
    public float BoxBlur { get; set; }

    /// <summary>How much darker the picture gets towards its corners, from 0 to 1.</summary>
    public float Vignette { get; set; }

    /// <summary>Multiplied with the picture.</summary>
    public Color Tint { get; set; } = Color.White;

    /// <summary>How much of the stage plane is painted around it at least. Windows wider than the home view show that much more.</summary>
    public float PaintedWidth { get; set; } = HomeView.Width;

    /// <summary>The camera that shows the scene itself: of all active ones the first to draw.</summary>
    public static Camera? Main
    {
        get
        {
            Scenes.FindAll(all);
            Camera? main = null;
            foreach (var camera in all)
                if (camera.output is null && !(camera.Order >= main?.Order)) main = camera;
            return main;
        }
    }

    /// <summary>How the world is seen from where the camera stands now.</summary>
    public View View
    {
        get
        {
            if (OnlyCanvases) return View.OfPixels(Size);
            // Nothing is painted beyond the home view, so a screen of another shape gets margins.
            var height = Math.Max(HomeView.Height, HomeView.Width * Size.Y / Size.X);
            return new(Transform.World, Size, HomeView.Distance, height);
        }
    }

    /// <summary>The part of the screen that it draws on.</summary>
    public Area Frame
    {
        get
        {
            if (OnlyCanvases) return new(Vector2.Zero, Size);
            var scale = Math.Min(Size.X / HomeView.Width, Size.Y / HomeView.Height);
            var size = new Vector2(Math.Min(Size.X, PaintedWidth * scale), HomeView.Height * scale);
            return new((Size - size) / 2, size);
        }
    }

    /// <summary>Whether any part of a thing is in the picture. What is not may save itself some work.</summary>
    public bool Shows(WorldGraphic thing) => !OnlyCanvases && thing.IsActive && Takes(thing) && IsInSight(thing, View, Frame);

    private static bool IsInSight(WorldGraphic thing, in View view, Area frame) => !PartInSight(thing, view, frame).IsEmpty;

    /// <summary>The smallest upright area around what is seen of a thing.</summary>
    internal static Area PartInSight(WorldGraphic thing, in View view, Area frame)
    {
        var placement = thing.Placement;
        var (min, max) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        foreach (ref readonly var corner in thing.Mesh.Vertices)
        {
            var point = view.ToScreen(Vector3.Transform(corner.Position, placement));
            if (point.Z <= 0) continue;
            min = Vector2.Min(min, new(point.X, point.Y));
            max = Vector2.Max(max, new(point.X, point.Y));
        }
        return new Area(min, max - min).Intersect(frame);
    }

    private bool Takes(WorldGraphic thing) => (Layers.Bit(thing.Object.Layer) & seenMask) != 0;

    private Vector2 Size => output?.Size ?? Screen.Size;
}

/// <summary>Lets a camera's picture go out of focus.</summary>
public sealed class Blur
{
    /// <summary>In seconds. With less, the whole picture would jump.</summary>
    private const float FocusTime = 0.15f;

    /// <summary>From 0, off, to 1. The picture follows as quickly as eyes do.</summary>
    public float Strength;

    /// <summary>What is seen of it by now.</summary>
    internal float Shown { get; private set; }

    /// <summary>How often the picture is halved before it is blurred: more is softer and quicker.</summary>
    public int Halvings = 2;
    public float Spread = 3;
    public int Rounds = 3;

    /// <summary>For whoever takes a picture that stays.</summary>
    public void Settle() => Shown = Strength;

    internal void Follow()
    {
        var most = Clock.RealDelta / FocusTime;
        Shown += Math.Clamp(Strength - Shown, -most, most);
    }
}
