namespace Zyrel.Engine;

/// <summary>One joint of a figure with all that hangs on it. Units are those of the drawing; y is up, angles turn counter-clockwise.</summary>
public sealed class Bone
{
    private readonly Skeleton skeleton;
    private readonly BonePlan plan;
    private Vector2 position;
    private Vector2 scale;
    private float angle;
    private (Vector2 Position, Vector2 Scale, float Angle) start;
    private float glideTime;
    private float glideLeft;

    internal Bone(Skeleton skeleton, BonePlan plan, Bone? parent)
    {
        (this.skeleton, this.plan, Parent) = (skeleton, plan, parent);
        ToSetup();
    }

    public string Name => plan.Name;
    public Bone? Parent { get; }

    /// <summary>Where the joint sits on its parent.</summary>
    public Vector2 Position { get => position; set => Set(ref position, value); }
    public Vector2 Scale { get => scale; set => Set(ref scale, value); }
    public float Angle { get => angle; set => Set(ref angle, value); }

    /// <summary>The joint's place in the figure, seen from its feet, before mirroring.</summary>
    public Vector2 Place
    {
        get
        {
            skeleton.Refresh();
            return World.Translation;
        }
    }

    /// <summary>The turn in the figure, before mirroring.</summary>
    public float WorldAngle
    {
        get
        {
            skeleton.Refresh();
            return MathF.Atan2(World.M12, World.M11) * Skeleton.Degrees;
        }
    }

    public void ToSetup() => (Position, Scale, Angle) = (plan.At, plan.Scale, plan.Angle);

    internal BonePlan Plan => plan;
    internal Matrix3x2 World;

    internal void Lay()
    {
        var parent = Parent?.World ?? Matrix3x2.Identity;
        var turn = plan.Turns is { } limits ? Math.Clamp(angle, limits.X, limits.Y) : angle;
        World = Matrix3x2.CreateScale(scale) * Matrix3x2.CreateRotation(turn / Skeleton.Degrees);
        if (plan.Hangs) World.Translation = Vector2.Transform(position, parent);
        else
        {
            World.Translation = position;
            World *= parent;
        }
    }

    /// <summary>Sets the angle from within the laying of the bones.</summary>
    internal void Turn(float degrees)
    {
        angle = MathF.IEEERemainder(degrees, 360);
        Lay();
    }

    /// <summary>From here on the bone does not jump to its next pose but gets there within this time.</summary>
    internal void Glide(float seconds)
    {
        start = (position, scale, angle);
        glideTime = glideLeft = seconds;
    }

    /// <summary>Draws a pose just set back towards the one that the bone comes from.</summary>
    internal void Settle(float elapsed)
    {
        if (glideLeft <= 0) return;
        glideLeft -= elapsed;
        if (glideLeft <= 0) return;
        var part = Eases.Smooth.At(1 - glideLeft / glideTime);
        Position = Vector2.Lerp(start.Position, position, part);
        Scale = Vector2.Lerp(start.Scale, scale, part);
        Angle = start.Angle + (angle - start.Angle) * part;
    }

    private void Set<T>(ref T field, T value) where T : IEquatable<T>
    {
        if (field.Equals(value)) return;
        field = value;
        skeleton.MarkStale();
    }
}
