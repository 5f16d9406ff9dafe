using System.Text.Json;

namespace Zyrel.Engine;

/// <summary>Turns the poses of a clip, as a person writes them, into one line of keys for each bone or slot that moves.</summary>
/// <remarks>Times are counted in poses. In a pose a number is an angle, a pair a shift and a text the part shown.</remarks>
internal sealed class ClipReader(FigureFile file, string name, bool isOwn)
{
    private readonly Dictionary<(int Target, ClipChannel Channel), List<ClipKey>> lines = [];
    private readonly List<ClipEvent> events = [];

    public FigureClip Read(JsonElement data)
    {
        var usual = EaseOf(data, Eases.Smooth);
        var last = 0f;
        foreach (var pose in data.GetProperty("poses").EnumerateArray())
        {
            last = FigureFile.Number(pose, "at", 0) / Puppet.PosesPerSecond;
            var ease = EaseOf(pose, usual);
            foreach (var member in pose.EnumerateObject())
            {
                if (member.Name is "at" or "ease") continue;
                if (member.Name == "event") events.Add(new(last, member.Value.GetString()!));
                else ReadMember(member.Name, member.Value, last, ease);
            }
        }

        var seconds = data.TryGetProperty("lasts", out var lasts) ? lasts.GetSingle() / Puppet.PosesPerSecond : last;
        var loops = data.TryGetProperty("loops", out var again) && again.GetBoolean();
        if (loops) foreach (var keys in lines.Values) Close(keys, seconds);
        return new(name)
        {
            Seconds = seconds,
            Loops = loops,
            Track = (int)FigureFile.Number(data, "track", 0),
            Habit = data.TryGetProperty("habit", out var habit) ? FigureFile.Pair(habit) / Puppet.PosesPerSecond : null,
            Stride = FigureFile.Number(data, "stride", 0),
            Lines = [.. lines.Select(line => new ClipLine(line.Key.Target, line.Key.Channel, IsFoot(line.Key), [.. line.Value]))],
            Events = [.. events],
        };
    }

    private void ReadMember(string target, JsonElement value, float time, Curve ease)
    {
        var (bone, slot) = (file.FindBone(target), file.FindSlot(target));
        if (value.ValueKind == JsonValueKind.Object)
        {
            foreach (var part in value.EnumerateObject()) ReadChannel(target, part.Name, part.Value);
            return;
        }
        ReadChannel(target, value.ValueKind switch
        {
            JsonValueKind.Number => "angle",
            JsonValueKind.Array => "move",
            _ => "part",
        }, value);

        void ReadChannel(string target, string member, JsonElement value)
        {
            var (channel, key) = member switch
            {
                "angle" => (ClipChannel.Angle, new ClipKey(time, new(value.GetSingle()), null, ease)),
                "move" => (ClipChannel.Move, new ClipKey(time, new(FigureFile.Pair(value), 0, 0), null, ease)),
                "scale" => (ClipChannel.Scale, new ClipKey(time, new(FigureFile.Pair(value), 0, 0), null, ease)),
                "order" => (ClipChannel.Order, new ClipKey(time, new(value.GetSingle()), null, Eases.Hold)),
                "color" => (ClipChannel.Color, new ClipKey(time, Vector(Color.Parse(value.GetString()!) ?? Color.White), null, ease)),
                _ => (ClipChannel.Part, new ClipKey(time, default, value.GetString(), ease)),
            };
            var index = channel <= ClipChannel.Scale ? bone : slot;
            if (index >= 0)
            {
                if (!lines.TryGetValue((index, channel), out var keys)) lines[(index, channel)] = keys = [];
                keys.Add(key);
            }
            else if (isOwn) file.Report($"clip \"{name}\" moves \"{target}\", which is not there");
        }
    }

    private Curve EaseOf(JsonElement data, Curve usual)
    {
        if (FigureFile.Text(data, "ease") is not { } ease) return usual;
        if (Eases.Find(ease) is { } found) return found;
        file.Report($"clip \"{name}\" has an unknown ease \"{ease}\"");
        return usual;
    }

    /// <summary>Leads the end of a loop back into its beginning.</summary>
    private static void Close(List<ClipKey> keys, float seconds)
    {
        var (first, last) = (keys[0], keys[^1]);
        if (last.Time < seconds) keys.Add(first with { Time = first.Time + seconds });
        if (first.Time > 0) keys.Insert(0, last with { Time = last.Time - seconds });
    }

    private bool IsFoot((int Target, ClipChannel Channel) line) =>
        line.Channel <= ClipChannel.Scale && file.Legs.Any(leg => leg.Foot == line.Target);

    internal static Vector4 Vector(Color color) => new(color.R, color.G, color.B, color.A);
}
