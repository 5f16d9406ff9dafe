namespace Zyrel;

/// <summary>Plays a sound by its name, or changes the music.</summary>
[ShortForm("sound {soundEventName}")]
[ShortForm("music {bgmEventName}", "soundCategory: setBGM", "transitionTime: 2")]
[ShortForm("music fades", "soundCategory: setBGMFadeOut", "transitionTime: 2")]
public sealed class ActionZyrelSound : OneFrameAction, INamesThings
{
    public enum ActionZyrelSoundCategory { TriggerSound, SetBGM, SetBGMVolume, SetBGMFadeOut }

    public ActionZyrelSoundCategory soundCategory;
    public string soundEventName = "";
    public string bgmEventName = "";

    /// <summary>Whose sound it is, if it is anybody's.</summary>
    public ZyrelSoundActor? soundActor;

    /// <summary>For music, in seconds.</summary>
    public float transitionTime;
    public float volume;

    public override string Title => "Zyrel Sound";
    public override string Description => "Set BGM or trigger sound effects.";

    public string? FindFault(string file) => soundCategory switch
    {
        ActionZyrelSoundCategory.TriggerSound => StoryNames.Miss(Config.Get<ZyrelSoundConfig>().GetSoundEvent(soundEventName), $"sound {soundEventName}"),
        ActionZyrelSoundCategory.SetBGM => StoryNames.Miss(Config.Get<ZyrelSoundConfig>().GetBGMEvent(bgmEventName), $"music {bgmEventName}"),
        _ => null,
    };

    protected override void Act()
    {
        switch (soundCategory)
        {
            case ActionZyrelSoundCategory.SetBGM:
                ZyrelSoundManager.SetBGM(bgmEventName, transitionTime);
                break;
            case ActionZyrelSoundCategory.SetBGMVolume:
                ZyrelSoundManager.SetBGMVolume(volume, transitionTime);
                break;
            case ActionZyrelSoundCategory.SetBGMFadeOut:
                ZyrelSoundManager.SetBGMFadeOut(transitionTime);
                break;
            default:
                var actor = soundActor.Alive();
                ZyrelSoundManager.TriggerSound(soundEventName, actor?.Transform, actor);
                break;
        }
    }
}
