namespace Zyrel;

/// <summary>The sheet with the player's settings. What is changed holds at once.</summary>
public sealed class AddLayerContentSettings_Settings : MenuSheet
{
    private bool hasChanged;

    public ZyrelUISettingSlot displayMode;
    public ZyrelUISettingSlot? vsync;
    public ZyrelUISettingSlot framerate;
    public ZyrelUISettingSlot volume;
    public ZyrelUISettingSlot language;

    /// <summary>Says that nothing is broken when nothing can be heard.</summary>
    public SceneObject? silence;

    private static ZyrelCommonSave Common => ZData.Common;
    private static LocalizationProfile[] Languages => Array.FindAll(ZData.Config.localizationConfig.profiles, static profile => profile.enabled);

    public override void Close()
    {
        SaveSettings();
        base.Close();
    }

    public void SaveSettings()
    {
        if (!hasChanged) return;
        hasChanged = false;
        Common.SaveSettings();
    }

    /// <summary>For where there is no other way to leave the game.</summary>
    [Callable]
    public void OnClickExit()
    {
        SaveSettings();
        Farewell.Say();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        language.switcherValues = [.. Languages.Select(static profile => profile.localeName)];
        Offer(displayMode, Window.IsFullScreen ? 1 : 0, SetDisplayMode);
        if (vsync is not null) Offer(vsync, Window.WaitsForScreen ? 1 : 0, SetVsync);
        Offer(framerate, Common.targetFramerate > ZyrelCommonSave.LowFramerate ? 1 : 0, SetFramerate);
        Offer(language, ZData.Config.localizationConfig.GetEnabledIndex(Common.localeKey), SetLanguage);
        volume.slider!.SetWithoutNotify(Common.mute ? 0 : Common.masterVolume * volume.slider.Max);
        volume.slider.OnChange.Add(SetVolume);
        ShowSilence();
    }

    /// <summary>A click beside the menu puts it away without a word.</summary>
    protected override void OnDestroy() => SaveSettings();

    private void Offer(ZyrelUISettingSlot row, int value, Action<int> choose)
    {
        var switcher = row.switcher!;
        switcher.SetValueRange(0, row.switcherValues.Count - 1);
        switcher.SetValueWithoutNotify(value);
        switcher.SetValueChangeDelegate(chosen =>
        {
            ZyrelSoundManager.TriggerSound("typewriter_select");
            choose(chosen);
            hasChanged = true;
        });
    }

    private static void SetDisplayMode(int value)
    {
        Window.IsFullScreen = value == 1;
        Common.fullscreen = Window.IsFullScreen;
    }

    private static void SetVsync(int value) => Common.vsync = Window.WaitsForScreen = value == 1;

    private static void SetFramerate(int value) => Common.SetFramerate(value == 1 ? ZyrelCommonSave.HighFramerate : ZyrelCommonSave.LowFramerate);

    private static void SetLanguage(int value)
    {
        ZyrelDataManager.Instance.SetLocaleKey(Languages[value].localeKey);
        ZData.Config.memoriesConfig.ResetPageCache();
    }

    private void SetVolume(float value)
    {
        Common.SetMute(false);
        Common.SetMasterVolume(volume.slider!.Part);
        ZyrelSoundManager.TriggerSound("pop");
        ShowSilence();
        hasChanged = true;
    }

    private void ShowSilence() => silence?.Active = volume.slider!.Value == 0;
}
