namespace Zyrel;

/// <summary>The small menu that comes down over a scene. While it is open, nobody behind it moves.</summary>
public sealed class GameMenu : Component
{
    /// <summary>The way in for mouse and finger.</summary>
    public Button Pause;

    /// <summary>How things stand: the name of the language, on or off.</summary>
    public Text LanguageState;
    public Text SoundState;
    public Text FullScreenState;
    public Text FrameRateState;

    /// <summary>On while the menu is open.</summary>
    private Layer layer;

    public bool IsOpen => layer.Enabled;

    /// <summary>Not while somebody talks, nor over what is more urgent.</summary>
    private bool MayOpen => StateHandler.InGameplay && ZyrelUINaviHandler.Instance.ActiveGroupPriority < layer.Navi.priority;

    [Callable]
    public void Open()
    {
        if (!IsOpen) Show(true);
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
    public void ToggleFrameRate()
    {
        var common = ZData.Common;
        common.SetFramerate(common.targetFramerate == ZyrelCommonSave.HighFramerate ? ZyrelCommonSave.LowFramerate : ZyrelCommonSave.HighFramerate);
        common.SaveSettings();
        ShowStates();
    }

    [Callable]
    public void Leave() => Farewell.Say();

    protected override void OnCreate() => layer = Get<Layer>()!;

    protected override void OnUpdate()
    {
        Pause.Interactable = IsOpen || MayOpen;
        if (!IsOpen) return;
        if (layer.Takes(IsEnterPressed)) layer.Navi.ClickSelected();
        else if (layer.Takes(ZyrelInput.menu)) Close();
    }

    /// <summary>Escape means many things; the menu opens when nobody has taken the press for something else.</summary>
    protected override void OnLateUpdate()
    {
        if (!IsOpen && MayOpen && ZyrelInput.menu && ZyrelInput.Take(this)) Open();
    }

    private void Show(bool isOpen)
    {
        layer.Enabled = isOpen;
        if (!isOpen) layer.Navi.Cancel();
        Get<Animator>()!.SetBool("open", isOpen);
        ShowStates();
    }

    private void ShowStates()
    {
        LanguageState.Words = L10N.currentProfile?.localeName ?? "";
        SoundState.Words = OnOrOff(!ZData.Common.mute);
        FullScreenState.Words = OnOrOff(Window.IsFullScreen);
        FrameRateState.Words = $"{ZData.Common.targetFramerate}";
    }

    /// <summary>Enter opens menus; on a list of entries everybody expects it to take one.</summary>
    public static bool IsEnterPressed => ZyrelInput.enter && ZyrelInput.IsKeyboard;

    private static string OnOrOff(bool isOn) => isOn ? "$<UI-Menu-On>" : "$<UI-Menu-Off>";
}
