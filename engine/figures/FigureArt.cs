namespace Zyrel.Engine;

/// <summary>All there is to a figure by its key, such as "korrin": a file of bones, sheets and clips, and a drawing of the sheets.</summary>
public sealed class FigureArt(string key) : Asset(key)
{
    /// <summary>Units of a drawing in one unit of the world: 600 of them stand 2 high.</summary>
    public const float UnitsPerWorld = 300;

    private Dictionary<string, FigurePart> parts = [];
    private Sprite? drawing;

    public IReadOnlyList<BonePlan> Bones { get; private set; } = [];
    public IReadOnlyList<SlotPlan> Slots { get; private set; } = [];
    public IReadOnlyList<Leg> Legs { get; private set; } = [];
    public IReadOnlyDictionary<string, FigureClip> Clips { get; private set; } = new Dictionary<string, FigureClip>();
    public IReadOnlyDictionary<string, Skin> Skins { get; private set; } = new Dictionary<string, Skin>();

    /// <summary>The whole drawing, with all parts side by side.</summary>
    public Texture? Texture => drawing?.Texture;

    public FigurePart? FindPart(string name) => parts.GetValueOrDefault(name);

    protected override string Folder => "art/figures";

    protected override void Load()
    {
        parts = FigureSheet.Read($"{Place}.svg");
        var file = new FigureFile(Key, parts);
        (Bones, Slots, Legs) = ([.. file.Bones.Values], [.. file.Slots.Values], [.. file.Legs]);
        (Clips, Skins) = (file.Clips, file.Skins);
        drawing = Assets.Get<Sprite>($"figures/{Key}");
        drawing.Take();
        drawing.Finish();
    }

    protected override void Unload()
    {
        drawing?.Release();
        drawing = null;
    }
}
