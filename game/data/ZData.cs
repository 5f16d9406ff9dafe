namespace Zyrel;

/// <summary>The way to all data of the game. The save is replaced when another slot is loaded: never keep it.</summary>
public static partial class ZData
{
    public static ZyrelData Config => ZyrelDataManager.Instance.ConfigData;
    public static ZyrelCommonSave Common => ZyrelDataManager.Instance.CommonSave;
    public static ZyrelSaveData Save => ZyrelDataManager.Instance.SaveData;
    public static ZyrelRuntimeData Runtime => ZyrelDataManager.Instance.RuntimeData;

    public static void RunCutscene(string? cutsceneKey)
    {
        if (string.IsNullOrEmpty(cutsceneKey)) return;
        Log.Info($"Run cutscene: {cutsceneKey}");
    }
}
