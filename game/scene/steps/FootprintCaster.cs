namespace Zyrel;

/// <summary>Lets the steps of a figure be heard, and leave prints, as the ground below it says.</summary>
public sealed class FootprintCaster : Component
{
    private const int MostHits = 2;

    /// <summary>A hit this far down is no better than any other.</summary>
    private const float Near = 1;

    private readonly RayHit[] footstepHits = new RayHit[MostHits];
    private readonly RayHit[] terrainHits = new RayHit[MostHits];
    private int layers = Space.AllLayers;
    private int terrainLayers;
    private float reach;
    private bool isNextStepLeft;
    private FootstepConfig? footstepConfig;
    private ZyrelSoundActor? soundActor;
    private Puppet? puppet;

    /// <summary>Where the feet are; what is below them is the ground.</summary>
    public Transform? feetTransform;

    /// <summary>For somebody who leaves other prints than everybody else.</summary>
    public FootstepConfig? overrideConfig;

    [Callable]
    public void Footstep() => Cast(FootstepSoundType.Default);

    [Callable]
    public void Jump() => Cast(FootstepSoundType.Jump);

    [Callable]
    public void Land() => Cast(FootstepSoundType.Land);

    protected override void OnEnable()
    {
        puppet = Object.GetBelow<Figure>()?.Puppet;
        puppet?.Passed += Follow;
    }

    protected override void OnDisable() => puppet?.Passed -= Follow;

    protected override void OnStart()
    {
        soundActor = Get<ZyrelSoundActor>();
        if (feetTransform is null)
        {
            Log.Warning("FootprintCaster: Null feetTransform. Use self transform instead.", this);
            feetTransform = Transform;
        }
        footstepConfig = overrideConfig ?? ZData.Config.footstepConfig;
        layers = Layers.Mask(footstepConfig.defaultLayerMask);
        terrainLayers = Layers.Mask(footstepConfig.customLayerMask);
        reach = footstepConfig.raycastMaxDistance;
    }

    /// <summary>The clips of a figure tell when a foot comes down.</summary>
    private void Follow(string what)
    {
        if (what == "step") Footstep();
        else if (what == "jump") Jump();
        else if (what == "land") Land();
    }

    private void Cast(FootstepSoundType type)
    {
        if (footstepConfig is null || feetTransform is not { Object.IsGone: false } feet) return;
        var down = new Ray(feet.Position, -feet.Up);
        var ground = Nearest(footstepHits, Space.Hits(down, reach, footstepHits, layers));
        var terrain = terrainLayers == 0 ? null : Nearest(terrainHits, Space.Hits(down, reach, terrainHits, terrainLayers));
        var tag = (terrain ?? ground)?.Collider.Get<FootstepTerrainTag>();
        footstepConfig.TriggerFootstepSound(type, feet, tag?.terrainTag ?? "", soundActor);

        if (ground is not { } place) return;
        var print = FootprintPooler.Instance.Spawn(place.Point, Quaternion.CreateFromRotationMatrix(feet.World), tag?.footprintTag ?? "", overrideConfig);
        if (print is null) return;
        print.ApplyLROffset(isNextStepLeft);
        isNextStepLeft = !isNextStepLeft;
    }

    private static RayHit? Nearest(RayHit[] hits, int count)
    {
        if (count == 0) return null;
        var (nearest, least) = (hits[0], Near);
        for (var i = 0; i < count; i++)
            if (hits[i].Distance < least) (nearest, least) = (hits[i], hits[i].Distance);
        return nearest;
    }
}
