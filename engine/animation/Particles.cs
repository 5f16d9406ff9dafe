namespace Zyrel.Engine;

/// <summary>Many small copies of one picture that come, drift and go: rain, steam, dust, feathers.</summary>
/// <remarks>Pairs of numbers are the least and the most that a particle may get. Units are those of the world, and seconds.</remarks>
public sealed partial class Particles : PaintedGraphic
{
    /// <summary>How many come in a second, while it plays.</summary>
    public float Rate { get; set; } = 10;

    /// <summary>How many come at once when it begins to play.</summary>
    public int Burst { get; set; }

    /// <summary>Width and height of the place where they come from, around the object.</summary>
    public Vector2 Area { get; set; }
    public Vector2 Life { get; set; } = new(1, 2);
    public Vector2 Speed { get; set; } = new(0.5f, 1);

    /// <summary>Where they set out for: 0 is right, 90 up. They part by up to half the spread to either side.</summary>
    public float Direction { get; set; } = 90;
    public float Spread { get; set; } = 20;

    /// <summary>What speeds them up or drags them along: [0, -9] falls.</summary>
    public Vector2 Gravity { get; set; }

    /// <summary>How far they sway from side to side on their way, and lean with it.</summary>
    public float Sway { get; set; }

    /// <summary>Points the picture's top the way it flies, as a drop of rain does.</summary>
    public bool PointsAhead { get; set; }
    public Vector2 Size { get; set; } = Vector2.One;

    /// <summary>The size over its life, from 0 to 1.</summary>
    public Curve Growth { get; set; } = Eases.Instant;

    /// <summary>The colours that a particle goes through, evenly spread over its life.</summary>
    public Color[] Colors { get; set; } = [Color.White];

    /// <summary>Plays as soon as it wakes.</summary>
    public bool PlaysAtOnce { get; set; } = true;

    /// <summary>Wakes as if it had played for long.</summary>
    public bool IsPrewarmed { get; set; }

    [Runtime]
    public bool IsPlaying { get; private set; }

    /// <summary>Lets them come, or go on after a pause.</summary>
    [Callable]
    public void Play()
    {
        var wasPaused = isPaused;
        isPaused = false;
        if (wasPaused && IsPlaying) return;
        IsPlaying = true;
        for (var i = 0; i < Burst; i++) Add(0);
    }

    /// <summary>Lets no new ones come; those on their way end theirs.</summary>
    [Callable]
    public void Stop() => IsPlaying = isPaused = false;

    /// <summary>Holds all of them where they are.</summary>
    [Callable]
    public void Pause() => isPaused = true;

    protected override void OnEnable()
    {
        (Count, due, isPaused) = (0, 0, false);
        all = new Particle[(int)MathF.Ceiling(Rate * Life.Y) + 2 * Burst + 1];
        if (PlaysAtOnce) Play();
        if (!IsPrewarmed) return;
        for (var time = 0f; time < Life.Y; time += WarmingStep) Move(WarmingStep);
    }

    protected override void OnAnimate()
    {
        if (!isPaused) Move(Clock.Delta);
    }
}
