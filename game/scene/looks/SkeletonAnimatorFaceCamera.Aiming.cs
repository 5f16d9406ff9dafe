namespace Zyrel;

public sealed partial class SkeletonAnimatorFaceCamera
{
    private AimingPreset? lastAimingPreset;

    private sealed record AimingPreset(Vector3 LookDirection, AimingTargetMode Mode, SceneObject? Target, RotationOverflowBehavior Overflow, bool IgnoresFlipOnMove);

    /// <summary>Keeps in mind how it looks about now, to come back to it.</summary>
    public void RecordAimingPreset() => lastAimingPreset = new(
        facingTransform?.Forward ?? Vector3.UnitZ, aimingTargetMode, optionalAimingTargetTransform, rotationOverflowBehavior, ignoreAutoFlipOnMove);

    /// <param name="turns">Whether the whole figure turns round for it.</param>
    public void RecoverAimingPreset(bool turns = true)
    {
        if (lastAimingPreset is not { } preset) return;
        (aimingTargetMode, optionalAimingTargetTransform) = (preset.Mode, preset.Target);
        (rotationOverflowBehavior, ignoreAutoFlipOnMove) = (preset.Overflow, preset.IgnoresFlipOnMove);
        if (turns && facingTransform is not null) Get<Character>()?.SetLookDirection(preset.LookDirection, instantly: true);
    }

    public void SetAimingTargetTransform(SceneObject? target) => optionalAimingTargetTransform = target;
    public void SetAimingTargetTransformToPlayer() => SetAimingTargetTransform(Player.Current?.Object);

    /// <summary>One looks after the mouse only while there is nothing else to do.</summary>
    private AimingTargetMode Mode
    {
        get
        {
            if (IsPlayer && FrameworkEventHandler.Instance?.hotspotHandler.IsPreHotspotInteract == true) return AimingTargetMode.FacingTransform;
            var mode = IsPlayer && aimingTargetMode == AimingTargetMode.FacingTransform ? whilePlayed : aimingTargetMode;
            if (mode != AimingTargetMode.MousePosition) return mode;
            return StateHandler.InGameplay && ZyrelUI.IsPC && Input.Current.Mouse.IsPresent ? AimingTargetMode.MousePosition : AimingTargetMode.FacingTransform;
        }
    }

    /// <summary>Whoever a talk draws one's eyes to comes first.</summary>
    private Vector3? FindTarget(Vector3 origin)
    {
        if (gaze.Alive()?.Target is { } seen) return Gaze.HeadOf(seen);
        switch (Mode)
        {
            case AimingTargetMode.TargetTransform:
                return optionalAimingTargetTransform.Alive() is { } target ? Gaze.HeadOf(target) : null;
            case AimingTargetMode.MousePosition when CameraCache.main is { } camera:
                return camera.View.ToRay(ZyrelUI.GetPointerPosition()).At(Vector3.Distance(origin, camera.Transform.Position));
            default:
                return null;
        }
    }
}
