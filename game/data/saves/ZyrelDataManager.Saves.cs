namespace Zyrel;

public sealed partial class ZyrelDataManager
{
    public const string commonSaveFilename = "ZyrelCommonSave.sav";
    public const string saveFilenameFormat = "ZyrelSaveData{0}.sav";
    public const string backupFilenamePrefix = UserFiles.BackupPrefix;
    public const string tempFilenamePrefix = UserFiles.DraftPrefix;

    /// <summary>The slot that the save in memory belongs to; none once that slot was deleted.</summary>
    private int? slotInMemory;

    /// <summary>Raised when a file could not be written. What was saved before is still there.</summary>
    public static event Action? SaveFailed;

    public static string GetFilePath(string name) => Path.Combine(UserFiles.Folder, name);
    public static string GetCommonSaveFilePath() => GetFilePath(commonSaveFilename);
    public static string GetSaveFilePath(int slot) => GetFilePath(GetSaveFilename(slot));

    public int GetCurrentSaveSlot() => CommonSave.activeSaveSlot;

    /// <summary>Chooses another slot for the next start or reload; until then nothing is saved.</summary>
    public void SetCurrentSaveSlot(int slot)
    {
        CommonSave.SetActiveSlot(slot);
        SaveCommonDataAsJsonFile();
    }

    public static bool HasSaveDataAtSlot(int slot) => UserFiles.Exists(GetSaveFilename(slot));
    public static DateTime GetSaveDataWriteDateTime(int slot) => Instance.CommonSave.GetSaveSlotMetaData(slot).GetSaveTime();

    public static void DeleteSaveDataAtSlot(int slot)
    {
        // A journal that could not be torn up is still written in.
        if (!UserFiles.Delete(GetSaveFilename(slot))) SaveFailed?.Invoke();
        else if (Instance.slotInMemory == slot) Instance.slotInMemory = null;
    }

    public bool SaveCurrentPlayerData() => SavePlayerDataAtSlot(CommonSave.activeSaveSlot);

    /// <summary>What was read at the desk stays read, also when the game is closed there.</summary>
    public void SaveWhatWasRead()
    {
        if (ZyrelGlobalVarAccess.Misc.enableAutoSaveOnBookPage) SaveCurrentPlayerData();
    }

    /// <summary>Writes the game in memory. The list of slots only tells of what has really been written.</summary>
    public bool SavePlayerDataAtSlot(int slot)
    {
        if (slotInMemory != CommonSave.activeSaveSlot)
        {
            Log.Warning($"Not saved: slot {CommonSave.activeSaveSlot} is still to be loaded");
            return false;
        }
        var before = SaveData.metaData;
        SaveData.metaData.RefreshSaveTime();
        if (!WritePlayerSaveFileAtSlot(slot))
        {
            SaveData.metaData = before;
            return false;
        }
        CommonSave.metaDataSlots[slot] = SaveData.metaData;
        return SaveCommonDataAsJsonFile();
    }

    public bool SaveCommonDataAsJsonFile() => Write(commonSaveFilename, CommonSave, "CommonSaveData File at");

    private bool WritePlayerSaveFileAtSlot(int slot) =>
        Write(GetSaveFilename(slot), SaveData, $"{SaveData.metaData.GetSaveTime():T} Save Json File at");

    private void InitLoadSave()
    {
        LoadCommonSaveData();
        TryRestorePlayerSaveBackup();
        LoadCurrentPlayerData();
    }

    /// <summary>The list of slots asks which files are there. Any of them may have been copied here from elsewhere. The one in use is read anyway.</summary>
    private void TryRestorePlayerSaveBackup()
    {
        for (var slot = 0; slot < ZyrelCommonSave.SaveSlotCount; slot++)
            if (slot != CommonSave.activeSaveSlot && UserFiles.Read(GetSaveFilename(slot), Records.Read<ZyrelSaveData>) is { } found) CommonSave.metaDataSlots[slot] = found.metaData;
    }

    private void LoadCommonSaveData()
    {
        if (UserFiles.Read(commonSaveFilename, Records.Read<ZyrelCommonSave>) is { } found) CommonSave = found;
        else CreateCommonSaveFile();
        CommonSave.Mend();
        CommonSave.LoadSettings();
    }

    /// <summary>Settings can get lost while games are still there: goes on with the latest of them.</summary>
    private void CreateCommonSaveFile()
    {
        CommonSave = new() { fullscreen = false, resolution = ZyrelCommonSave.FirstWindow, activeSaveSlot = -1 };
        TryRestorePlayerSaveBackup();
        CommonSave.Mend();
        SaveCommonDataAsJsonFile();
    }

    private void LoadCurrentPlayerData() => LoadPlayerDataFromSlot(CommonSave.activeSaveSlot);

    private void LoadPlayerDataFromSlot(int slot)
    {
        var name = GetSaveFilename(slot);
        slotInMemory = slot;
        if (UserFiles.Read(name, Records.Read<ZyrelSaveData>) is { } found)
        {
            CommonSave.metaDataSlots[slot] = found.metaData;
            if (found.IsOutdated) UserFiles.KeepCopy(name, "Old");
            SaveData = found.HandleVersion();
        }
        else CreateCurrentPlayerData();
        SaveData.storylinesSave.UnlockInitialStages();
        foreach (var stage in SaveData.storylinesSave.storylinesSave.SelectMany(static storyline => storyline.stageSave)) stage.eventSave.HappenUnseen();
        // The game may have been closed before something that happened opened an hour, or gave something to look at or to think about.
        SaveData.storylinesSave.RefreshStageDependencies(StageIDPair.Null);
        SaveData.timelineSave.UnlockAvailableTimemarks();
        SaveData.mindmapSave.RefreshAllUnlockables();
        SaveData.currencySave.InitGain();
    }

    private void CreateCurrentPlayerData()
    {
        SaveData = new();
        SaveData.metaData.RefreshVersion();
        SaveCurrentPlayerData();
    }

    private static string GetSaveFilename(int slot) => string.Format(saveFilenameFormat, slot);

    private static bool Write(string name, object record, string note)
    {
        Log.Info($"{note} {GetFilePath(name)}");
        if (UserFiles.Write(name, Records.WriteSealed(record), keepsBackup: true)) return true;
        SaveFailed?.Invoke();
        return false;
    }
}
