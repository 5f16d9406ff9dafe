namespace Zyrel.Tests;

public class HotspotAreaTests
{
    /// <summary>A drawing as large as the screen; its layer passes at half the speed of the stage, so all on it is twice as far and twice as large.</summary>
    private const string Room = """
        <svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 1920 1080" width="1920" height="1080">
          <g id="wall" data-box="0 0 1920 1080" data-parallax="0.5">
            <defs><path id="clock" d="M960 300 H1200 V540 H960 Z"/></defs><use href="#clock" fill="#A97F42"/>
          </g>
        </svg>
        """;

    [Theory]
    [InlineData("{ \"name\": \"clock\", \"place\": [1, 0, 0], \"Hotspot\": { \"painted\": \"room#clock\" } }")]
    [InlineData("{ \"name\": \"clock\", \"place\": [1, 0, 0], \"Hotspot\": {}, \"children\": [{ \"name\": \"hands\", \"Sheet\": { \"sprite\": \"hands\", \"spot\": [1080, 420], \"parallax\": 0.5 } }] }")]
    public void AThingIsClickedWhereItIsSeen(string thing)
    {
        using var papers = new Papers().Write("art/room.svg", Room).Write("scenes/hall.json", $"[{thing}]")
            .Write("art/hands.svg", "<svg xmlns=\"http://www.w3.org/2000/svg\" viewBox=\"0 0 240 240\" width=\"240\" height=\"240\"/>");
        using var game = new TestGame();
        Scenes.Source = new SceneFiles();
        game.OpenScene("hall");
        game.Run(2);
        var clock = game.Scene.Find("clock")!.Get<BoxCollider>()!;
        Assert.Equal(new Vector3(0, 2.625f, 6.25f), clock.Center, (one, other) => Vector3.Distance(one, other) < 0.05f);
        Assert.Equal(new Vector3(2, 2, 0.1f), clock.Size, (one, other) => Vector3.Distance(one, other) < 0.05f);
        Assert.Empty(game.Errors);
    }
}
