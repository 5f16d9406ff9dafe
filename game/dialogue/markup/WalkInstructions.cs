using System.Collections;

namespace Zyrel;

/// <summary>[moveto:rack] sends the speaker to a marker, [moveto:rack:wait] and waits for the arrival.</summary>
public sealed class DialogueInstructionMoveTo(string markerKey, bool wait) : DialogueLineInstruction
{
    public override bool ImmediateInstruction => !wait;
    public override IEnumerable<string> GetTargetObjectKeys() => [markerKey];

    /// <summary>Null when there is no way to go, but only a look.</summary>
    public static Walk? CharacterPathFindToPosition(Character character, Vector3 position)
    {
        if (Vector3.Distance(character.Transform.Position, position) > Character.Reach) return character.MoveToPoint(position);
        character.Stay();
        character.LookAt(position);
        return null;
    }

    protected override void Act() => Begin();

    protected override IEnumerator Play()
    {
        if (Begin() is not { } walk) yield break;
        yield return walk;
        if (walk.End is WalkEnd.OutOfTime or WalkEnd.NotYet) GetSubject<Character>()?.Teleport(GetTarget(markerKey)!.Transform.Position);
    }

    private Walk? Begin()
    {
        if (GetSubject<Character>() is not { } character) Log.Error("Character not found.");
        else if (GetTarget<Marker>(markerKey) is not { } marker) Log.Error("Marker not found.");
        else return CharacterPathFindToPosition(character, marker.Transform.Position);
        return null;
    }
}

/// <summary>[path:round] sends the speaker along a path drawn by hand.</summary>
public sealed class DialogueInstructionPath(string pathKey, bool wait) : DialogueLineInstruction
{
    public override bool ImmediateInstruction => !wait;
    public override IEnumerable<string> GetTargetObjectKeys() => [pathKey];

    protected override void Act() => Begin();

    protected override IEnumerator Play()
    {
        yield return Begin();
    }

    private Walk? Begin()
    {
        if (GetSubject<Character>() is not { } character) Log.Error("Character not found.");
        else if (GetTarget<WalkPath>(pathKey) is not { } path) Log.Error("Path not found.");
        else return character.SetPath(path);
        return null;
    }
}

/// <summary>[place:porch] puts the speaker elsewhere at once.</summary>
public sealed class DialogueInstructionPlace(string targetKey) : DialogueLineInstruction
{
    public override IEnumerable<string> GetTargetObjectKeys() => [targetKey];

    protected override void Act()
    {
        if (GetSubject() is not { } subject || GetTarget(targetKey) is not { } target) return;
        subject.Get<Moveable>()?.EndMovement();
        if (subject.Get<Character>() is { } character) character.Teleport(target.Transform.Position);
        else subject.Transform.Position = target.Transform.Position;
    }
}
