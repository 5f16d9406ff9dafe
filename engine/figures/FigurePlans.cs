namespace Zyrel.Engine;

/// <summary>How a bone stands when nothing moves it, as the figure's file says.</summary>
public sealed class BonePlan
{
    /// <summary>The bone it hangs on, which comes before it; none for those that stand on the ground.</summary>
    public string On = "";
    public Vector2 At;
    public float Angle;
    public Vector2 Scale = Vector2.One;

    /// <summary>The lowest and the highest angle that it is shown at, whatever it is set to.</summary>
    public Vector2? Turns;

    /// <summary>Hangs straight down, however its parent turns, like a lantern from a hand.</summary>
    public bool Hangs;

    public string Name { get; internal init; } = "";
    internal int Parent { get; set; }
}

/// <summary>What a slot shows when nothing changes it, as the figure's file says.</summary>
public sealed class SlotPlan
{
    /// <summary>The bone that carries it; the one of the same name unless given.</summary>
    public string On = "";

    /// <summary>The part of the drawing; the one of the same name unless given, null for none.</summary>
    public string? Part;
    public Color Color = Color.White;

    public string Name { get; internal init; } = "";
    internal int Bone { get; set; }
    internal ContentFile File { get; set; }
    internal Node Place { get; set; }
}
