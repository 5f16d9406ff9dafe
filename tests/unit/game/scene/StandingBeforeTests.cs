namespace Zyrel.Tests;

/// <summary>Keys and pads use what one stands before. So each thing is lit from right before it, and from where one stops for it.</summary>
public sealed class StandingBeforeTests : IDisposable
{
    /// <summary>Nobody comes to a stop more exactly than this.</summary>
    private const float Sway = 0.15f;

    /// <summary>Whoever is farther than this from any floor can only be called.</summary>
    private const float TooFar = 1.5f;

    /// <summary>Half a body, and the dark post before it, in shares of the picture.</summary>
    private const float Edge = 0.08f;

    private readonly TestPlayer player = TestPlayer.InTheStory();

    public void Dispose() => player.Dispose();

    [Theory]
    [MemberData(nameof(TestPlayer.Hours), MemberType = typeof(TestPlayer))]
    [InlineData("stage-1-1", "crate 3.48 0.4")]
    [InlineData("stage-1-2", "hobnail -4.1 1.55")]
    [InlineData("stage-4-1", "korrin 0.79 2.25", "dunvey -1.04 2.25")]
    public void EachThingIsLitFromItsOwnPlace(string stage, params string[] movedMeanwhile)
    {
        Open(stage);
        foreach (var moved in movedMeanwhile)
            if (moved.Split(' ') is [var name, var x, var z]) Scenes.FindAnywhere(name)!.Transform.Position = new(float.Parse(x), 0, float.Parse(z));

        var mistaken = new List<string>();
        var things = FindThings();
        Assert.NotEmpty(things);
        foreach (var thing in things)
            foreach (var place in (Vector3[])[thing.Place, Floor.Under(thing.Transform.Position)])
            {
                var nearest = WalkMap.For(Player.Current!.Radius)!.Nearest(place);
                if (Vector3.Distance(nearest, place) > TooFar)
                {
                    if (thing.Object.Get<Figure>() is null) mistaken.Add($"{thing.Object.Name} is out of reach");
                    continue;
                }
                foreach (var sway in (float[])[-Sway, 0, Sway])
                    if (FindLit(nearest + new Vector3(sway, 0, 0)) is var lit && lit != thing)
                        mistaken.Add($"{lit?.Object.Name ?? "nothing"} in place of {thing.Object.Name} at {nearest.X + sway:0.00}, {nearest.Z:0.00}");
            }
        Assert.True(mistaken.Count == 0, string.Join('\n', mistaken));
    }

    /// <summary>Near the viewer less of a floor fits into the picture than at the wall.</summary>
    [Theory]
    [MemberData(nameof(TestPlayer.Hours), MemberType = typeof(TestPlayer))]
    public void WhoeverStandsInACornerCanBeSeen(string stage)
    {
        Open(stage);
        foreach (var floor in Scenes.FindAll<WalkableArea>())
        {
            var camera = (floor.Object.GetAbove<Room>()?.Object.GetBelow<FollowCamera>() ?? Scenes.Find<FollowCamera>())!;
            MainCamera.Current!.SwitchTo(camera);
            foreach (var corner in floor.Outline)
            {
                var place = WalkMap.For(Player.Current!.Radius)!.Nearest(floor.Transform.ToWorld(new(corner.X, 0, corner.Y)));
                Player.Current.Teleport(place);
                camera.Jump();
                player.Game.Run(2);
                var x = Camera.Main!.View.ToScreen(place).X / Screen.Width;
                Assert.True(x is > Edge and < 1 - Edge, $"{floor.Object.Path}: {place} is at {x:0.00} of the picture");
            }
        }
    }

    /// <summary>Everything that can be used at any time of the hour, in all of its rooms.</summary>
    private static List<Hotspot> FindThings()
    {
        var things = new List<Hotspot>();
        foreach (var scene in Scenes.Open)
            foreach (var root in scene.Roots) things.AddRange(root.GetAllBelow<Hotspot>(withInactive: true));
        things.RemoveAll(static thing => thing.Object == Player.Current!.Object);
        return things;
    }

    private void Open(string stage)
    {
        player.Game.OpenScene(stage);
        foreach (var room in ZData.Config.storylines.GetStageInfoBySceneName(stage, includeSubScene: false, bypassLog: false)!.subScenes)
            if (room.type == StageSubSceneType.Additive) ZyrelSubScenes.Load(room);
        player.Game.Run(5);
        foreach (var list in ActionList.Running.ToArray()) list.Kill();
        foreach (var thing in FindThings()) (thing.IsOn, thing.Object.Active) = (true, true);
        ZyrelUI.ZyrelInputMethod = ZyrelInputMethod.Controller;
        player.Game.RunSeconds(1);
    }

    private Hotspot? FindLit(Vector3 place)
    {
        Player.Current!.Teleport(place);
        player.Game.Run(2);
        return Hotspot.Active;
    }
}
