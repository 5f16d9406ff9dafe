using System.Text.Json;

namespace Zyrel.Engine;

/// <summary>Turns the poses of a clip, as a person writes them, into one line of keys for each bone or slot that moves.</summary>
/// <remarks>Times are counted in poses. In a pose a number is an angle, a pair a shift and a text the part shown.</remarks>
internal sealed class ClipReader(FigureFile figure, ContentFile file)
{
    private readonly Reader reader = new(file);
    private readonly OrderedDictionary<(int Target, ClipChannel Channel), List<ClipKey>> lines = [];
    private readonly List<ClipEvent> events = [];

    public FigureClip Read(Node data)
    {
        var plan = new ClipPlan();
        reader.Fill(plan, data.Where(static entry => entry.Name != "poses"));
        var last = 0f;
        foreach (var entry in data["poses"]?.Items ?? [])
        {
            var pose = new Pose { Ease = plan.Ease };
            reader.Fill(pose, entry.Where(IsOfPose));
            last = pose.At / Puppet.PosesPerSecond;
            if (pose.Event is { } name) events.Add(new(last, name));
            foreach (var change in entry.Items)
                if (!IsOfPose(change)) ReadChange(change, last, pose.Ease);
        }

        var seconds = plan.Lasts > 0 ? plan.Lasts / Puppet.PosesPerSecond : last;
        if (plan.Loops)
            foreach (var keys in lines.Values) Close(keys, seconds);
        return new(data.Name)
        {
            Seconds = seconds,
            Loops = plan.Loops,
            Track = plan.Track,
            Habit = plan.Habit / Puppet.PosesPerSecond,
            Stride = plan.Stride,
            Lines = [.. lines.Select(MakeLine)],
            Events = [.. events],
        };
    }

    private void ReadChange(Node node, float time, Curve ease)
    {
        var written = node.Kind switch
        {
            JsonValueKind.Object => node,
            JsonValueKind.Number => node.AsMember("angle"),
            JsonValueKind.Array => node.AsMember("move"),
            _ => node.AsMember("part"),
        };
        var change = new Change();
        reader.Fill(change, written);
        if (change.Angle is { } angle) Add(ClipChannel.Angle, new(angle));
        if (change.Move is { } move) Add(ClipChannel.Move, new(move, 0, 0));
        if (change.Scale is { } scale) Add(ClipChannel.Scale, new(scale, 0, 0));
        if (change.Color is { } color) Add(ClipChannel.Color, color.ToVector());
        if (change.Order is { } order) Add(ClipChannel.Order, new(order));
        if (written["part"] is null) return;
        figure.CheckPart(change.Part, file, node);
        Add(ClipChannel.Part, default);

        void Add(ClipChannel channel, Vector4 value)
        {
            var isOnBone = channel <= ClipChannel.Scale;
            var target = isOnBone ? figure.Bones.IndexOf(node.Name) : figure.Slots.IndexOf(node.Name);
            if (target < 0) file.Report(node, $"there is no {(isOnBone ? "bone" : "slot")} \"{node.Name}\"");
            else
            {
                if (!lines.TryGetValue((target, channel), out var keys)) lines[(target, channel)] = keys = [];
                keys.Add(new(time, value, change.Part, ease));
            }
        }
    }

    private ClipLine MakeLine(KeyValuePair<(int Target, ClipChannel Channel), List<ClipKey>> line)
    {
        var (target, channel) = line.Key;
        return new(target, channel, channel <= ClipChannel.Scale && figure.IsFoot(target), [.. line.Value]);
    }

    /// <summary>Leads the end of a loop back into its beginning.</summary>
    private static void Close(List<ClipKey> keys, float seconds)
    {
        var (first, last) = (keys[0], keys[^1]);
        if (last.Time < seconds) keys.Add(first with { Time = first.Time + seconds });
        if (first.Time > 0) keys.Insert(0, last with { Time = last.Time - seconds });
    }

    private static bool IsOfPose(Node entry) => entry.Name is "at" or "ease" or "event";

    private sealed class ClipPlan
    {
        /// <summary>Up to its last pose unless given.</summary>
        public float Lasts { get; set; }
        public bool Loops { get; set; }
        public int Track { get; set; }
        public float Stride { get; set; }
        public Vector2? Habit { get; set; }
        public Curve Ease { get; set; } = Eases.Smooth;
    }

    private sealed class Pose
    {
        public float At { get; set; }
        public Curve Ease { get; set; }
        public string? Event { get; set; }
    }

    private sealed class Change
    {
        public float? Angle { get; set; }
        public Vector2? Move { get; set; }
        public Vector2? Scale { get; set; }
        public string? Part { get; set; }
        public Color? Color { get; set; }
        public float? Order { get; set; }
    }
}
