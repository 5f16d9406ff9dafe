namespace Zyrel;

public sealed partial class ZyrelCommonSave
{
    /// <summary>How the game opens for the first time.</summary>
    public static readonly ZyrelResolution FirstWindow = new(1280, 720);

    public bool HasInitSetOnStartup => hasInitSetOnStartup;

    public void SetHasInitSetOnStartup()
    {
        Log.Info("ZData.Common.HasInitSetOnStartup = true");
        hasInitSetOnStartup = true;
    }

    public bool HasAccount => localAccount != "";
    public static string NewAccount() => Guid.NewGuid().ToString("N");

    public void SetAccount(string account)
    {
        localAccount = account;
        SaveSettings();
    }

    public void SaveSettings() => ZyrelDataManager.Instance.SaveCommonDataAsJsonFile();

    public void SetActiveSlot(int slot) => activeSaveSlot = slot;
    public SaveMetaData GetSaveSlotMetaData(int slot) => metaDataSlots[slot];

    public void RefreshCurrentMetaData()
    {
        metaDataSlots[activeSaveSlot] = ZData.Save.metaData;
        SaveSettings();
    }

    public void SetLocaleKey(string key)
    {
        localeKey = key;
        L10N.RefreshCurrentProfile();
    }

    public void SetDisplay(ZyrelResolution resolution, bool fullscreen, bool vsync, int targetFramerate) =>
        (this.resolution, this.fullscreen, this.vsync, this.targetFramerate) = (resolution, fullscreen, vsync, targetFramerate);

    public void SetFramerate(int framerate) => GameLoop.FrameRate = targetFramerate = framerate;

    /// <summary>Picks the screen's own size that is about as wide as our pictures, once.</summary>
    public void InitDefaultResolution()
    {
        if (hasInitDefaultResolution) return;
        hasInitDefaultResolution = true;
        resolution = Window.FullScreenSizes.Select(static size => new ZyrelResolution(size.Width, size.Height))
            .Where(static size => size.Ratio is >= 1.32f and <= 2.01f)
            .DefaultIfEmpty(DefaultResolution)
            .MinBy(static size => Math.Abs(size.Width - DefaultResolution.Width));
        Log.Info($"DefaultRes: {resolution.Width}x{resolution.Height}");
    }

    public void SetMasterVolume(float volume)
    {
        masterVolume = volume;
        ApplyVolume();
    }

    public void SetMute(bool mute)
    {
        this.mute = mute;
        ApplyVolume();
    }

    /// <summary>Whether this very request was the last one to pass the identity check. Only its hash is kept.</summary>
    public bool CheckCachedAuth(string raw) => raw != "" && cachedAuthHash == Hash(raw);

    public void RecordCachedAuth(string raw)
    {
        cachedAuthHash = Hash(raw);
        SaveSettings();
    }

    /// <summary>Brings what a damaged file may say back to what the game can do.</summary>
    internal void Mend()
    {
        Array.Resize(ref metaDataSlots, SaveSlotCount);
        // A number that cannot be right leads to the journal that was written in last.
        if (activeSaveSlot is < 0 or >= SaveSlotCount) activeSaveSlot = Array.IndexOf(metaDataSlots, metaDataSlots.MaxBy(static slot => slot.saveTimeTicks));
        masterVolume = Math.Clamp(masterVolume, 0, 1);
        // Whoever began before there were accounts is no stranger.
        if (hasInitSetOnStartup && !HasAccount) localAccount = NewAccount();
        if (targetFramerate is < 10 or > 1000) targetFramerate = DefaultFramerate;
        if (resolution is not { Width: >= 320 and <= 16384, Height: >= 180 and <= 16384 }) resolution = FirstWindow;
    }

    /// <summary>Applies the settings when the game starts. The window has its own way, see <see cref="GameWindow"/>.</summary>
    internal void LoadSettings()
    {
        Log.Info("ZyrelCommonSave: LoadSettings");
        ApplyVolume();
        GameLoop.FrameRate = targetFramerate;
        if (localeKey == "") InitLocale();
        else if (L10N.HasLocale(localeKey)) L10N.RefreshCurrentProfile();
        else SetLocaleKey(L10N.defaultLocaleKey);
    }

    private void ApplyVolume() => Sound.Volume = mute ? 0 : masterVolume;

    private void InitLocale()
    {
        SetLocaleKey((ZData.Config.localizationConfig.GetSystemProfile(Desktop.Language) ?? L10N.defaultProfile)?.localeKey ?? "");
        SaveSettings();
    }

    /// <summary>The language's own hash of a text is another one in each run.</summary>
    private static int Hash(string text)
    {
        var hash = 17;
        foreach (var letter in text) hash = unchecked(hash * 31 + letter);
        return hash;
    }
}
