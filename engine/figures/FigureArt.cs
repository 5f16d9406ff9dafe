namespace Zyrel.Engine;

/// <summary>All there is to a figure by its key, such as "korrin": a file of bones, sheets and clips, and a drawing of the sheets.</summary>
public sealed class FigureArt(string key) : Asset(key)
{
    /// <summary>Units of a drawing in one unit of the world: 600 of them stand 2 high.</summary>
    public const float UnitsPerWorld = 300;

    private Dictionary<string, FigurePart> parts = [];

    public IReadOnlyList<BonePlan> Bones { get; private set; } = [];
    public IReadOnlyList<SlotPlan> Slots { get; private set; } = [];
    public IReadOnlyList<Leg> Legs { get; private set; } = [];
    public IReadOnlyDictionary<string, FigureClip> Clips { get; private set; } = new Dictionary<string, FigureClip>();
    public IReadOnlyDictionary<string, Skin> Skins { get; private set; } = new Dictionary<string, Skin>();

    /// <summary>All sheets side by side.</summary>
    public Texture? Texture { get; private set; }

    public FigurePart? FindPart(string name) => parts.GetValueOrDefault(name);

    protected override string Folder => "art/figures";

    protected override void Load()
    {
        var file = new FigureFile(Key);
        (Bones, Slots, Legs, Clips, Skins) = (file.Bones, file.Slots, file.Legs, file.Clips, file.Skins);
        (Texture, parts) = FigureSheet.Load(Key);
        file.ReportMissing(parts.Keys);
    }

    protected override void Unload()
    {
        Texture?.Dispose();
        Texture = null;
    }
}
