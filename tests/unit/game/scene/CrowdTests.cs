namespace Zyrel.Tests;

public sealed class CrowdTests : IDisposable
{
    private readonly TestGame game = new();

    public CrowdTests()
    {
        game.Make("Camera").Add<Camera>(static camera => camera.Transform.Position = HomeView.Eye);
    }

    public void Dispose()
    {
        Assert.Empty(game.Errors);
        game.Dispose();
    }

    private static Figure Stand(SceneObject thing, float x)
    {
        thing.Transform.LocalPosition = new(x, 0, 0);
        return thing.Add<Figure>(static figure => figure.Art = Assets.Get<FigureArt>("gull"));
    }

    [Fact]
    public void NeighboursShowDifferentTemplates()
    {
        var crowd = game.Make("crowd");
        crowd.Active = false;
        // Written in no order: the chain goes from one to the nearest of the others.
        foreach (var x in (ReadOnlySpan<float>)[0, 5, 2, 7, 1, 4, 3, 6]) Stand(new($"gull {x}", crowd), x);
        crowd.Add<SkeletonCloner>(static cloner => cloner.templateCount = 3);
        crowd.Active = true;

        SceneObject[] clones = [.. crowd.Find("[CLONES]gull")!.Children];
        Assert.Equal(["3", "4", "5", "6", "7"], clones.Select(static clone => clone.Name));
        Assert.Equal([3f, 4f, 5f, 6f, 7f], clones.Select(static clone => clone.Transform.Position.X));
        Assert.Equal(["gull 0", "gull 1", "gull 2", "gull 0", "gull 1"], clones.Select(static clone => clone.Get<Twin>()!.Original!.Object.Name));
        Assert.Equal(3, Scenes.FindAll<Figure>().Count());

        var third = crowd.Find("gull 2")!;
        Assert.Equal((2, 3), SkeletonCloner.GetTemplateInfo(third.Id, autoCreate: false) is { } info ? (info.templateIndex, info.templateCount) : default);
        crowd.Destroy();
        game.Run();
        Assert.Null(SkeletonCloner.GetTemplateInfo(third.Id, autoCreate: false));
    }

    [Theory]
    [InlineData(10, 5, 2)]
    [InlineData(3, 10, 1)]
    [InlineData(4, 0, 0)]
    public void ThoseOutOfViewMoveInTurns(int count, int framesPerCycle, int eachFrame)
    {
        for (var i = 0; i < count; i++) Stand(game.Make("gull"), 50 + i);
        Stand(game.Make("gull"), 0);
        var filter = game.Make("filter").Add<SkeletonAnimatorUpdateFilter>(filter => filter.framesPerCycle = framesPerCycle);
        game.Run();
        var moved = 0;
        for (var i = 0; i < Math.Max(1, framesPerCycle); i++)
        {
            game.Run();
            Assert.Equal(1, filter.InscreenUpdates);
            Assert.InRange(filter.OffscreenUpdates, 0, eachFrame + 1);
            moved += filter.OffscreenUpdates;
        }
        Assert.InRange(moved, eachFrame == 0 ? 0 : count, eachFrame == 0 ? 0 : count);
    }

    [Fact]
    public void WhoComesIntoViewShowsThePresentPose()
    {
        var gull = Stand(game.Make("gull"), 50);
        game.Make("filter").Add<SkeletonAnimatorUpdateFilter>();
        game.Run();
        gull.Puppet.Play("cry", blend: 0);
        var neck = gull.Puppet.Skeleton.FindBone("neck")!;
        var before = neck.Angle;
        game.RunSeconds(0.3);
        Assert.Equal(before, neck.Angle);
        gull.Transform.Position = Vector3.Zero;
        game.Run();
        Assert.NotEqual(before, neck.Angle);
    }
}
