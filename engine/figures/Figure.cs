namespace Zyrel.Engine;

/// <summary>A jointed paper figure that stands in the world, its feet at the object's position.</summary>
public sealed class Figure : WorldGraphic
{
    /// <summary>A longer way in one step is a jump to another place, not a walk.</summary>
    private const float LongestStep = 0.5f;

    private Puppet? puppet;
    private Vector3 lastPlace;
    private double lastTime;

    /// <summary>Who it is: "korrin". Set before the figure wakes.</summary>
    [Main]
    public FigureArt Art { get; set; }

    /// <summary>What it does until told otherwise.</summary>
    public string Clip { get; set; } = "idle";

    /// <summary>Whether it looks to the left at first.</summary>
    public bool StartsLeft { get; set; }

    /// <summary>1 when it is drawn looking to the right, or -1.</summary>
    [Runtime]
    public float DrawnSide { get; set; } = 1;

    /// <summary>Off for figures whose poses somebody else asks for with <see cref="UpdatePose"/>. Nobody asks for those of a copy.</summary>
    [Runtime]
    public bool PosesItself { get; set; } = true;

    /// <summary>Its bones, clips and clothes.</summary>
    public Puppet Puppet => puppet ??= Make();

    /// <summary>1 looking to the right, or -1.</summary>
    public float Side => puppet?.Side ?? (StartsLeft ? -1 : 1);

    public override Texture? Texture => Puppet.Skeleton.Art.Texture;

    /// <summary>Who stands far from every lamp looks colder and darker.</summary>
    public override Color Tint => Color * Lamplight.At(Transform.Position);

    private Vector2 Scale => new Vector2(DrawnSide * Puppet.Width, 1) / FigureArt.UnitsPerMetre;

    /// <summary>Brings the pose up to the present time, however long the last call is ago, also while the component is off.</summary>
    /// <remarks>The quads follow when <see cref="Drawable.Mesh"/> is next asked for.</remarks>
    public void UpdatePose()
    {
        var (elapsed, place) = ((float)(Clock.Time - lastTime), Transform.Position);
        var way = Vector2.Distance(new(place.X, place.Z), new(lastPlace.X, lastPlace.Z));
        (lastTime, lastPlace) = (Clock.Time, place);
        Puppet.Update(elapsed, way > LongestStep ? 0 : way);
    }

    /// <summary>Turns to the right, or to the left below 0. Nobody sees those turn who are hidden; whoever has never been seen begins that way.</summary>
    public void Face(float side, bool instantly = false)
    {
        if (puppet is null) StartsLeft = side < 0;
        else puppet.Side = side;
        if (instantly || !Object.ActiveInTree) puppet?.SkipTurn();
    }

    /// <summary>Begins another clip, for animators that let people act.</summary>
    [Callable]
    public void Play(string clip) => Puppet.Play(clip);

    /// <summary>Where a bone is in the world.</summary>
    public Vector3 PlaceOf(Bone bone) => Transform.ToWorld(new(bone.Place * Scale, 0));

    protected override void OnCreate() => _ = Puppet;

    protected override void OnAnimate()
    {
        if (PosesItself) UpdatePose();
    }

    protected override void OnDestroy() => puppet?.Release();

    protected override void Build(Mesh mesh) => Puppet.Skeleton.Build(mesh, Scale);

    private Puppet Make()
    {
        (lastTime, lastPlace) = (Clock.Time, Transform.Position);
        return Puppet.Make(Art, Clip, StartsLeft, MarkMeshStale);
    }
}
