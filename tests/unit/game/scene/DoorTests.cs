namespace Zyrel.Tests;

public sealed class DoorTests : IDisposable
{
    private readonly Talk talk = new();
    private readonly Character korrin;
    private readonly ZyrelDoor door;
    private readonly FollowCamera rail, closeup;

    /// <summary>A front room and a back room that nothing joins but a door.</summary>
    public DoorTests()
    {
        foreach (var left in (float[])[-5, 15])
            talk.Game.Make("floor").Add<WalkableArea>(area => area.Outline = [new(left, -0.8f), new(left + 10, -0.8f), new(left + 10, 1.6f), new(left, 1.6f)]);
        (rail, closeup) = (talk.Game.Make("rail").Add<FollowCamera>(), talk.Game.Make("closeup").Add<FollowCamera>());
        talk.Game.Make("camera").Add<MainCamera>(camera => camera.Attached = rail);

        var thing = talk.Game.Make("door");
        door = thing.Add<ZyrelDoor>(door =>
        {
            (door.hotspotOpen, door.hotspotClose, door.hotspotPass) = (Put("open"), Put("close"), Put("pass"));
            (door.markerOutside, door.markerInside) = (Mark("outside", 3), Mark("inside", 17));
            (door.maskInside, door.maskOutside) = (talk.Game.Make("hides inside"), talk.Game.Make("hides outside"));
            (door.passCamera, door.passCameraTime, door.waitAfterPass, door.openTransitionTime) = (closeup, 0.5f, 0.5f, 2);
        });
        SceneObjectDictionary.Instance!.SetRuntimeKeyValue("door", thing);
        korrin = SceneObjectDictionary.Instance.GetSceneObject("korrin")!.Get<Character>()!;
        talk.Game.Run(2);
    }

    public void Dispose()
    {
        Assert.Empty(talk.Game.Errors);
        talk.Dispose();
    }

    private Hotspot Put(string name) => talk.Game.Make(name).Add<Hotspot>();

    private Marker Mark(string name, float x)
    {
        var place = talk.Game.Make(name);
        place.Transform.Position = new(x, 0, 0.5f);
        return place.Add<Marker>();
    }

    private bool[] Offers => [door.hotspotOpen!.IsOn, door.hotspotClose!.IsOn, door.hotspotPass!.IsOn];
    private ActionList Say(string marks) => talk.Play($">>_x\n[subject:korrin]{marks}", inBackground: true);

    [Fact]
    public void AnOpenDoorOffersToBeClosedOrPassed()
    {
        Assert.False(Say("[dooropen:door]").IsRunning);
        Assert.Equal([false, true, true], Offers);
        door.SetState(ZyrelDoor.DoorState.Uninitialized);
        Assert.Equal([true, false, false], Offers);
        var waiting = Say("[dooropen:door:wait]");
        talk.Game.RunSeconds(1.8);
        Assert.True(waiting.IsRunning);
        talk.Game.RunSeconds(0.4);
        Assert.False(waiting.IsRunning);

        Say("[doormask:door:in]");
        Assert.Equal((true, false), (door.maskInside!.Active, door.maskOutside!.Active));
        Say("[doormask:door:none]");
        Assert.Equal((false, false), (door.maskInside!.Active, door.maskOutside!.Active));
    }

    [Fact]
    public void WhoPassesWalksUpToTheDoorAndComesOutBehindIt()
    {
        var passing = Say("[doorpass:door:waitcam]");
        talk.Game.RunSeconds(0.5);
        Assert.True(korrin.IsMovingAlongPath);
        Assert.True(FrameworkEventHandler.Instance!.hotspotHandler.IsPreHotspotInteract);
        talk.Game.RunSeconds(1.8);
        Assert.Same(closeup, MainCamera.Current!.Attached);
        talk.Game.RunSeconds(0.5);
        Assert.Equal(17, korrin.Transform.Position.X);
        Assert.True(passing.IsRunning);
        talk.Game.RunSeconds(1);
        Assert.False(passing.IsRunning);
        Assert.Same(rail, MainCamera.Current.Attached);

        // Back again, this time with nobody waiting; close to the door there is no need to walk.
        Assert.False(Say("[doorpass:door]").IsRunning);
        Assert.Equal(3, korrin.Transform.Position.X);
        Assert.Same(rail, MainCamera.Current.Attached);
    }

    [Fact]
    public void TwoWhoPassTogetherLeaveTheCameraWhereItWas()
    {
        SceneObjectDictionary.Instance!.GetSceneObject("plimm")!.Add<Character>();
        Say("[doorpass:door:waitcam]");
        talk.Game.RunSeconds(0.7);
        Say("[subject:plimm][doorpass:door:waitcam]");
        talk.Game.RunSeconds(8);
        Assert.Same(rail, MainCamera.Current!.Attached);
    }

    [Fact]
    public void ASkippedLineLeavesNobodyBeforeTheDoor()
    {
        var list = Say("[wait:5][doorpass:door:waitcam]");
        list.Skip();
        talk.Game.Run();
        Assert.Equal(17, korrin.Transform.Position.X);
        Assert.Same(rail, MainCamera.Current!.Attached);
    }

    [Fact]
    public void VolumesDecideTheSideBeforeTheWayDoes()
    {
        Assert.True(door.IsOutside(korrin.Transform));
        var room = talk.Game.Make("volume").Add<BoxCollider>(box => (box.Size, box.IsTrigger) = (new(3, 3, 3), true));
        door.sideChecker = talk.Game.Make("sides").Add<ZyrelDoorSideChecker>(sides => sides.insides = [room]);
        Assert.True(door.IsInside(korrin.Transform));
        korrin.Teleport(new(4, 0, 0));
        Assert.True(door.IsOutside(korrin.Transform));

        // Where both markers can be reached, the nearer one decides.
        talk.Game.Make("sill").Add<WalkableArea>(area => area.Outline = [new(4, -0.8f), new(16, -0.8f), new(16, 1.6f), new(4, 1.6f)]);
        korrin.Teleport(new(12, 0, 0));
        Assert.True(door.IsInside(korrin.Transform));
        Assert.Contains(talk.Game.Lines, line => line.Text == "ZyrelDoor SideCheck Conflict");
    }
}
