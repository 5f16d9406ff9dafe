using System.Collections;

namespace Zyrel;

/// <summary>[dooropen:back_door], [doorclose:], [doorwalkto:] and [doorpass:]; with ":wait" behind, the line goes on when that is done. [doorpass:back_door:waitcam] also looks on from the door's own camera.</summary>
public sealed class DialogueInstructionDoor(string doorKey, DialogueInstructionDoor.DoorAction action, bool wait, bool setCamera = false) : DialogueLineInstruction
{
    public enum DoorAction { Open, Close, Pass, WalkTo }

    public override bool ImmediateInstruction => !wait;
    public override IEnumerable<string> GetTargetObjectKeys() => [doorKey];

    protected override void Act()
    {
        if (GetTarget<ZyrelDoor>(doorKey) is not { } door) return;
        // What the line would have waited for has happened when the player skips it.
        if (wait) Routines.Drain(Begin(door));
        else door.Start(Begin(door));
    }

    protected override IEnumerator Play()
    {
        // The door sees to it: whoever is on the way through arrives, also when the line is skipped meanwhile.
        if (GetTarget<ZyrelDoor>(doorKey) is { } door) yield return door.Start(Begin(door));
    }

    private IEnumerator Begin(ZyrelDoor door) => action switch
    {
        DoorAction.Open => door.OpenSeq(wait),
        DoorAction.Close => door.CloseSeq(wait),
        DoorAction.Pass => door.PassSeq(GetSubject<Character>(), wait, setCamera),
        _ => door.WalkToMarkerSeq(GetSubject<Character>(), wait),
    };
}

/// <summary>[doormask:back_door:in] hides what lies inside, "out" what lies outside, "inout" both, "none" neither.</summary>
public sealed class DialogueInstructionDoorMask(string doorKey, string masks) : DialogueLineInstruction
{
    public override IEnumerable<string> GetTargetObjectKeys() => [doorKey];

    protected override void Act() => GetTarget<ZyrelDoor>(doorKey)?.SetMask(masks is "in" or "inout", masks is "out" or "inout");
}
