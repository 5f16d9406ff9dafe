namespace Zyrel;

/// <summary>The small menu that comes down over a scene. While it is open, nobody behind it moves.</summary>
public sealed class GameMenu : Component
{
    /// <summary>The way in for mouse and finger.</summary>
    public Button Pause;

    /// <summary>Leads keys and pads through the entries.</summary>
    public ZyrelUINaviGroup Entries;

    /// <summary>How things stand: the name of the language, on or off.</summary>
    public Text LanguageState;
    public Text SoundState;
    public Text FullScreenState;

    [Runtime]
    public bool IsOpen { get; private set; }

    /// <summary>Not while somebody talks or another screen is open: what they have stopped must not go on because of the menu.</summary>
    private static bool MayOpen => StateHandler.InGameplay && StateHandler.InteractionIsOn;

    /// <summary>Where Escape is the way back, it is not also the way to the menu.</summary>
    private static bool IsTakenForBack => ZyrelInput.cancel
        && (Inventory.Selected is not null || ZyrelUINaviHandler.Instance.ActiveGroup?.inputTips.Contains("Cancel:", StringComparison.Ordinal) == true);

    [Callable]
    public void Open()
    {
        if (MayOpen) Show(true);
    }

    [Callable]
    public void Close()
    {
        if (IsOpen) Show(false);
    }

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

    protected override void OnUpdate()
    {
        Pause.Interactable = IsOpen || MayOpen;
        if (!IsOpen)
        {
            if (ZyrelInput.menu && !IsTakenForBack) Open();
        }
        // Enter opens menus; on a list of entries everybody expects it to take one.
        else if (ZyrelInput.enter && ZyrelInput.IsKeyboard) (Entries.LocalSelected as Button)?.Click();
        else if (ZyrelInput.cancel || ZyrelInput.menu) Close();
    }

    private void Show(bool isOpen)
    {
        IsOpen = isOpen;
        StateHandler.SwitchSystems(!isOpen);
        Entries.SetActive(isOpen);
        if (!isOpen) Entries.Cancel();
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
