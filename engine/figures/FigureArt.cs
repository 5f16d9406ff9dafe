namespace Zyrel.Engine;

/// <summary>All there is to a figure by its key, such as "korrin": a file of bones, sheets and clips, and a drawing of the sheets.</summary>
public sealed class FigureArt(string key) : Asset(key)
{
    /// <summary>How high somebody stands, in units of the drawing; in the world that is 2.</summary>
    public const float StandingHeight = 600;
    public const float UnitsPerMetre = StandingHeight / 2;

    private readonly HashSet<string> missing = [];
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

    /// <summary>Says once that somebody asks for a clip in vain.</summary>
    internal void ReportMissing(string clip)
    {
        if (missing.Add(clip)) Log.Error($"Figure {Key} has no clip \"{clip}\"");
    }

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
