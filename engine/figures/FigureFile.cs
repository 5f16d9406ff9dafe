using System.Text.Json;

namespace Zyrel.Engine;

/// <summary>Reads content/art/figures/KEY.json. A file may be like another one: what it does not say itself is said there.</summary>
internal sealed class FigureFile
{
    private const int LongestLine = 8;

    private readonly OrderedDictionary<string, (ContentFile File, Node Data)> clips = [];
    private readonly OrderedDictionary<string, Leg> legs = [];
    private readonly IReadOnlyDictionary<string, FigurePart> parts;
    private readonly string key;

    public FigureFile(string key, IReadOnlyDictionary<string, FigurePart> parts)
    {
        this.parts = parts;
        this.key = key;
        Read(key, 1);
        foreach (var (name, clip) in clips) Clips[name] = new ClipReader(this, clip.File).Read(clip.Data);
        foreach (var slot in Slots.Values) CheckPart(slot.Part, slot.File, slot.Place);
    }

    public OrderedDictionary<string, BonePlan> Bones { get; } = [];
    public OrderedDictionary<string, SlotPlan> Slots { get; } = [];
    public IEnumerable<Leg> Legs => legs.Values;
    public Dictionary<string, FigureClip> Clips { get; } = [];
    public Dictionary<string, Skin> Skins { get; } = [];

    public bool IsFoot(int bone) => legs.ContainsKey(Bones.GetAt(bone).Key);

    /// <summary>Reports a part that the drawing does not have.</summary>
    public void CheckPart(string? part, ContentFile file, Node place)
    {
        if (part is not null && !parts.ContainsKey(part)) file.Report(place, $"art/figures/{key}.svg has no part \"{part}\"");
    }

    private void Read(string key, int depth)
    {
        if (ContentFile.Open($"art/figures/{key}.json") is not { } file) return;
        var (root, reader) = (file.Root, new Reader(file));
        if (root["like"] is { } model)
        {
            if (depth < LongestLine) Read(model.Text, depth + 1);
            else file.Report(model, "these figures are like one another in a circle");
        }
        foreach (var node in Entries(root, "bones")) ReadBone(file, reader, node);
        foreach (var node in Entries(root, "legs")) ReadLeg(file, reader, node);
        foreach (var node in Entries(root, "slots")) ReadSlot(file, reader, node);
        foreach (var node in Entries(root, "skins")) ReadSkin(file, node);
        foreach (var node in Entries(root, "clips")) clips[node.Name] = (file, node);
    }

    private void ReadBone(ContentFile file, Reader reader, Node node)
    {
        if (!Bones.TryGetValue(node.Name, out var bone)) Bones[node.Name] = bone = new() { Name = node.Name };
        reader.Fill(bone, node);
        bone.Parent = Bones.IndexOf(bone.On);
        if (bone.On == "" || bone.Parent >= 0 && bone.Parent < Bones.IndexOf(node.Name)) return;
        file.Report(node, $"a bone hangs on one that comes before it, not on \"{bone.On}\"");
        bone.Parent = -1;
    }

    private void ReadLeg(ContentFile file, Reader reader, Node node)
    {
        var plan = new LegPlan();
        reader.Fill(plan, node);
        var leg = new Leg(Bones.IndexOf(plan.Upper), Bones.IndexOf(plan.Lower), Bones.IndexOf(node.Name), plan.Length);
        if (leg.Foot >= 0 && leg.Foot < leg.Upper && leg.Upper < leg.Lower) legs[node.Name] = leg;
        else file.Report(node, "expected the name of a foot, its upper and its lower bone, which come in this order");
    }

    private void ReadSlot(ContentFile file, Reader reader, Node node)
    {
        if (!Slots.TryGetValue(node.Name, out var slot))
            Slots[node.Name] = slot = new() { Name = node.Name, On = node.Name, Part = node.Name };
        reader.Fill(slot, node);
        (slot.File, slot.Place, slot.Bone) = (file, node, Bones.IndexOf(slot.On));
        if (slot.Bone >= 0) return;
        file.Report(node, $"there is no bone \"{slot.On}\"");
        Slots.Remove(node.Name);
    }

    private void ReadSkin(ContentFile file, Node node)
    {
        var skin = Skins[node.Name] = new(node.Name);
        foreach (var swap in node.Items)
        {
            var instead = swap.Kind == JsonValueKind.String ? swap.Text : null;
            skin.Set(swap.Name, instead);
            CheckPart(instead, file, swap);
        }
    }

    private static List<Node> Entries(Node root, string name) => root[name]?.Items ?? [];

    private sealed class LegPlan
    {
        public string Upper { get; set; } = "";
        public string Lower { get; set; } = "";
        public float Length { get; set; }
    }
}
