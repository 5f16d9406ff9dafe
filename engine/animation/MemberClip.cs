namespace Zyrel.Engine;

/// <summary>A movement of anything: keys that give authored members of objects their values over time.</summary>
internal sealed class MemberClip
{
    public float Seconds { get; private init; }
    public bool Loops { get; private init; }
    public MemberLine[] Lines { get; private init; } = [];

    /// <summary>What is called on the way; it is looked up anew for each animator.</summary>
    public (float Time, Node Call)[] Calls { get; private init; } = [];
    public ContentFile File { get; private init; }

    public static MemberClip Read(Node data, ContentFile file, Reader reader)
    {
        var plan = new Plan();
        reader.Fill(plan, data.Where(static entry => entry.Name != "keys"));
        var lines = new Dictionary<string, MemberLine?>();
        var calls = new List<(float, Node)>();
        var last = 0f;
        foreach (var entry in data["keys"]?.Items ?? [])
        {
            var moment = new Moment { Ease = plan.Ease };
            reader.Fill(moment, entry.Where(static member => member.Name is "at" or "ease"));
            last = moment.At;
            foreach (var member in entry.Items)
            {
                if (member.Name is "at" or "ease") continue;
                if (member.Name == "call") calls.Add((last, member));
                else
                {
                    if (!lines.TryGetValue(member.Name, out var line)) lines[member.Name] = line = MemberLine.For(member, file);
                    line?.Add(reader, member, last, moment.Ease);
                }
            }
        }
        return new()
        {
            Seconds = plan.Lasts > 0 ? plan.Lasts : last,
            Loops = plan.Loops,
            Lines = [.. lines.Values.OfType<MemberLine>()],
            Calls = [.. calls],
            File = file,
        };
    }

    private sealed class Plan
    {
        /// <summary>Seconds; up to the last key unless given.</summary>
        public float Lasts { get; set; }
        public bool Loops { get; set; }
        public Curve Ease { get; set; } = Eases.Smooth;
    }

    private sealed class Moment
    {
        public float At { get; set; }
        public Curve Ease { get; set; }
    }
}
