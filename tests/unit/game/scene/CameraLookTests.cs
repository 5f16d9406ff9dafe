namespace Zyrel.Tests;

public sealed class CameraLookTests : IDisposable
{
    private readonly TestGame game = new();

    public void Dispose()
    {
        Assert.Empty(game.Errors);
        game.Dispose();
    }

    private SceneObject Put(string name, Vector3 place)
    {
        var thing = game.Make(name);
        thing.Transform.Position = place;
        return thing;
    }

    [Fact]
    public void AFollowingCameraJumpsWhenItIsChosenAndThenLagsBehind()
    {
        var boat = Put("boat", new(10, 0, 0));
        var rail = Put("rail", default).Add<CameraFollowTarget>(camera => (camera.Target, camera.distance, camera.localOffset) = (boat, 6, new(0, 1, 0)));
        var camera = Put("camera", default);
        camera.Add<Camera>();
        camera.Add<MainCamera>(main => main.Attached = rail);
        game.Run();
        Assert.Equal(new(10, 1, -6), camera.Transform.Position);
        boat.Transform.Position = new(20, 0, 0);
        game.RunSeconds(0.2);
        Assert.InRange(camera.Transform.Position.X, 10.5f, 19);
        game.RunSeconds(3);
        Assert.Equal(20, camera.Transform.Position.X, 0.01);
    }

    /// <summary>A pause moves it aside.</summary>
    [Fact]
    public void WithoutAGameCameraItComesBackToWhereItWasPut()
    {
        var camera = Put("camera", new(0, 1, -6));
        camera.Add<Camera>();
        camera.Add<MainCamera>();
        game.Run();
        camera.Transform.Position = new(2, 1, -6);
        game.Run();
        Assert.Equal(new(0, 1, -6), camera.Transform.Position);
    }

    [Theory]
    [InlineData(MainCameraAttachment.AttachmentPositionMode.CameraForwardProjection)]
    [InlineData(MainCameraAttachment.AttachmentPositionMode.RefPlaneRaycast)]
    public void WhatHangsBeforeTheCameraStaysAsFarAwayAsWhatIsSeen(MainCameraAttachment.AttachmentPositionMode mode)
    {
        var wall = Put("wall", new(3, 0, 12));
        // A wall stands: its own "up" points at the viewer.
        wall.Transform.LocalAngles = new(-90, 0, 0);
        var rail = Put("rail", default).Add<GameCamera>();
        rail.Object.Add<MainCameraAttachmentProperty>(property => (property.autoOverrideDistanceToPlayer, property.referenceTransform) = (false, wall.Transform));
        var camera = Put("camera", default);
        camera.Add<Camera>();
        camera.Add<MainCamera>(main => main.Attached = rail);
        var fog = new SceneObject("fog", camera);
        camera.Add<MainCameraAttachment>(attachment => (attachment.attachmentTransform, attachment.attachmentPositionMode) = (fog.Transform, mode));
        game.RunSeconds(8);
        Assert.Equal(10, fog.Transform.LocalPosition.Z, 0.05);
        rail.Get<MainCameraAttachmentProperty>()!.referenceTransform = null;
        game.RunSeconds(8);
        Assert.Equal(38, fog.Transform.LocalPosition.Z, 0.05);
    }

    [Fact]
    public void AReflectionIsAsFarBelowTheWaterAsTheThingIsAbove()
    {
        var lantern = Put("lantern", new(1, 2, 3));
        lantern.Add<Sheet>(static sheet => sheet.Sprite = Assets.Get<Sprite>("props/lantern"));
        lantern.Add<EnableMirroredMesh>(static mirror => mirror.mirrorY = 0.5f);
        game.Run();
        lantern.Transform.Position = new(2, 3, 3);
        game.Run();
        var picture = Scenes.Find<Twin>()!.Transform;
        Assert.Equal(new(2, -2, 5), picture.Position);
        Assert.Equal(-1, picture.LocalScale.Y);
        lantern.Active = false;
        Assert.False(picture.Object.ActiveInTree);
        lantern.Destroy();
        game.Run(2);
        Assert.Null(Scenes.Find<Twin>());
    }
}
