namespace Zyrel.Tests;

public sealed class ConsoleTests : IDisposable
{
    private static readonly StageIDPair lantern = new(1, 1);

    private readonly TestScreen screen = new();
    private readonly ZyrelSceneVariable flags;
    private readonly SceneObject console;

    public ConsoleTests()
    {
        ZData.Runtime.SetStageSessionIDP(lantern, ZyrelRuntimeData.CheckpointIDNull);
        flags = screen.Game.Make("Flags").Add<ZyrelSceneVariable>(static flags => flags.vars = [new() { variableName = "sv_lamp_on", boolValue = true }]);
        console = Assets.Get<Template>("dev/console").Make();
        screen.Game.Run();
    }

    public void Dispose() => screen.Dispose();

    private HoverableToggle? Find(string name) =>
        console.GetAllBelow<HoverableToggle>().FirstOrDefault(toggle => toggle.Object.Name == name);

    [Fact]
    public void FlagsOfTheSceneAreSwitchedAsLongAsItIsThere()
    {
        Find("Scene")!.Click();
        var row = Find("sv_lamp_on")!;
        Assert.True(row.IsOn);
        row.Click();
        Assert.False(ZyrelSceneVariable.GetSceneVarBool("sv_lamp_on"));

        flags.Object.Destroy();
        row.Click();
        screen.Game.Run();
        Assert.Null(Find("sv_lamp_on"));
        Assert.Null(Scenes.Find<ZyrelSceneVariable>());
    }

    /// <summary>What is edited counts for the save, and for the visit only if it is that stage's.</summary>
    [Theory]
    [InlineData("1-1", true)]
    [InlineData("1-2", false)]
    public void EventsAreWrittenWhereTheyBelong(string name, bool isPlayed)
    {
        var stage = new StageIDPair(name);
        var page = console.GetBelow<ZyrelDevStageTab>()!;
        page.InitWithStage(stage);
        page.SelectTab(ZyrelDevStageTab.Tab.Event, force: false);
        page.events.SelectEvent(ReasonRefEventInfo.StoryEventRef(stage, 1, 0));
        page.events.activeToggle.Click();
        Assert.True(stage.StageSave!.IsStoryEventActive(1, 0));
        Assert.Equal(isPlayed, ZData.Runtime.stageSession.IsStoryEventActive(1, 0));
    }

    [Fact]
    public void AVisitGoesOnWhenItsStageIsReset()
    {
        console.GetAllBelow<Button>().First(static button => button.Object.Name == "Reset").Click();
        screen.Game.RunSeconds(ZyrelUI.LongestHaste + 1);
        Scenes.Find<ConfirmMaskLayer>()!.Confirm();
        Assert.Equal((StageLockState.UnlockedNew, lantern), (lantern.StageSave!.GetStageLockState(), ZData.Runtime.CurrentStage));
    }
}
