namespace Zyrel;

/// <summary>The small menu that comes down over a scene. While it is open, nobody behind it moves.</summary>
public sealed partial class GameMenu : Component
{
    /// <summary>The entry that keys and pads begin with.</summary>
    public Selectable First;

    /// <summary>How things stand: the name of the language, on or off.</summary>
    public Text LanguageState;
    public Text SoundState;
    public Text FullScreenState;

    [Runtime]
    public bool IsOpen { get; private set; }

    [Callable]
    public void Open() => Show(true);

    [Callable]
    public void Close() => Show(false);

    /// <summary>Goes round the languages. Every text that can be seen changes at once.</summary>
    [Callable]
    public void NextLanguage()
    {
        var languages = Array.FindAll(ZData.Config.localizationConfig.profiles, profile => profile.enabled);
        var now = Array.FindIndex(languages, profile => profile.localeKey == ZData.Common.localeKey);
        ZyrelDataManager.Instance.SetLocaleKey(languages[(now + 1) % languages.Length].localeKey);
        ShowStates();
    }

    [Callable]
    public void ToggleSound()
    {
        ZData.Common.SetMute(!ZData.Common.mute);
        ZData.Common.SaveSettings();
        ShowStates();
    }

    [Callable]
    public void ToggleFullScreen()
    {
        Window.IsFullScreen = !Window.IsFullScreen;
        ZData.Common.SaveSettings();
        ShowStates();
    }

    [Callable]
    public void Leave() => GameLoop.End();

    private void Show(bool isOpen)
    {
        if (IsOpen == isOpen) return;
        IsOpen = isOpen;
        StateHandler.SwitchSystems(!isOpen);
        UIEvents.Selected = isOpen ? First.Object : null;
        Get<Animator>()!.SetBool("open", isOpen);
        ShowStates();
    }

    private void ShowStates()
    {
        LanguageState.Words = L10N.currentProfile?.localeName ?? "";
        SoundState.Words = OnOrOff(!ZData.Common.mute);
        FullScreenState.Words = OnOrOff(Window.IsFullScreen);
    }

    private static string OnOrOff(bool isOn) => isOn ? "$<UI-Menu-On>" : "$<UI-Menu-Off>";
}
