namespace Zyrel.Engine;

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

        if (channel == ClipChannel.Part)
        {
            if (next > 0) skeleton.Slots[target].Part = keys[next - 1].Part;
            return;
        }
        // Until its first key a line leads there from whatever the lower tracks have made of the member.
        var (start, value) = next > 0 ? (keys[next - 1].Time, keys[next - 1].Value) : (0, Read(skeleton));
        if (next < keys.Length)
        {
            var to = keys[next];
            value = Vector4.Lerp(value, to.Value, to.Ease.At((time - start) / (to.Time - start)));
        }
        Write(skeleton, value);
    }

    private Vector4 Read(Skeleton skeleton)
    {
        if (channel == ClipChannel.Order) return new(skeleton.Slots[target].Order);
        if (channel == ClipChannel.Color) return skeleton.Slots[target].Color.ToVector();
        var bone = skeleton.Bones[target];
        return channel switch
        {
            ClipChannel.Angle => new(bone.Angle - bone.Plan.Angle),
            ClipChannel.Move => new(bone.Position - bone.Plan.At, 0, 0),
            _ => new(bone.Scale / bone.Plan.Scale, 0, 0),
        };
    }

    private void Write(Skeleton skeleton, Vector4 value)
    {
        if (channel == ClipChannel.Order) skeleton.Slots[target].Order = value.X;
        else if (channel == ClipChannel.Color) skeleton.Slots[target].Color = new(value.X, value.Y, value.Z, value.W);
        else
        {
            var bone = skeleton.Bones[target];
            if (channel == ClipChannel.Angle) bone.Angle = bone.Plan.Angle + value.X;
            else if (channel == ClipChannel.Move) bone.Position = bone.Plan.At + new Vector2(value.X, value.Y);
            else bone.Scale = bone.Plan.Scale * new Vector2(value.X, value.Y);
        }
    }
}
