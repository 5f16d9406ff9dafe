namespace Zyrel.Tests;

public sealed class PortalTests : IDisposable
{
    private readonly TestScreen screen = new();
    private readonly ZyrelPortal before = ZyrelPortal.Instance;
    private readonly Portal portal = new();
    private readonly InitSceneController title;
    private int entered;

    public PortalTests()
    {
        ZyrelPortal.Instance = new(portal);
        Scenes.Changing += Count;
        title = screen.Box("Title", 0, 0).Add<InitSceneController>(title => title.startButton = screen.Button("Start"));
    }

    public void Dispose()
    {
        Scenes.Changing -= Count;
        ZyrelPortal.Instance = before;
        screen.Dispose();
    }

    [Fact]
    public void WhoeverIsKnownEntersWithoutAPress()
    {
        portal.Token = "known";
        screen.Game.Run();
        Assert.False(title.startButton.IsInteractable);
        screen.Game.RunSeconds(0.2);
        Assert.Equal((1, 0), (entered, portal.Asked));
    }

    [Fact]
    public void WhoeverTurnsBackMayPressAgain()
    {
        screen.Game.RunSeconds(0.2);
        title.startButton.Click();
        screen.Game.Run();
        Assert.False(title.startButton.IsInteractable);

        portal.Answer.SetException(new PortalException(PortalException.Cancelled, "not yet"));
        screen.Game.Run(2);
        Assert.Contains(screen.Game.Lines, static line => line.Text.Contains("PortalException: 80002 message: not yet"));
        Assert.Contains(screen.Game.Lines, static line => line.Text.Contains("portal login cancelled"));
        Assert.Equal(0, entered);

        portal.Answer = new();
        title.startButton.Click();
        portal.Answer.SetResult("new");
        screen.Game.Run(2);
        Assert.Equal((1, 2), (entered, portal.Asked));
    }

    [Fact]
    public void AnAnswerAfterTheTitleHasGoneOpensNothing()
    {
        screen.Game.RunSeconds(0.2);
        title.startButton.Click();
        title.Object.Destroy();
        screen.Game.Run();
        portal.Answer.SetResult("late");
        screen.Game.Run(3);
        Assert.Equal(0, entered);
    }

    [Fact]
    public void APortalThatFailsKnowsNobody()
    {
        portal.Token = null;
        portal.IsBroken = true;
        screen.Game.RunSeconds(0.2);
        Assert.Contains(screen.Game.Lines, static line => line.Text.Contains("not logged in"));
        Assert.True(title.startButton.IsInteractable);
    }

    /// <summary>Players from before there were accounts have made their settings, and go straight to the desk.</summary>
    [Fact]
    public void WhoeverHasBeenHereBeforeBeginsAtTheDesk()
    {
        var scenes = ZData.Config.nonStageSceneConfig;
        var settings = new ZyrelCommonSave();
        Assert.Equal("start", scenes.SceneToBeginWith(new(), settings));
        Assert.Equal("gallery", scenes.SceneToBeginWith(new() { Scene = "gallery" }, settings));
        settings.hasInitSetOnStartup = true;
        settings.Mend();
        Assert.Equal("main", scenes.SceneToBeginWith(new(), settings));
    }

    private void Count(string scene) => entered++;

    private sealed class Portal : IPortalLogin
    {
        public string? Token { get; set; }
        public bool IsBroken { get; set; }
        public int Asked { get; private set; }
        public TaskCompletionSource<string> Answer { get; set; } = new();

        public void Init(string clientId) { }
        public Task<string?> GetAccessToken() => IsBroken ? throw new IOException() : Task.FromResult(Token);

        public Task<string> Login()
        {
            Asked++;
            return Answer.Task;
        }

        public void Logout() => Token = null;
    }
}
