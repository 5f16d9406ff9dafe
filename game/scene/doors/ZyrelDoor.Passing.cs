using System.Collections;

namespace Zyrel;

public sealed partial class ZyrelDoor
{
    /// <summary>Nearer to the door than this one goes through without walking up to it.</summary>
    private const float AtTheDoor = 1;

    public IEnumerator OpenSeq(bool wait)
    {
        Open();
        if (wait) yield return RoutineYields.WaitForSeconds(openTransitionTime);
    }

    public IEnumerator CloseSeq(bool wait)
    {
        Close();
        if (wait) yield return RoutineYields.WaitForSeconds(closeTransitionTime);
    }

    /// <summary>Sends somebody to the door, on the side where they are; false when they stand there already.</summary>
    public bool WalkToMarker(Character ch) => NearMarker(ch) is { } near && WalkTo(ch, near) is not null;

    public IEnumerator WalkToMarkerSeq(Character? ch, bool wait)
    {
        if (ch.Alive() is null || NearMarker(ch!) is not { } near) yield break;
        ch!.LookAt(Transform.Position, instantly: true);
        if (ch.Object.Tag == Player.Tag) FrameworkEventHandler.Instance?.hotspotHandler.MarkPreHotspotInteract();
        if (WalkTo(ch, near) is not { } walk || !wait) yield break;
        yield return walk;
        if (Routines.Skipping || walk.End is WalkEnd.OutOfTime or WalkEnd.NotYet) ch.Alive()?.Teleport(near.Transform.Position);
    }

    /// <summary>Takes somebody to the other side.</summary>
    public IEnumerator PassSeq(Character? ch, bool wait, bool switchCamera)
    {
        if (!wait)
        {
            Start(PassSeq(ch, wait: true, switchCamera: false));
            yield break;
        }
        if (ch.Alive() is null) yield break;
        if (markerInside.Alive() is not { } inside || markerOutside.Alive() is not { } outside)
        {
            Log.Error($"{this}: nobody can pass without a marker on either side", this);
            yield break;
        }
        var (near, far) = IsInside(ch!.Transform) ? (inside, outside) : (outside, inside);
        if (Vector3.Distance(near.Transform.Position, ch.Transform.Position) > AtTheDoor) yield return WalkToMarkerSeq(ch, wait: true);
        if (ch.IsGone) yield break;
        ch.LookAt(far.Transform.Position, instantly: true);

        // If it looks on already, for somebody else who comes through, that one's passing switches back.
        var main = switchCamera && !Routines.Skipping && passCamera.Alive() is not null && MainCamera.Current?.Attached != passCamera ? MainCamera.Current : null;
        var before = main?.Attached.Alive();
        if (main is not null)
        {
            main.SwitchTo(passCamera!, passCameraTime);
            yield return RoutineYields.WaitForSeconds(passCameraTime);
        }
        ZyrelSoundManager.TriggerSound(passSoundEvent, Transform);
        ch.Alive()?.Teleport(far.Transform.Position);
        yield return RoutineYields.WaitForSeconds(waitAfterPass);
        if (main.Alive() is null || before.Alive() is null || main!.Attached == before) yield break;
        main.SwitchTo(before!, passCameraTime);
        yield return RoutineYields.WaitForSeconds(passCameraTime);
    }

    private static Walk? WalkTo(Character ch, Marker marker) =>
        DialogueInstructionMoveTo.CharacterPathFindToPosition(ch, marker.Transform.Position);
}
