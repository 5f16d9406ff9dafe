using System.Collections;

namespace Zyrel;

/// <summary>[sound:knock] plays a sound where the speaker is.</summary>
public sealed class DialogueLineInstructionSound(string soundEvent) : DialogueLineInstruction
{
    public override string? GetValidationInfo() => FindFault(soundEvent);

    protected override void Act() =>
        ZyrelSoundManager.TriggerSound(soundEvent, GetSubject()?.Transform, ZyrelSoundActor.GetSoundActor(GetSubject()));
}

/// <summary>[soundstop:hum] ends a sound of the speaker.</summary>
public sealed class DialogueLineInstructionSoundStop(string soundEvent) : DialogueLineInstruction
{
    public override string? GetValidationInfo() => FindFault(soundEvent);

    protected override void Act() => ZyrelSoundManager.StopSound(ZyrelSoundActor.GetSoundActor(GetSubject()), soundEvent);
}

/// <summary>[soundtimer:hum:2] plays a sound of the speaker for two seconds, [soundtimer:hum:2:wait] and waits for its end.</summary>
public sealed class DialogueLineInstructionSoundTimer(string soundEvent, float soundTime, bool wait) : DialogueLineInstruction
{
    public override bool ImmediateInstruction => !wait;
    public override string? GetValidationInfo() => FindFault(soundEvent);

    protected override void Act() => Begin();

    protected override IEnumerator Play()
    {
        if (Begin()) yield return RoutineYields.WaitForSeconds(soundTime);
    }

    private bool Begin()
    {
        var actor = ZyrelSoundActor.GetSoundActor(GetSubject());
        ZyrelSoundManager.TriggerSound(soundEvent, GetSubject()?.Transform, actor);
        if (actor is null) Log.Error($"SoundTimer {soundEvent}: ZyrelSoundActor not found.");
        else actor.DelayedStopSoundEvent(soundEvent, soundTime);
        return actor is not null;
    }
}

/// <summary>[soundremap:step->step_wet] lets one sound of the speaker take the place of another; [soundremap:step] gives it back.</summary>
public sealed class DialogueLineInstructionSoundRemap(string events) : DialogueLineInstruction
{
    public override string? GetValidationInfo() => events.Split("->", 2).Where(static name => name != "").Select(FindFault).FirstOrDefault(static fault => fault is not null);

    protected override void Act()
    {
        var pair = events.Split("->", 2);
        if (ZyrelSoundActor.GetSoundActor(GetSubject()) is { } actor) actor.SetEventRemap(pair[0], pair.ElementAtOrDefault(1));
        else Log.Error("ZyrelSoundActor not found.", GetSubject());
    }
}

/// <summary>[bgm:dark:3] goes over to another piece of music in three seconds; [bgmsync:dark] begins it where the present one is.</summary>
public sealed class DialogueLineInstructionBGM(string bgmEvent, float transitionTime, bool syncTime) : DialogueLineInstruction
{
    public override string? GetValidationInfo() => ZData.Config.soundConfig.GetBGMEvent(bgmEvent) is null ? $"BGM event not found: {bgmEvent}" : null;

    protected override void Act() => ZyrelSoundManager.SetBGM(bgmEvent, transitionTime, syncTime);
}

/// <summary>[bgmstop:2] ends the music within two seconds.</summary>
public sealed class DialogueLineInstructionBGMStop(float fadeTime) : DialogueLineInstruction
{
    protected override void Act() => ZyrelSoundManager.SetBGMFadeOut(fadeTime);
}

/// <summary>[bgmvolume:0.3] keeps the music down while somebody says something quietly.</summary>
public sealed class DialogueLineInstructionBGMVolume(float volume) : DialogueLineInstruction
{
    protected override void Act() => ZyrelSoundManager.SetBGMVolume(volume, 1);
}
