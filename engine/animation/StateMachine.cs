using System.Text.Json;

namespace Zyrel.Engine;

/// <summary>What an animator can do, from content/art/animators/KEY.json: parameters, clips, and states with ways from one to the next.</summary>
public sealed class StateMachine(string key) : Asset(key)
{
    private readonly HashSet<string> reported = [];
    private Asset[] shown = [];

    /// <summary>The parameters with their first values; a trigger is one that a transition uses up.</summary>
    public IReadOnlyDictionary<string, (float Value, bool IsTrigger)> Parameters { get; private set; } = new Dictionary<string, (float, bool)>();
    public IReadOnlyDictionary<string, MachineState> States { get; private set; } = new Dictionary<string, MachineState>();

    /// <summary>The state that comes first in the file is the one to begin with.</summary>
    public MachineState? First { get; private set; }

    /// <summary>Ways that are open in every state.</summary>
    public Transition[] FromAny { get; private set; } = [];

    protected override string Folder => "art/animators";

    protected override void Load()
    {
        if (ContentFile.Open($"{Place}.json") is not { } file) return;
        var reader = new Reader(file);
        var clips = new Dictionary<string, MemberClip>();
        foreach (var node in Entries(file.Root, "clips")) clips[node.Name] = MemberClip.Read(node, file, reader);
        Parameters = Entries(file.Root, "parameters").ToDictionary(node => node.Name, node => ReadParameter(node, file));

        var states = new OrderedDictionary<string, MachineState>();
        foreach (var node in Entries(file.Root, "states"))
        {
            var state = states[node.Name] = new(node.Name);
            reader.Fill(state, node);
            state.Moves = clips.GetValueOrDefault(state.Clip ?? node.Name);
            if (state.Moves is null && state.Clip is not null) file.Report(node, $"there is no clip \"{state.Clip}\"");
        }
        if (file.Root["fromAny"] is { } ways && reader.TryRead<Transition[]>(ways, out var open)) FromAny = open;
        (States, First) = (states, states.Values.FirstOrDefault());
        foreach (var node in Entries(file.Root, "states")) Check(states[node.Name].To, file, node);
        if (FromAny.Length > 0) Check(FromAny, file, file.Root["fromAny"]!);

        shown = [.. reader.Assets];
        foreach (var asset in shown) asset.Take();
    }

    protected override void Unload()
    {
        foreach (var asset in shown) asset.Release();
    }

    /// <summary>Says once what somebody asks for in vain.</summary>
    internal void ReportMissing(string kind, string name)
    {
        if (reported.Add($"{kind} {name}")) Log.Error($"Animator {Key} has no {kind} \"{name}\"");
    }

    private void Check(Transition[] ways, ContentFile file, Node place)
    {
        foreach (var way in ways)
        {
            if (!States.ContainsKey(way.State)) file.Report(place, $"there is no state \"{way.State}\" to go to");
            foreach (var name in way.When.Names)
                if (!Parameters.ContainsKey(name)) file.Report(place, $"there is no parameter \"{name}\"");
        }
    }

    /// <summary>A number, true, false or "trigger".</summary>
    private static (float, bool) ReadParameter(Node node, ContentFile file)
    {
        if (node.Kind == JsonValueKind.Number && float.TryParse(node.Text, System.Globalization.CultureInfo.InvariantCulture, out var number)) return (number, false);
        if (node.Kind is JsonValueKind.True or JsonValueKind.False) return (node.Kind == JsonValueKind.True ? 1 : 0, false);
        if (node.Text != "trigger") file.Report(node, "expected a number, true, false or \"trigger\"");
        return (0, true);
    }

    private static List<Node> Entries(Node root, string name) => root[name]?.Items ?? [];
}
