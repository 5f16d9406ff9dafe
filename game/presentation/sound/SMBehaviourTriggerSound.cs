namespace Zyrel;

/// <summary>Begins and ends sounds along with a state of an animator. The animator's object needs an actor for what goes on sounding.</summary>
public sealed class SMBehaviourTriggerSound : StateBehaviour
{
    public string soundEventOnStateEnter = "";
    public string soundEventOnStateExit = "";
    public string stopEventOnStateEnter = "";
    public string stopEventOnStateExit = "";
    public bool stopLoopableSoundEventOnExit = true;

    public override void OnEnter(Animator animator)
    {
        var actor = animator.Get<ZyrelSoundActor>();
        if (stopEventOnStateEnter != "") actor?.StopSoundEvent(stopEventOnStateEnter);
        ZyrelSoundManager.TriggerSound(soundEventOnStateEnter, animator.Transform, actor);
    }

    public override void OnExit(Animator animator)
    {
        var actor = animator.Get<ZyrelSoundActor>();
        if (stopEventOnStateExit != "") actor?.StopSoundEvent(stopEventOnStateExit);
        if (stopLoopableSoundEventOnExit) actor?.StopAllLoopableAudioSources(useFade: true);
        ZyrelSoundManager.TriggerSound(soundEventOnStateExit, animator.Transform, actor);
    }
}
