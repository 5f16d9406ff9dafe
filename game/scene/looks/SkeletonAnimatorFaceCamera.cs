namespace Zyrel;

/// <summary>Turns a figure to the camera, and lets its head follow what it looks at: the mouse, somebody, or its own nose.</summary>
public sealed partial class SkeletonAnimatorFaceCamera : Component
{
    /// <summary>A head is quick, but not that quick.</summary>
    private const float Quickness = 8;

    private Figure? figure;
    private Bone? aimingBone;
    private Bone? headBone;
    private Gaze? gaze;
    private Vector3 lastFacingTransformPosition;
    private float angle;
    private bool isFlipped;

    public enum FacingDirection { Left, Right }

    /// <summary>What the head follows.</summary>
    public enum AimingTargetMode { NoTarget, MousePosition, FacingTransform, TargetTransform }

    public enum IKAimingBoneBehavior { None, SetRotation }

    /// <summary>What a head does about something behind it.</summary>
    public enum RotationOverflowBehavior { Clamp, Symmetry, AutoFlip, Keep, Zero }

    /// <summary>Turns where the character does. A figure that is nobody's turns where this does.</summary>
    public Transform? facingTransform;

    /// <summary>Where it looks on its drawing.</summary>
    public FacingDirection resourceFacingDirection = FacingDirection.Right;
    public AimingTargetMode aimingTargetMode = AimingTargetMode.FacingTransform;

    /// <summary>What it follows instead while the player is this one, and it would only follow its nose.</summary>
    public AimingTargetMode whilePlayed = AimingTargetMode.FacingTransform;
    public SceneObject? optionalAimingTargetTransform;

    /// <summary>Whether the head turns; else only the whole figure turns round.</summary>
    public IKAimingBoneBehavior ikAimingBoneBehavior = IKAimingBoneBehavior.SetRotation;
    public string aimingBoneName = "gaze";

    /// <summary>Where the eyes are.</summary>
    public string headBoneName = "gaze";
    public RotationOverflowBehavior rotationOverflowBehavior = RotationOverflowBehavior.Symmetry;

    /// <summary>What is nearly above or below is no reason to move.</summary>
    public float aimingVectorXDeadzone = 0.05f;
    public bool ignoreAutoFlipOnMove = true;

    /// <summary>Clips during which the head has other things to do.</summary>
    public string[] animatorAimingStateBlacklist = [];

    /// <summary>They are the only ones during which it has not.</summary>
    public bool inverseBlacklist;

    public bool IsPlayer => facingTransform is not null && Object.Tag == Player.Tag;

    protected override void OnStart()
    {
        figure = Object.GetBelow<Figure>();
        figure?.DrawnSide = resourceFacingDirection == FacingDirection.Left ? -1 : 1;
        gaze = Get<Gaze>();
        aimingBone = figure?.Puppet.Skeleton.FindBone(aimingBoneName);
        headBone = figure?.Puppet.Skeleton.FindBone(headBoneName);
        lastFacingTransformPosition = Transform.Position;
        RecordAimingPreset();
        FollowParent();
    }

    /// <summary>Looks where it should, as far as it is there by now.</summary>
    public void RefreshBillboard()
    {
        // What hangs on somebody turns with them anyway.
        if (bypassIfRefreshedByParent && parentComponent is not null) return;
        if (figure.Alive() is not { } shown || CameraCache.main is not { } camera) return;
        Transform.LocalAngles = Transform.LocalAngles with { Y = parentComponent is null ? camera.Transform.LocalAngles.Y : 0 };
        var side = isFlipped ? -shown.Side : shown.Side;
        // Characters turn round by themselves, but not back from a look behind.
        if ((isFlipped || Get<Character>() is null) && facingTransform is { Object.IsGone: false } way
            && Vector3.Dot(camera.Transform.Right, way.Forward) is var ahead && MathF.Abs(ahead) > 0.01f) side = MathF.Sign(ahead);
        var moved = Vector3.Distance(Transform.Position, lastFacingTransformPosition) > 0.01f;
        lastFacingTransformPosition = Transform.Position;
        angle += (FindAngle(shown, side, moved) - angle) * Math.Min(1, Clock.Delta * Quickness);
        shown.Puppet.Side = isFlipped ? -side : side;
        // Every pose puts the bone back.
        if (ikAimingBoneBehavior == IKAimingBoneBehavior.SetRotation && MathF.Abs(angle) > 0.1f) aimingBone?.Angle = shown.DrawnSide * angle;
    }

    private bool IsAvailable(Figure shown) =>
        animatorAimingStateBlacklist.Contains(shown.Puppet.TrackAt(0).Clip?.Name) == inverseBlacklist;

    private float FindAngle(Figure shown, float side, bool moved)
    {
        var origin = headBone is null ? Transform.Position : shown.PlaceOf(headBone);
        if (aimingBone is null || !IsAvailable(shown) || FindTarget(origin) is not { } target)
        {
            isFlipped = false;
            return 0;
        }
        var way = shown.Transform.ToLocal(target) - shown.Transform.ToLocal(origin);
        way = way.Z == 0 && way.X == 0 && way.Y == 0 ? way : Vector3.Normalize(way with { Z = 0 });
        if (!(MathF.Abs(way.X) >= aimingVectorXDeadzone) || Mode == AimingTargetMode.MousePosition && FrameworkEventHandler.IsFrameworkSystemPaused) return angle;
        var rotation = MathF.Atan2(way.Y, way.X * side) * 180 / MathF.PI;
        var isBehind = MathF.Abs(rotation) > 90;
        isFlipped = isBehind && rotationOverflowBehavior == RotationOverflowBehavior.AutoFlip && !(moved && ignoreAutoFlipOnMove);
        return !isBehind ? rotation : rotationOverflowBehavior switch
        {
            RotationOverflowBehavior.Symmetry => MathF.IEEERemainder(180 - rotation, 360),
            RotationOverflowBehavior.AutoFlip when isFlipped => MathF.IEEERemainder(180 - rotation, 360),
            RotationOverflowBehavior.AutoFlip or RotationOverflowBehavior.Keep => angle,
            RotationOverflowBehavior.Zero => 0,
            _ => Math.Clamp(rotation, -90, 90),
        };
    }
}
