namespace Zyrel.Tests;

public class CheckpointTests
{
    /// <summary>-1 is the beginning, where somebody has something to say first.</summary>
    [Theory]
    [InlineData(-1, "")]
    [InlineData(1, "hook")]
    [InlineData(2, "back_door")]
    public void AStageBeginsWhereThePlayerWants(int checkpoint, string place)
    {
        using var player = new TestPlayer();
        Scenes.Source = new SceneFiles();
        var stage = new StageIDPair(1, 1);
        ZyrelDataManager.Instance.LoadZyrelStage(stage.StageInfo, isRestart: false, checkpoint);
        player.Game.RunSeconds(1);
        var korrin = Player.Current!.Transform.Position;
        var names = SceneObjectDictionary.Instance!;
        Assert.Equal(place, string.Concat(new[] { "hook", "back_door" }.Where(key => Vector3.Distance(names.GetSceneObject(key)!.Transform.Position, korrin) < 0.1f)));
        Assert.Empty(player.Game.Errors);
    }
}
