namespace Zyrel;

/// <summary>The way to all data of the game. Save and Runtime are replaced when another game is loaded: never keep them.</summary>
public static class ZData
{
    private static ZyrelDevConsoleUI? devConsoleInstance;

    public static ZyrelData Config => ZyrelDataManager.Instance.ConfigData;
    public static ZyrelCommonSave Common => ZyrelDataManager.Instance.CommonSave;
    public static ZyrelSaveData Save => ZyrelDataManager.Instance.SaveData;
    public static ZyrelRuntimeData Runtime => ZyrelDataManager.Instance.RuntimeData;

    public static void RunCutscene(string? cutsceneKey)
    {
        if (string.IsNullOrEmpty(cutsceneKey)) return;
        Log.Info($"Run cutscene: {cutsceneKey}");
        ZyrelRuntimeTranscript.RunActionListWithTranscript($">>_x\n[cutscene:{cutsceneKey}]");
    }

    /// <summary>Shows or hides the developers' console, where this build has one.</summary>
    public static void ToggleDevConsole()
    {
        var misc = Config.globalVarConfig.miscellaneous;
        if (!misc.enableRuntimeDevConsole || misc.devConsoleUI is null) return;
        if (devConsoleInstance.Alive() is not { } console)
        {
            devConsoleInstance = console = misc.devConsoleUI.Make<ZyrelDevConsoleUI>();
            Scenes.Keep(console.Object);
            return;
        }
        console.Object.Active = !console.Object.Active;
    }
}
