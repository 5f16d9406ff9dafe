namespace Zyrel.Tests;

public class HotspotSensorTests
{
    [Fact]
    public void NearAndFarLeaveRoomBetweenThem()
    {
        using var game = new TestGame();
        var probe = game.Make("korrin").Transform;
        var hook = game.Make("hook").Add<Hotspot>();
        var sensor = new HotspotSensor(hook);
        sensor.SetDistanceThreshold(6, 5, 3, 2);
        foreach (var (distance, state) in ((float, HotspotSensorState)[])[
            (7, HotspotSensorState.Hidden), (5, HotspotSensorState.Hidden), (4.9f, HotspotSensorState.Visible), (2, HotspotSensorState.Visible),
            (1.5f, HotspotSensorState.Active), (3, HotspotSensorState.Active), (3.1f, HotspotSensorState.Visible),
            (6, HotspotSensorState.Visible), (6.1f, HotspotSensorState.Hidden), (1, HotspotSensorState.Visible), (1, HotspotSensorState.Active)])
        {
            probe.Position = new(distance, 0, 0);
            sensor.UpdateSensor(probe, HotspotSensor.StateOverrideMode.None);
            Assert.True(sensor.State == state, $"at {distance}: {sensor.State}");
        }
        sensor.UpdateSensor(probe, HotspotSensor.StateOverrideMode.ForceVisible);
        Assert.True(sensor.IsVisible);
        hook.Boundary = game.Make("bay").Add<BoxCollider>(bay => bay.Center = new(50, 0, 0));
        sensor.UpdateSensor(probe, HotspotSensor.StateOverrideMode.ForceVisible);
        Assert.True(sensor.IsHidden);
        hook.Object.Active = false;
        sensor.UpdateSensor(probe, HotspotSensor.StateOverrideMode.ForceVisible);
        Assert.True(sensor.IsRemoved);
    }

    [Fact]
    public void MarkersComeAndGoWithWhatTheyMark()
    {
        using var stage = new TestStage();
        var hook = stage.Put("hook", 1);
        stage.Hit(Key.Up);
        stage.Game.RunSeconds(1);
        Assert.True(TestStage.Says("hook"));
        stage.Korrin.Transform.Position = new(-7, 0, 0);
        stage.Game.RunSeconds(1);
        Assert.False(TestStage.Says("hook"));
        stage.Korrin.Transform.Position = default;
        stage.Game.RunSeconds(1);
        Assert.NotNull(Scenes.Find<HotspotSensorUI>());
        hook.Object.Destroy();
        stage.Game.Run(2);
        Assert.Null(Scenes.Find<HotspotSensorUI>());
    }

    [Fact]
    public void NoMarkerLiesOnAFace()
    {
        using var stage = new TestStage();
        var mug = stage.Put("mug", 0.1f);
        mug.Transform.Position -= new Vector3(0, 0.7f, 0);
        stage.Hit(Key.Up);
        stage.Game.RunSeconds(1);
        var marker = Scenes.Find<HotspotSensorUI>()!;
        var nose = CameraCache.main!.View.ToScreen(stage.Korrin.Transform.Position + new Vector3(0, 1.6f, 0));
        Assert.True(marker.nearIndicator.Object.ActiveInTree);
        Assert.False(marker.nearIndicator.Rect.Covers(new(nose.X, nose.Y)));
        Assert.False(marker.distantIndicator.Object.ActiveInTree, "what the body hides has no diamond");
    }

    [Fact]
    public void WhatGoesOnAboveThePictureIsMarkedWithinIt()
    {
        using var stage = new TestStage();
        stage.Put("tube", 1).Transform.Position += new Vector3(0, 3, 0);
        stage.Hit(Key.Up);
        stage.Game.RunSeconds(1);
        var slip = Scenes.Find<HotspotSensorUI>()!.nameSlip;
        Assert.True(slip.Object.ActiveInTree);
        Assert.True(slip.ScreenArea.Max.Y < Screen.Height);
    }

    [Fact]
    public void WhatIsWiderThanThePictureSaysItsNameWithinIt()
    {
        using var stage = new TestStage();
        var table = stage.Put("table", 1);
        table.Object.Add<AttachPoint>(end => (end.Type, end.LocalOffset) = (AttachPoint.AttachPointType.Hotspot, new(20, 0, 0)));
        stage.Point(table);
        stage.Game.RunSeconds(1);
        var slip = Scenes.Find<HotspotSensorUI>()!.nameSlip;
        Assert.True(slip.Object.ActiveInTree);
        Assert.True(slip.ScreenArea.Max.X < Screen.Width);
    }

    [Fact]
    public void FingersSeeOnlyTheNearestFewAndReadWhatIsInReach()
    {
        using var stage = new TestStage();
        var hotspots = Enumerable.Range(0, 8).Select(i => stage.Put($"thing {i}", i * 0.4f)).ToArray();
        stage.Tap(hotspots[0]);
        stage.Game.RunSeconds(1);
        Assert.Equal([.. Enumerable.Repeat(true, 6), false, false], hotspots.Select(hotspot => !stage.System.GetHotspotSensor(hotspot).IsHidden));
        Assert.Equal(hotspots.Select(hotspot => stage.System.GetHotspotSensor(hotspot).IsActive), hotspots.Select(hotspot => TestStage.Says(hotspot.Label)));
        Area[] names = [.. Scenes.FindAll<HotspotSensorUI>().Where(marker => marker.nameSlip.Object.Active).Select(marker => marker.hotspotLabel!.Rect.ScreenArea)];
        Assert.True(names.Length > 1);
        foreach (var (one, other) in names.SelectMany((one, i) => names.Skip(i + 1).Select(other => (one, other))))
            Assert.True(one.Intersect(other).IsEmpty, "no name lies on another");
    }

    [Fact]
    public void NoNameHidesWhatAFingerCouldPress()
    {
        using var stage = new TestStage();
        var (hook, chart) = (stage.Put("hook", 0), stage.Put("chart", 0.7f));
        stage.Tap(hook);
        stage.Game.RunSeconds(1);
        HotspotSensorUI MarkerOf(Hotspot hotspot) => stage.System.GetHotspotSensor(hotspot).GetUI()!;
        Assert.True(MarkerOf(hook).hotspotLabel!.Rect.ScreenArea.Intersect(MarkerOf(chart).nearIndicator.Rect.ScreenArea).IsEmpty);
    }
}
