namespace Zyrel.Tests;

public class SceneStateTests
{
    [Fact]
    public void FastForwardNeedsAWishAndLeave()
    {
        using var game = new TestGame();
        ZyrelTimeCenter.SetFastForward(true);
        Assert.Equal(1, Clock.Scale);
        ZyrelTimeCenter.SetRuntimeFFAvailable(true, refreshIndicator: false);
        ZyrelTimeCenter.SetTimescale(0.5f);
        Assert.Equal(3, Clock.Scale);
        ZyrelTimeCenter.SetFastForward(false);
        Assert.Equal(0.5, Clock.Scale);
        ZyrelTimeCenter.SetRuntimeFFAvailable(false, refreshIndicator: false);
        ZyrelTimeCenter.ResetTimescale();
        Assert.Equal(1, Clock.Scale);
    }

    [Fact]
    public void SceneVariablesEndWithTheirScene()
    {
        using var game = new TestGame();
        Assert.False(ZyrelSceneVariable.GetSceneVarBool("lamp"));
        ZyrelSceneVariable.SetSceneVarBool("lamp", true);
        Assert.True(ZyrelSceneVariable.GetSceneVarBool("lamp"));
        game.OpenScene("next");
        Assert.False(ZyrelSceneVariable.GetSceneVarBool("lamp"));
    }

    [Fact]
    public void SubScenesOpenOnceAndCloseBeforeTheNextScene()
    {
        using var player = new TestPlayer();
        Assert.NotNull(ZyrelSubScenes.Load("loft", isAdditive: true));
        Assert.Null(ZyrelSubScenes.Load("loft", isAdditive: true));
        player.Game.Run();
        Assert.Null(ZyrelSubScenes.Load("loft", isAdditive: true));
        ZyrelSubScenes.Load("night", isAdditive: true);
        ZyrelSubScenes.Unload("night");
        player.Game.Run();
        Assert.Equal(["main", "loft"], Scenes.Open.Select(scene => scene.Name));
        ZyrelDataManager.Instance.LoadRestartScene();
        // No room is gone before the people in it.
        Assert.Equal(["main", "loft"], Scenes.Open.Select(scene => scene.Name));
        player.Game.Run();
        Assert.Equal(["restart"], Scenes.Open.Select(scene => scene.Name));
    }

    [Fact]
    public void NamesAndFlagsOfAnAddedSceneAreKnownWhileItIsOpen()
    {
        using var player = new TestPlayer();
        var names = SceneObjectDictionary.CreateInstanceObject();
        ZyrelSceneVariable.SetSceneVarBool("lamp", false);
        ZyrelSubScenes.Load("loft", isAdditive: true);
        player.Game.Run();
        var loft = Scenes.Open.Single(scene => scene.Name == "loft");
        var kite = loft.Make("kite");
        loft.Make("Names").Add<SceneObjectDictionary>(own => own.sceneObjectDict = [new() { key = "kite", value = kite }]);
        loft.Make("Flags").Add<ZyrelSceneVariable>(own => own.vars = [new() { variableName = "kite_flies", boolValue = true }]);

        Assert.Same(kite, names.GetSceneObject("kite"));
        Assert.Same(kite, names.GetSceneObject("kite", useStatic: true));
        Assert.True(ZyrelSceneVariable.GetSceneVarBool("kite_flies"));
        ZyrelSubScenes.Unload("loft");
        player.Game.Run();
        Assert.Null(names.GetSceneObject("kite"));
        Assert.False(ZyrelSceneVariable.GetSceneVarBool("kite_flies"));
    }
}
