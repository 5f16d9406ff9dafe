namespace Zyrel;

/// <summary>Says where somebody looks from now on.</summary>
public sealed class ActionSkeletonAnimatorFaceCamera : TargetAction
{
    private SceneObject? aimingTarget;

    public SkeletonAnimatorFaceCamera.AimingTargetMode aimingTargetMode;
    public bool isAimingPlayer;
    public SceneObject? optionalAimingTarget;
    public int optionalAimingTargetParameterID = -1;
    public int optionalAimingTargetConstantID;
    public SkeletonAnimatorFaceCamera.RotationOverflowBehavior rotationOverflowBehavior = SkeletonAnimatorFaceCamera.RotationOverflowBehavior.Symmetry;
    public bool ignoreAutoFlipOnMove;

    /// <summary>That is the usual way from now on.</summary>
    public bool setAsDefaultAimingPreset;

    /// <summary>Looks as usual, whatever else is said here.</summary>
    public bool useDefaultAimingPreset;

    public override string Title => "Set SkeletonAnimatorFaceCamera";
    public override string Description => "Set SkeletonAnimatorFaceCamera behavior.";

    public override void AssignParameters(ActionList list)
    {
        base.AssignParameters(list);
        aimingTarget = list.Resolve(optionalAimingTargetParameterID, optionalAimingTargetConstantID, optionalAimingTarget);
    }

    protected override void Act(SceneObject target)
    {
        if (target.GetBelow<SkeletonAnimatorFaceCamera>() is not { } face) return;
        if (useDefaultAimingPreset)
        {
            Gaze.Of(target)?.Recover();
            face.RecoverAimingPreset();
            return;
        }
        // Whatever a talk has said before is over.
        Gaze.Of(target)?.Forget();
        face.aimingTargetMode = aimingTargetMode;
        if (isAimingPlayer) face.SetAimingTargetTransformToPlayer();
        else face.SetAimingTargetTransform(aimingTarget);
        (face.rotationOverflowBehavior, face.ignoreAutoFlipOnMove) = (rotationOverflowBehavior, ignoreAutoFlipOnMove);
        if (setAsDefaultAimingPreset) face.RecordAimingPreset();
    }
}
