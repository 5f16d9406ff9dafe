using System.Text.Json;

namespace Zyrel.Engine;

/// <summary>Reads art/figures/KEY.json. A file may be like another one: what it does not name itself comes from there.</summary>
internal sealed class FigureFile
{
    private static readonly JsonDocumentOptions friendly = new()
    {
        CommentHandling = JsonCommentHandling.Skip,
        AllowTrailingCommas = true,
    };

    private readonly string key;
    private readonly Dictionary<string, (JsonElement Data, bool IsOwn)> clips = [];

    public FigureFile(string key)
    {
        this.key = key;
        Read(key, 0);
        foreach (var (name, clip) in clips) Clips[name] = new ClipReader(this, name, clip.IsOwn).Read(clip.Data);
    }

    public List<BonePlan> Bones { get; } = [];
    public List<SlotPlan> Slots { get; } = [];
    public List<Leg> Legs { get; } = [];
    public Dictionary<string, FigureClip> Clips { get; } = [];
    public Dictionary<string, Skin> Skins { get; } = [];

    public int FindBone(string? name) => Bones.FindIndex(bone => bone.Name == name);
    public int FindSlot(string? name) => Slots.FindIndex(slot => slot.Name == name);

    public void Report(string problem) => Log.Error($"art/figures/{key}.json: {problem}");

    /// <summary>Names the sheets that slots want and the drawing does not have.</summary>
    public void ReportMissing(ICollection<string> drawn)
    {
        foreach (var slot in Slots)
            if (slot.Part is { } part && !drawn.Contains(part)) Report($"slot \"{slot.Name}\" shows \"{part}\", which is not drawn");
    }

    private void Read(string file, int depth)
    {
        try
        {
            using var document = JsonDocument.Parse(File.ReadAllBytes(ContentFolder.PathOf($"art/figures/{file}.json")), friendly);
            var root = document.RootElement.Clone();
            if (Text(root, "like") is { } model)
            {
                if (depth < 8) Read(model, depth + 1);
                else Report($"\"{file}\" is like itself");
            }
            foreach (var bone in Members(root, "bones")) ReadBone(bone.Name, bone.Value);
            foreach (var leg in Members(root, "legs")) ReadLeg(leg.Name, leg.Value);
            foreach (var slot in Members(root, "slots")) ReadSlot(slot.Name, slot.Value);
            foreach (var skin in Members(root, "skins")) ReadSkin(skin.Name, skin.Value);
            foreach (var clip in Members(root, "clips")) clips[clip.Name] = (clip.Value, depth == 0);
        }
        catch (Exception error) when (error is IOException or JsonException or InvalidOperationException)
        {
            Report($"{file}.json cannot be read: {error.Message}");
        }
    }

    private void ReadBone(string name, JsonElement data)
    {
        var parent = Text(data, "on");
        var bone = new BonePlan(name, FindBone(parent), Pair(data, "at", Vector2.Zero), Number(data, "angle", 0),
            Pair(data, "scale", Vector2.One), data.TryGetProperty("hangs", out var hangs) && hangs.GetBoolean());
        if (parent is not null && bone.Parent < 0) Report($"bone \"{name}\" hangs on \"{parent}\", which does not come before it");
        if (FindBone(name) is var known and >= 0) Bones[known] = bone;
        else Bones.Add(bone);
    }

    /// <summary>"near foot": "near thigh", "near shin" with the length of the lower bone.</summary>
    private void ReadLeg(string name, JsonElement data)
    {
        var leg = new Leg(FindBone(Text(data, "upper")), FindBone(Text(data, "lower")), FindBone(name), Number(data, "length", 0));
        if (leg.Foot < 0 || leg.Foot > leg.Upper || leg.Upper > leg.Lower)
        {
            Report($"leg \"{name}\" needs the bones of its foot, upper and lower part, in this order");
            return;
        }
        Legs.RemoveAll(known => known.Foot == leg.Foot);
        Legs.Add(leg);
    }

    private void ReadSlot(string name, JsonElement data)
    {
        var bone = FindBone(Text(data, "on") ?? name);
        if (bone < 0) Report($"slot \"{name}\" is on no bone");
        var slot = new SlotPlan(name, Math.Max(bone, 0), data.TryGetProperty("part", out var part) ? part.GetString() : name, Tint(data));
        if (FindSlot(name) is var known and >= 0) Slots[known] = slot;
        else Slots.Add(slot);
    }

    private void ReadSkin(string name, JsonElement data)
    {
        var skin = new Skin(name);
        foreach (var swap in data.EnumerateObject()) skin.Set(swap.Name, swap.Value.GetString());
        Skins[name] = skin;
    }

    internal static Color Tint(JsonElement data) => Color.Parse(Text(data, "color") ?? "") ?? Color.White;

    internal static string? Text(JsonElement data, string name) =>
        data.TryGetProperty(name, out var value) ? value.GetString() : null;

    internal static float Number(JsonElement data, string name, float other) =>
        data.TryGetProperty(name, out var value) ? value.GetSingle() : other;

    internal static Vector2 Pair(JsonElement data, string name, Vector2 other) =>
        data.TryGetProperty(name, out var value) ? Pair(value) : other;

    internal static Vector2 Pair(JsonElement value) => new(value[0].GetSingle(), value[1].GetSingle());

    private static IEnumerable<JsonProperty> Members(JsonElement data, string name) =>
        data.TryGetProperty(name, out var value) ? value.EnumerateObject() : [];
}
