namespace Zyrel;

/// <summary>A ring of the hedge, with a piece of the path across it.</summary>
public sealed class BushRotary
{
    private readonly RoutineStub aniRotation = new();

    public Rectangle root;

    /// <summary>The piece of path, lit while it meets that of a neighbour.</summary>
    public Image partHighlight;

    /// <summary>It belongs to the hedge, not to the riddle, and always begins as it was drawn.</summary>
    public bool isStatic;

    /// <summary>How many steps it is turned to the left, less than a whole turn.</summary>
    internal int Rotation { get; private set; }

    internal void SetRotation(int rotation, int cycle)
    {
        Rotation = (rotation % cycle + cycle) % cycle;
        root.Angle = 360f / cycle * Rotation;
    }

    /// <summary>Where it will stand counts at once.</summary>
    internal void DoRotate(int steps, int cycle, float time, Component runner)
    {
        // A turn that was still going on is finished first: a lever may name a ring twice.
        SetRotation(Rotation, cycle);
        var (from, way) = (root.Angle, 360f / cycle * steps);
        Rotation = ((Rotation + steps) % cycle + cycle) % cycle;
        aniRotation.Start(ZyrelTweenHelper.Tween(time, ZyrelAnimationCurves.EaseInOut, part => root.Angle = from + way * part), runner);
    }
}

/// <summary>A lever: which rings it turns, by their places in the list, and how far.</summary>
public sealed class LeverInfo
{
    public MinigameUIElement lever;
    public List<int> controlRotaryIndices = [];

    /// <summary>In steps to the left.</summary>
    public int doRotation;
}
