namespace Zyrel;

/// <summary>Holds something before the camera, as far away as what the present view is about.</summary>
public sealed class MainCameraAttachment : Component
{
    private const float SmoothingTime = 1;

    private Spring velocity;
    private GameCamera? cachedCamera;
    private MainCameraAttachmentProperty? attachmentProperty;

    /// <summary>How the distance is measured.</summary>
    public enum AttachmentPositionMode { CameraForwardProjection, RefPlaneRaycast }

    /// <summary>What is held. It hangs on this object.</summary>
    public Transform? attachmentTransform;
    public AttachmentPositionMode attachmentPositionMode;
    public float defaultDistance = 40;

    /// <summary>So much nearer than that.</summary>
    public float distanceOffset = 2;

    protected override void OnLateUpdate()
    {
        if (attachmentTransform is not { Object.IsGone: false } attachment) return;
        if (MainCamera.Current?.Attached.Alive() is var camera && camera != cachedCamera)
            (cachedCamera, attachmentProperty) = (camera, camera?.Get<MainCameraAttachmentProperty>());
        attachment.LocalPosition = velocity.Follow(attachment.LocalPosition, FindPlace(attachment), SmoothingTime);
    }

    private Vector3 FindPlace(Transform attachment)
    {
        var nearer = new Vector3(0, 0, distanceOffset);
        if (attachmentProperty.Alive()?.Reference is not { } reference)
            return new Vector3(0, 0, attachmentProperty.Alive()?.overrideDistance ?? defaultDistance) - nearer;
        var (way, ahead) = (reference.Position - Transform.Position, Transform.Forward);
        if (attachmentPositionMode == AttachmentPositionMode.CameraForwardProjection) return new Vector3(0, 0, Vector3.Dot(way, ahead)) - nearer;
        var slope = Vector3.Dot(ahead, reference.Up);
        var distance = slope == 0 ? -1 : Vector3.Dot(way, reference.Up) / slope;
        return distance < 0 ? attachment.LocalPosition : new Vector3(0, 0, distance) - nearer;
    }
}

/// <summary>Says how far away the view of the game camera beside it is.</summary>
public sealed class MainCameraAttachmentProperty : Component
{
    public float overrideDistance = 40;

    /// <summary>As far as the player.</summary>
    public bool autoOverrideDistanceToPlayer = true;
    public Transform? referenceTransform;

    internal Transform? Reference => autoOverrideDistanceToPlayer ? Player.Current?.Transform : referenceTransform;
}
