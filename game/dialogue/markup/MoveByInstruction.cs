using System.Collections;
using System.Globalization;

namespace Zyrel;

/// <summary>[moveby:d2:1.5] slides a thing two units to the right in 1.5 seconds, [moveby:@chair:walk:wait] lets somebody walk up to the chair.</summary>
/// <remarks>The way is a letter of [look:] and a number, "x,y,z", "@key" for a place or "@key@2" for two units towards it; "in", "out", "inout" and "line" at the end say how it speeds up.</remarks>
public sealed class DialogueInstructionMoveableTranslate(string movecode, string timeParam, bool wait, string curve) : DialogueLineInstruction
{
    /// <summary>A line waits no longer for somebody who walks, in seconds.</summary>
    private const float Patience = 3;

    /// <summary>How far from a place one stops, in order not to stand on it.</summary>
    private const float Nearness = 1;

    private bool WalksToPoint => timeParam is "walk" or "";

    public override bool ImmediateInstruction => !wait;
    public override IEnumerable<string> GetTargetObjectKeys() => movecode.StartsWith('@') ? [movecode.Split('@')[1]] : [];

    public override string? GetValidationInfo() => FindTimeFault() ?? FindWayFault();

    private string? FindTimeFault() => WalksToPoint || TryRead(timeParam, out _) ? null : $"moveby TimeParam format error: {timeParam}";

    private string? FindWayFault() =>
        !movecode.StartsWith('@') && ParseMovecode() is null || movecode.Split('@') is [_, _, var way] && !TryRead(way, out _) ? $"Movecode format error: {movecode}" : null;

    protected override void Act() => Begin();

    protected override IEnumerator Play()
    {
        var movement = Begin();
        if (!WalksToPoint)
        {
            yield return movement;
            yield break;
        }
        for (var time = 0f; movement is { IsDone: false } && time <= Patience; time += Clock.Delta) yield return null;
        if (movement is { IsDone: false }) GetSubject<Character>()?.EndPath();
    }

    private IPending? Begin()
    {
        // Without a time it is there at once, since what comes later counts on that.
        if (FindTimeFault() is { } slip) Log.Error(slip);
        if (FindWayFault() is { } fault) Log.Error(fault);
        else if (WalksToPoint) return Walk();
        else if (GetSubject<Moveable>() is not { } moveable) Log.Error("Moveable component not found.", GetSubject());
        else if (FindGoal(moveable.Destination) is { } goal)
            return moveable.MoveTo(goal, TryRead(timeParam, out var time) ? time : 0, ParseAniCurve());
        return null;
    }

    private IPending? Walk()
    {
        if (GetSubject<Character>() is not { } character)
        {
            Log.Error("Character component not found.", GetSubject());
            return null;
        }
        // When a line was skipped, one walk may not yet be over when the next one begins where it leads to.
        var from = character.Post;
        character.EndPath();
        return FindGoal(from) is { } goal ? character.MoveToPoint(movecode.Count('@') == 1 ? GetNearPoint(from, goal) : goal) : null;
    }

    /// <summary>Null when there is nothing to go to.</summary>
    private Vector3? FindGoal(Vector3 from)
    {
        if (!movecode.StartsWith('@')) return from + ParseMovecode();
        var parts = movecode.Split('@');
        if (GetTarget(parts[1])?.Transform.Position is not { } place) return null;
        if (parts.Length == 2) return place;
        var way = place - from;
        return way == Vector3.Zero ? from : from + Vector3.Normalize(way) * float.Parse(parts[2], CultureInfo.InvariantCulture);
    }

    /// <summary>The way in units of the world, unless it leads to something.</summary>
    private Vector3? ParseMovecode()
    {
        if (movecode == "") return Vector3.Zero;
        if (DialogueInstructionLook.GetDirection(movecode[0]) is { } direction) return TryRead(movecode[1..], out var way) ? direction * way : null;
        return movecode.Split(',') is [var first, var second, var third, ..] && TryRead(first, out var x) && TryRead(second, out var y) && TryRead(third, out var z) ? new(x, y, z) : null;
    }

    private Curve? ParseAniCurve() => curve switch
    {
        "line" => ZyrelAnimationCurves.Linear,
        "in" => ZyrelAnimationCurves.Presets.QuartEaseIn,
        "out" => ZyrelAnimationCurves.Presets.QuartEaseOut,
        "inout" => ZyrelAnimationCurves.Presets.QuartEaseInOut,
        _ => null,
    };

    private static Vector3 GetNearPoint(Vector3 from, Vector3 to) =>
        Vector3.Distance(from, to) < Nearness ? from : to - Vector3.Normalize(to - from) * Nearness;

    private static bool TryRead(string text, out float number) => float.TryParse(text, CultureInfo.InvariantCulture, out number);
}
