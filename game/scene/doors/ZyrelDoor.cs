namespace Zyrel;

/// <summary>A door between two rooms. It does nothing by itself: what people say and do opens it and takes them through.</summary>
public sealed partial class ZyrelDoor : Component
{
    public enum DoorState { Uninitialized, Open, Closed }

    public Hotspot? hotspotOpen;
    public Hotspot? hotspotClose;
    public Hotspot? hotspotPass;
    public Animator? wallAnimator;
    public Animator? doorAnimator;

    /// <summary>The leaf where it stands while the door is open.</summary>
    public Collider? openedDoorCollider;

    /// <summary>Looks on while somebody comes through.</summary>
    public GameCamera? passCamera;
    public Marker? markerInside;
    public Marker? markerOutside;
    public ZyrelDoorSideChecker? sideChecker;

    /// <summary>What hides a room while nobody is to look into it.</summary>
    public SceneObject? maskInside;
    public SceneObject? maskOutside;
    public string openTrigger = "";
    public string closeTrigger = "";

    // In seconds.
    public float openTransitionTime;
    public float closeTransitionTime;
    public float passCameraTime;
    public float waitAfterPass;
    public string passSoundEvent = "";

    [Callable]
    public void Open()
    {
        Move(openTrigger);
        SetState(DoorState.Open);
    }

    [Callable]
    public void Close()
    {
        Move(closeTrigger);
        SetState(DoorState.Closed);
    }

    /// <summary>Offers what can be done with a door in this state. Whatever is not open is closed.</summary>
    public void SetState(DoorState state)
    {
        var isOpen = state == DoorState.Open;
        SetHotspotEnabled(hotspotOpen, !isOpen);
        SetHotspotEnabled(hotspotClose, isOpen);
        SetHotspotEnabled(hotspotPass, isOpen);
        SetOpenedDoorColliderActive(isOpen);
    }

    public void SetHotspotEnabled(Hotspot? hotspot, bool enable) => hotspot.Alive()?.IsOn = enable;
    public void SetOpenedDoorColliderActive(bool active) => openedDoorCollider.Alive()?.Object.Active = active;

    public void SetMask(bool maskIn, bool maskOut)
    {
        maskInside.Alive()?.Active = maskIn;
        maskOutside.Alive()?.Active = maskOut;
    }

    private void Move(string trigger)
    {
        wallAnimator.Alive()?.SetTrigger(trigger);
        doorAnimator.Alive()?.SetTrigger(trigger);
    }
}
