using System.Collections;

namespace Zyrel;

/// <summary>[lookat:dunvey] turns the speaker to somebody, [lookat:@dunvey] for good; [lookat:default] lets them look as before.</summary>
public sealed class DialogueLineInstructionLookAt(string targetKey) : DialogueLineInstruction
{
    public override IEnumerable<string> GetTargetObjectKeys() => targetKey.TrimStart('@', '$') is { Length: > 0 } key && key != "default" ? [key] : [];

    protected override void Act()
    {
        if (GetSubject() is not { } subject) Log.Error($"Empty subject for instruction [lookat:{targetKey}].");
        else Turn(subject, targetKey == "default" ? null : GetTarget(targetKey.TrimStart('@', '$')), targetKey);
    }

    /// <summary>Whoever has been sent somewhere turns when they are there.</summary>
    /// <param name="key">"@" before it makes this the usual way to look, "!" looks as before; "$" asks to follow the target, which everybody does.</param>
    internal static void Turn(SceneObject who, SceneObject? target, string key)
    {
        var signs = key[..(key.Length - key.TrimStart('@', '$', '!').Length)];
        if (who.Get<Character>() is { } walker) walker.OnceThere(Look);
        else Look();

        void Look()
        {
            if (target is not null && !signs.Contains('!')) Gaze.Of(who)?.LookAt(target, fromNowOn: signs.Contains('@'));
            else
            {
                // Whatever a list has said before is over, too.
                who.GetBelow<SkeletonAnimatorFaceCamera>()?.RecoverAimingPreset(turns: false);
                Gaze.Of(who)?.Recover();
            }
        }
    }
}

/// <summary>[lookfrom:plimm/!admiral] turns others to the speaker; those with "!" look as before.</summary>
public sealed class DialogueLineInstructionLookFrom(string fromKeys) : DialogueLineInstruction
{
    public override IEnumerable<string> GetTargetObjectKeys() => fromKeys.Split('/').Select(static key => key.TrimStart('!', '@', '$'));

    protected override void Act()
    {
        foreach (var raw in fromKeys.Split('/'))
            if (GetTarget(raw.TrimStart('!', '@', '$')) is { } looker)
                DialogueLineInstructionLookAt.Turn(looker, GetSubject(), raw);
    }
}

/// <summary>[look:d] turns the speaker to one of the eight sides that lie around S on the keyboard; [look:ad:0.3] to several in turn.</summary>
public sealed class DialogueInstructionLook(string directions, float interval) : DialogueLineInstruction
{
    /// <summary>All ways are one unit long.</summary>
    private const float Slant = 0.70710678f;

    public override bool ImmediateInstruction => directions.Length == 1;

    /// <summary>Also when they are just looking around: the last letter counts.</summary>
    public override void Skip() => DoSkip();

    /// <summary>Along the floor, as whoever looks on sees it.</summary>
    public static Vector3? GetDirection(char letter)
    {
        Vector2? way = letter switch
        {
            'w' => new(0, 1),
            'x' => new(0, -1),
            'a' => new(-1, 0),
            'd' => new(1, 0),
            'q' => new(-Slant, Slant),
            'z' => new(-Slant, -Slant),
            'e' => new(Slant, Slant),
            'c' => new(Slant, -Slant),
            _ => null,
        };
        var right = Vector3.Normalize((Camera.Main?.Transform.Right ?? Vector3.UnitX) with { Y = 0 });
        return right * way?.X + Vector3.Cross(right, Vector3.UnitY) * way?.Y;
    }

    protected override void Act()
    {
        foreach (var letter in directions) Turn(letter);
    }

    protected override IEnumerator Play()
    {
        foreach (var letter in directions)
        {
            Turn(letter);
            yield return RoutineYields.WaitForSeconds(interval);
        }
    }

    /// <summary>Whoever has been sent somewhere turns when they are there: the line that should have waited may have been skipped.</summary>
    private void Turn(char letter)
    {
        if (GetSubject<Character>() is not { } character) return;
        character.OnceThere(() =>
        {
            // Whoever has been sent on at that very moment does not look back.
            if (character.Post != character.Transform.Position) return;
            character.EndPath();
            Gaze.Of(character.Object)?.Hold();
            if (GetDirection(letter) is { } direction) character.SetLookDirection(direction, instantly: true);
        });
    }
}

/// <summary>[anitrigger:react] lets the speaker do something once: a trigger of an animator, or a clip of a figure.</summary>
public sealed class DialogueLineInstructionAniTrigger(string trigger) : DialogueLineInstruction
{
    public override string? GetValidationInfo() => FindMoveFault(trigger);

    protected override void Act()
    {
        if (GetSubject()?.GetBelow<Animator>() is { } animator) animator.SetTrigger(trigger);
        else GetSubject()?.GetBelow<Figure>()?.Puppet.Play(trigger);
    }

    /// <summary>Only the talk itself knows who speaks, so it is enough that somebody in the scene can do it.</summary>
    internal static string? FindMoveFault(string name) =>
        Scenes.FindAll<Animator>(withInactive: true).Any(animator => animator.HasParameter(name))
        || Scenes.FindAll<Figure>(withInactive: true).Any(figure => figure.Puppet.Skeleton.Art.Clips.ContainsKey(name)) ? null : $"Nobody here can do: {name}";
}

/// <summary>[anibool:worried:true] lets the speaker do something until told otherwise.</summary>
public sealed class DialogueLineInstructionAniBool(string paramName, string value) : DialogueLineInstruction
{
    public override string? GetValidationInfo() => DialogueLineInstructionAniTrigger.FindMoveFault(paramName);

    protected override void Act()
    {
        var isOn = value.Equals("true", StringComparison.OrdinalIgnoreCase);
        if (GetSubject()?.GetBelow<Animator>() is { } animator) animator.SetBool(paramName, isOn);
        else if (GetSubject()?.GetBelow<Figure>()?.Puppet is not { } puppet) return;
        else if (isOn) puppet.Play(paramName);
        else puppet.Stop(paramName);
    }
}
