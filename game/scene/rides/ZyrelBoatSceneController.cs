namespace Zyrel;

/// <summary>A boat ride: the boats stay where they are, and the world goes by.</summary>
/// <remarks>What is to happen on the way is called by the scene's lists: <c>"call #Ride.StartSpawningRocks"</c>.</remarks>
public sealed partial class ZyrelBoatSceneController : Component
{
    public List<MoveGroup> moveGroups = [];

    /// <summary>First Korrin's boat, then Plimm's.</summary>
    public List<NpcTrailGroup> npcTrails = [];
    public List<SpawnGroup> rocks = [];
    public List<SpawnGroup> lighthouses = [];

    /// <summary>Where the scenery goes, in units a second before both multipliers.</summary>
    public Vector3 moveVector;
    public float speedMultiplier = 0.1f;

    /// <summary>First the rock that Korrin meets, then Plimm's.</summary>
    public List<SpawnGroup?> triggerRocks = [];
    public Animator? aniKorrinBoat;
    public Animator? aniPlimmBoat;
    public string aniTriggerCrash = "";

    /// <summary>The list that runs when a boat has hit its rock.</summary>
    public string cutsceneOnCrash = "";

    /// <summary>Its x is how fast a boat that has had a crash falls behind.</summary>
    public Vector3 crashBoatDeceleratedSpeed;
    public float crashedYOffsetFreqMultiplier = 1;
    public Vector3 boatScreenLeftBorderLocalPosition = new(-7, 0, 0);
    public float rockCollisionDistance = 5;

    [Callable]
    public void StartSpawningRocks() => rocks.ForEach(group => group.StartSpawning(this));

    [Callable]
    public void StopSpawningRocks() => rocks.ForEach(group => group.StopSpawning(this));

    /// <summary>The first one is in view at once.</summary>
    [Callable]
    public void StartSpawningLighthouses()
    {
        StartSpawningLighthousesOutOfScreen();
        foreach (var group in lighthouses) group.ApplyPositionOffset(new(-15, 0, 0));
    }

    [Callable]
    public void StartSpawningLighthousesOutOfScreen() => lighthouses.ForEach(group => group.StartSpawning(this));

    [Callable]
    public void StopSpawningLighthouses() => lighthouses.ForEach(group => group.StopSpawning(this));

    [Callable]
    public void SetLighthouseBright() => lighthouses.ForEach(static group => group.SetLighthouseLight(true));

    [Callable]
    public void SetLighthouseDark() => lighthouses.ForEach(static group => group.SetLighthouseLight(false));

    protected override void OnStart()
    {
        foreach (var group in moveGroups) group.InitInstances(moveVector);
        foreach (var boat in npcTrails)
        {
            if (boat.refMoveGroupIndex >= 0) boat.SetRefMoveGroup(moveGroups.ElementAtOrDefault(boat.refMoveGroupIndex));
            boat.Init();
        }
        foreach (var group in rocks.Concat(triggerRocks).Concat(lighthouses)) group?.Init();
    }

    protected override void OnUpdate()
    {
        var way = moveVector * speedMultiplier * Clock.Delta;
        foreach (var group in moveGroups) group.UpdateMove(way);
        foreach (var boat in npcTrails) boat.UpdateMove();
    }
}
