using System.Collections;

namespace Zyrel;

/// <summary>[shake:] shakes the picture, [shake:strong] more, [shake:keep] until [shake:stop].</summary>
public sealed class DialogueLineInstructionShake(string modifier) : DialogueLineInstruction
{
    /// <summary>Makes units of the world from the strengths that writers know.</summary>
    private const float Division = 67;

    protected override void Act()
    {
        var (strength, seconds, alsoTurns) = modifier switch
        {
            "strong" => (10f, 1f, true),
            "keep" => (10, 999, true),
            "stop" => (0, 0, false),
            _ => (8, 0.4f, false),
        };
        MainCamera.Current?.Shake(strength / Division, seconds, alsoTurns);
    }
}

/// <summary>[camera:closeup:1.5:wait] looks from another camera; without a name, from where the game was played last.</summary>
public sealed class DialogueInstructionCamera(string cameraKey, float transitionTime, bool wait) : DialogueLineInstruction
{
    public override bool ImmediateInstruction => !wait;
    public override IEnumerable<string> GetTargetObjectKeys() => cameraKey == "" ? [] : [cameraKey];

    protected override void Act() => Begin();

    protected override IEnumerator Play()
    {
        if (Begin() && transitionTime > 0) yield return RoutineYields.WaitForSeconds(transitionTime);
    }

    private bool Begin()
    {
        if (MainCamera.Current is not { } main) return false;
        var camera = cameraKey == "" ? main.LastGameplayCamera.Alive() : GetTarget<GameCamera>(cameraKey);
        if (camera is null || camera == main.Attached) return false;
        main.SwitchTo(camera, transitionTime);
        return true;
    }
}

/// <summary>[cutscene:arrival] runs a list of the scene, [cutscene:arrival:wait] and waits for its end.</summary>
public sealed class DialogueInstructionCutscene(string cutsceneKey, bool waitCutsceneEnd) : DialogueLineInstruction
{
    public override bool ImmediateInstruction => !waitCutsceneEnd;
    public override IEnumerable<string> GetTargetObjectKeys() => [cutsceneKey];

    protected override void Act() => GetTarget<ActionList>(cutsceneKey)?.Run();

    protected override IEnumerator Play()
    {
        Act();
        while (GetTarget<ActionList>(cutsceneKey) is { GoesOn: true }) yield return null;
        Log.Info($"[cutscene:{cutsceneKey}:wait] end");
    }
}

/// <summary>[activate:lantern] shows something of the scene, [deactivate:lantern] takes it away.</summary>
public sealed class DialogueInstructionSetActive(string key, bool active) : DialogueLineInstruction
{
    public override IEnumerable<string> GetTargetObjectKeys() => [key];

    protected override void Act()
    {
        if (GetTarget(key) is not { } thing) return;
        // Whoever is hidden on the way comes back from where it led: a skipped line has not waited for that.
        if (!active && thing.Get<Character>() is { } walker) walker.Transform.Position = walker.Post;
        thing.Active = active;
        // Nobody comes back in the pose in which they left.
        if (active) thing.GetBelow<Figure>()?.UpdatePose();
    }
}

/// <summary>[timescale:0.5] slows the game down until told otherwise.</summary>
public sealed class DialogueInstructionTimescale(float timescale) : DialogueLineInstruction
{
    public override string? GetValidationInfo() => timescale > 0 ? null : $"The line would never go on: [timescale:{timescale}]";

    protected override void Act()
    {
        if (GetValidationInfo() is { } fault) Log.Error(fault);
        else ZyrelTimeCenter.SetTimescale(timescale);
    }
}
