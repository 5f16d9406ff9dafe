namespace Zyrel.Adventure;

/// <summary>Knows whom a figure looks at, and turns it round where it must.</summary>
public sealed class Gaze : Component
{
    /// <summary>How far a voice carries.</summary>
    private const float Earshot = 7;

    /// <summary>What is nearly before somebody's nose is no reason to turn round.</summary>
    private const float LeastSide = 0.2f;

    private static readonly List<Gaze> all = [];

    /// <summary>Everybody who has a head and is there.</summary>
    public static IReadOnlyList<Gaze> All => all;

    private Figure? figure;
    private SceneObject? target;
    private SceneObject? usual;

    /// <summary>Who has come to talk and is being answered.</summary>
    private SceneObject? visitor;

    /// <summary>A scene has said where to look, and no voice changes that.</summary>
    private bool isHeld;
    private float sideBefore;
    private int sideOfTarget;

    /// <summary>Whom it looks at just now.</summary>
    public SceneObject? Target => target.Alive();

    /// <summary>The gaze of a person or an animal, hidden or not; null for things.</summary>
    public static Gaze? Of(SceneObject thing) => thing.GetBelow<Figure>(withInactive: true)?.Object.GetOrAdd<Gaze>();

    /// <summary>Lets everybody near somebody who speaks look there, but for a player who is busy walking about.</summary>
    public static void Attract(SceneObject speaker)
    {
        foreach (var gaze in all)
            if (!gaze.isHeld && gaze.Figure.Object != speaker && gaze.IsFree && Vector3.Distance(gaze.Transform.Position, speaker.Transform.Position) < Earshot)
                gaze.TurnTo(speaker);
        if (!StateHandler.InGameplay && Player.Current?.Object is { } player && player != speaker && Of(speaker) is { } answering && IsVisited(answering)) answering.Receive(player);
    }

    /// <summary>Lets everybody who still looks at a speaker mind their own business again.</summary>
    public static void Release(SceneObject speaker)
    {
        foreach (var gaze in all)
            if (!gaze.isHeld && gaze.target == speaker) gaze.Recover();
    }

    /// <summary>Whoever stands nearest to somebody; null when all are farther away than this.</summary>
    public static SceneObject? NeighbourOf(SceneObject person, float within)
    {
        SceneObject? nearest = null;
        foreach (var gaze in all)
            if (gaze.Object != person && Vector3.Distance(gaze.Transform.Position, person.Transform.Position) is var distance && distance < within)
                (nearest, within) = (gaze.Object, distance);
        return nearest;
    }

    /// <summary>Looks there, whoever speaks, until told otherwise or on the way somewhere else.</summary>
    /// <param name="fromNowOn">Looks there again whenever it looks as usual.</param>
    public void LookAt(SceneObject thing, bool fromNowOn = false)
    {
        isHeld = true;
        if (fromNowOn) usual = thing;
        TurnTo(thing);
    }

    /// <summary>Keeps to the side that somebody is about to be turned to, whoever speaks.</summary>
    public void Hold()
    {
        if (!isHeld && target is null) sideBefore = Figure.Side;
        (isHeld, target) = (true, null);
    }

    /// <summary>Follows nobody any more, wherever it is turned.</summary>
    public void Forget() => (isHeld, target, usual, visitor) = (false, null, null, null);

    /// <summary>Looks as usual.</summary>
    public void Recover()
    {
        var isTurned = isHeld || target is not null;
        isHeld = false;
        if ((usual.Alive() ?? visitor.Alive()) is { } thing) TurnTo(thing);
        else if (isTurned)
        {
            target = null;
            if (IsFree) Face(sideBefore);
        }
    }

    protected override void OnEnable() => all.Add(this);
    protected override void OnDisable() => all.Remove(this);

    protected override void OnLateUpdate()
    {
        if (visitor is not null && StateHandler.InGameplay)
        {
            visitor = null;
            if (!isHeld) Recover();
        }
        if (isHeld && Get<Character>() is { IsMovingAlongPath: true }) (isHeld, target) = (false, null);
        if (target.Alive() is { } passing && IsFree) Follow(passing);
    }

    private Figure Figure => figure ??= Get<Figure>()!;

    private bool IsFree => Get<Character>() is not { } person
        || !person.IsMovingAlongPath && (person != Player.Current || !StateHandler.InGameplay);

    /// <summary>The player has turned to them, or to somebody's goat, and what came of that still goes on.</summary>
    private static bool IsVisited(Gaze person)
    {
        foreach (var list in ActionList.Running)
            if (list.Invoker.Alive() is { } used && Of(used.Object) == person) return true;
        return false;
    }

    private void Receive(SceneObject player)
    {
        visitor = player;
        if (!isHeld && target.Alive() is null && IsFree) Recover();
    }

    private void TurnTo(SceneObject thing)
    {
        if (target is null) sideBefore = Figure.Side;
        target = thing;
        sideOfTarget = 0;
        Follow(thing);
    }

    /// <summary>Turns round when somebody has walked past.</summary>
    private void Follow(SceneObject thing)
    {
        var way = thing.Transform.Position.X - Transform.Position.X;
        if (MathF.Abs(way) <= LeastSide || MathF.Sign(way) == sideOfTarget) return;
        sideOfTarget = MathF.Sign(way);
        Face(way);
    }

    private void Face(float side)
    {
        if (Get<Character>() is { } person) person.SetLookDirection(new(side, 0, 0));
        else Figure.Face(side);
    }

    /// <summary>Where a head sits on its neck; for things without one, where they stand.</summary>
    public static Vector3 HeadOf(SceneObject thing) =>
        thing.GetBelow<Figure>() is { } figure && figure.Puppet.Skeleton.FindBone("gaze") is { } neck ? figure.PlaceOf(neck) : thing.Transform.Position;
}
