namespace Zyrel.Engine;

/// <summary>A movement of a figure: poses on a line of time.</summary>
public sealed class FigureClip(string name)
{
    public string Name { get; } = name;
    public float Seconds { get; init; }
    public bool Loops { get; init; }

    /// <summary>How far, in units of the world, one turn of a walk carries the figure; 0 for what happens on the spot.</summary>
    public float Stride { get; init; }

    internal ClipLine[] Lines { get; init; } = [];
    internal ClipEvent[] Events { get; init; } = [];
}

/// <summary>Something that others are told when a clip passes it, such as a step on the ground.</summary>
public readonly record struct ClipEvent(float Time, string Name);

internal enum ClipChannel { Angle, Move, Scale, Part, Color, Order }

internal readonly record struct ClipKey(float Time, Vector4 Value, string? Part, Curve Ease);

/// <summary>What a clip does to one member of one bone or slot.</summary>
internal sealed class ClipLine(int target, ClipChannel channel, bool isFoot, ClipKey[] keys)
{
    public int Target => target;
    public bool IsOnBone => channel <= ClipChannel.Scale;

    /// <summary>Feet keep up with the ground at every frame; all else holds its poses.</summary>
    public bool IsFoot => isFoot;

    public void Apply(Skeleton skeleton, float time)
    {
        var next = 0;
        while (next < keys.Length && keys[next].Time <= time) next++;
        var (from, to) = (keys[Math.Max(next - 1, 0)], keys[Math.Min(next, keys.Length - 1)]);
        var value = from.Value;
        if (to.Time > from.Time)
            value = Vector4.Lerp(from.Value, to.Value, to.Ease.At((time - from.Time) / (to.Time - from.Time)));

        if (IsOnBone) Apply(skeleton.Bones[target], value);
        else Apply(skeleton.Slots[target], value, from.Part);
    }

    private void Apply(Bone bone, Vector4 value)
    {
        if (channel == ClipChannel.Angle) bone.Angle = bone.Plan.Angle + value.X;
        else if (channel == ClipChannel.Move) bone.Position = bone.Plan.Position + new Vector2(value.X, value.Y);
        else bone.Scale = bone.Plan.Scale * new Vector2(value.X, value.Y);
    }

    private void Apply(Slot slot, Vector4 value, string? part)
    {
        if (channel == ClipChannel.Part) slot.Part = part;
        else if (channel == ClipChannel.Order) slot.Order = value.X;
        else slot.Color = new(value.X, value.Y, value.Z, value.W);
    }
}
