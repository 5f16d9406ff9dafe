namespace Zyrel;

/// <summary>Keeps the footprints of a scene: they fade, and are then used again.</summary>
public sealed partial class FootprintPooler : Component
{
    private const string InstanceName = "Footprints";

    private static FootprintPooler? instance;

    private readonly List<Footprint> pool = [];
    private FootstepConfig config;

    /// <summary>The one of the open scene, made when the first foot comes down.</summary>
    public static FootprintPooler Instance =>
        instance.Alive() ?? (instance = Scenes.Active.Make(InstanceName).Add<FootprintPooler>(static made => made.config = ZData.Config.footstepConfig));

    /// <summary>Puts a print on the ground; null where no prints are known.</summary>
    public Footprint? Spawn(Vector3 worldPosition, Quaternion rotation, string footprintTag, FootstepConfig? overrideConfig = null)
    {
        if ((overrideConfig ?? config).GetFootprintInfo(footprintTag) is not { footprintTemplate: { } template } info) return null;
        var print = FindFaded(info.footprintTag);
        if (print is null) pool.Add(print = new(template.Make(Object), info));
        print.SetActive(true);
        print.Transform.Position = worldPosition;
        print.Transform.LocalAngles = Angles.Of(rotation);
        return print;
    }

    protected override void OnUpdate()
    {
        foreach (var print in pool)
            if (print.IsActive) print.Fade(Clock.Delta);
    }

    private Footprint? FindFaded(string name)
    {
        foreach (var print in pool)
            if (!print.IsActive && print.Name == name) return print;
        return null;
    }
}
