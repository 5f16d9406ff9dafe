namespace Zyrel.Tests;

public sealed class LookTests : IDisposable
{
    private readonly TestGame game = new();

    public void Dispose()
    {
        Assert.Empty(game.Errors);
        game.Dispose();
    }

    private (SkeletonAnimatorFaceCamera Face, Bone Neck) Stand()
    {
        game.Make("Camera").Add<Camera>(static camera => camera.Transform.Position = HomeView.Eye);
        var korrin = game.Make("korrin");
        var figure = korrin.Add<Figure>(static figure => figure.Art = Assets.Get<FigureArt>("korrin"));
        var face = korrin.Add<SkeletonAnimatorFaceCamera>(static face => face.aimingTargetMode = SkeletonAnimatorFaceCamera.AimingTargetMode.TargetTransform);
        return (face, figure.Puppet.Skeleton.FindBone("gaze")!);
    }

    [Theory]
    [InlineData(30, SkeletonAnimatorFaceCamera.RotationOverflowBehavior.Zero, 30)]
    [InlineData(120, SkeletonAnimatorFaceCamera.RotationOverflowBehavior.Symmetry, 60)]
    [InlineData(-150, SkeletonAnimatorFaceCamera.RotationOverflowBehavior.Symmetry, -30)]
    [InlineData(120, SkeletonAnimatorFaceCamera.RotationOverflowBehavior.Clamp, 90)]
    [InlineData(120, SkeletonAnimatorFaceCamera.RotationOverflowBehavior.Zero, 0)]
    [InlineData(120, SkeletonAnimatorFaceCamera.RotationOverflowBehavior.Keep, 0)]
    [InlineData(120, SkeletonAnimatorFaceCamera.RotationOverflowBehavior.AutoFlip, 60)]
    // Straight above somebody's head there is no side to turn to.
    [InlineData(89, SkeletonAnimatorFaceCamera.RotationOverflowBehavior.Clamp, 0)]
    public void AHeadFollowsWhatItLooksAtAsFarAsItMay(float at, SkeletonAnimatorFaceCamera.RotationOverflowBehavior overflow, float expected)
    {
        var (face, neck) = Stand();
        face.rotationOverflowBehavior = overflow;
        var target = game.Make("lamp");
        var (up, along) = MathF.SinCos(at * MathF.PI / 180);
        target.Transform.Position = Gaze.HeadOf(face.Object) + 30 * new Vector3(along, up, 0);
        face.SetAimingTargetTransform(target);
        game.RunSeconds(2);
        Assert.Equal(expected, neck.Angle, 2.5);
        Assert.Equal(overflow == SkeletonAnimatorFaceCamera.RotationOverflowBehavior.AutoFlip ? -1 : 1, face.Get<Figure>()!.Puppet.Side);
        face.SetAimingTargetTransform(null);
        game.Run();
        Assert.Equal(1, face.Get<Figure>()!.Puppet.Side);
    }

    [Fact]
    public void AFigureTurnsToTheCameraAndWhereItIsLed()
    {
        var (face, neck) = Stand();
        CameraCache.main!.Transform.LocalAngles = new(0, 40, 0);
        var way = game.Make("way");
        // To the left, as the camera sees it, and so as this one is drawn.
        way.Transform.LocalAngles = new(0, -50, 0);
        (face.facingTransform, face.resourceFacingDirection) = (way.Transform, SkeletonAnimatorFaceCamera.FacingDirection.Left);
        game.RunSeconds(1);
        Assert.Equal(CameraCache.main.Transform.Right, face.Transform.Right);
        Assert.Equal(neck.Place.X / FigureArt.UnitsPerMetre, face.Transform.ToLocal(Gaze.HeadOf(face.Object)).X, 0.001);
    }

    /// <summary>A puppet on somebody's hand looks about when they do.</summary>
    [Fact]
    public void WhoeverHangsOnSomebodyLooksAboutWithThem()
    {
        var (face, neck) = Stand();
        var lamp = game.Make("lamp");
        lamp.Transform.Position = Gaze.HeadOf(face.Object) + new Vector3(30, 30, 0);
        face.SetAimingTargetTransform(lamp);
        face.refreshOnParentUpdate = true;
        var hand = game.Make("hand").Add<SkeletonAnimatorFaceCamera>();
        face.Object.SetParent(hand.Object);
        hand.Enabled = false;
        game.RunSeconds(1);
        Assert.Equal(0, neck.Angle, 2.5);
        hand.Enabled = true;
        game.RunSeconds(2);
        Assert.Equal(45, neck.Angle, 2.5);
        face.ikAimingBoneBehavior = SkeletonAnimatorFaceCamera.IKAimingBoneBehavior.None;
        game.RunSeconds(2);
        Assert.Equal(0, neck.Angle, 2.5);
    }

    [Fact]
    public void WhatIsRememberedOfAnAimComesBack()
    {
        var (face, _) = Stand();
        face.rotationOverflowBehavior = SkeletonAnimatorFaceCamera.RotationOverflowBehavior.Keep;
        face.RecordAimingPreset();
        (face.aimingTargetMode, face.rotationOverflowBehavior) = (SkeletonAnimatorFaceCamera.AimingTargetMode.NoTarget, default);
        face.RecoverAimingPreset();
        Assert.Equal((SkeletonAnimatorFaceCamera.AimingTargetMode.TargetTransform, SkeletonAnimatorFaceCamera.RotationOverflowBehavior.Keep),
            (face.aimingTargetMode, face.rotationOverflowBehavior));
    }

    [Fact]
    public void ALaterFadeOfAVolumeEndsTheEarlierOne()
    {
        var volume = game.Make("dusk").Add<PictureVolume>(static volume => volume.Weight = 0);
        CameraCache.TweenPPVolumeWeight(volume, 1, 1);
        game.RunSeconds(0.5);
        Assert.Equal(0.5f, volume.Weight, 0.05);
        CameraCache.TweenPPVolumeWeight(volume, 0.4f, 0);
        game.RunSeconds(2);
        Assert.Equal(0, volume.Weight);
    }

    [Fact]
    public void APictureWithoutWeightIsNeverChosen()
    {
        var (one, other) = (Assets.Get<Sprite>("props/can"), Assets.Get<Sprite>("props/crate"));
        var both = new SpriteAlternatives { alts = [new() { sprite = one, weight = 0 }, new() { sprite = other, weight = 5 }] };
        Assert.All(Enumerable.Range(0, 50), _ => Assert.Same(other, both.GetRandom()));
        Assert.Null(new SpriteAlternatives { alts = [new() { sprite = one, weight = 0 }] }.GetRandom());
    }
}
