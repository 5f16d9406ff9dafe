namespace Zyrel.Tests;

public sealed class PlaytimeTests : IDisposable
{
    private readonly TestPlayer player = new();

    public void Dispose() => player.Dispose();

    [Fact]
    public void NothingIsCountedUnlessSomebodySwitchesItOn()
    {
        var counter = ZyrelSdkScheduler.Instance;
        Assert.Same(counter, ZyrelSdkScheduler.Instance);
        counter.SetPostPlaytimeSchedule(enabled: true, resetPlaytime: true);
        player.Game.RunSeconds(25);
        Assert.Equal(0, counter.playtime);

        counter.DisablePostPlaytime = false;
        player.Game.RunSeconds(20);
        Assert.Equal(20, counter.playtime);
        counter.OnApplicationPause(true);
        player.Game.RunSeconds(20);
        counter.SetPostPlaytimeSchedule(enabled: false, resetPlaytime: false);
        counter.OnApplicationPause(false);
        player.Game.RunSeconds(20);
        Assert.Equal(20, counter.playtime);
        counter.Object.Destroy();
    }

    [Fact]
    public void TheWayBackToTheTitleEndsTheHour()
    {
        ZData.Runtime.SetStageSessionIDP(new(1, 1), ZyrelRuntimeData.CheckpointIDNull);
        ZyrelSdkPlaytime.ReturnToLoginScene();
        player.Game.Run(2);
        Assert.Equal("start", Scenes.Active.Name);
        Assert.True(ZData.Runtime.CurrentStage.IsNull);
    }
}
