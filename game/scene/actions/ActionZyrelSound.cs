namespace Zyrel;

/// <summary>Plays a sound by its name.</summary>
public sealed class ActionZyrelSound : ListAction
{
    public string soundEventName = "";

    /// <summary>Whose sound it is, if it is anybody's.</summary>
    public ZyrelSoundActor? soundActor;

    public override string Title => "Zyrel Sound";
    public override string Description => "Set BGM or trigger sound effects.";

    public override float Run()
    {
        if (IsRunning) return Done;
        IsRunning = true;
        var actor = soundActor.Alive();
        ZyrelSoundManager.TriggerSound(soundEventName, actor?.Transform, actor);
        return NextFrame;
    }
}
