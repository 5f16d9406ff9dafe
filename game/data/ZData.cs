namespace Zyrel;

/// <summary>The way to all data of the game. Save and Runtime are replaced when another game is loaded: never keep them.</summary>
public static class ZData
{
    private static ZyrelDevConsoleUI? devConsoleInstance;

    public static ZyrelData Config => ZyrelDataManager.Instance.ConfigData;
    public static ZyrelCommonSave Common => ZyrelDataManager.Instance.CommonSave;
    public static ZyrelSaveData Save => ZyrelDataManager.Instance.SaveData;
    public static ZyrelRuntimeData Runtime => ZyrelDataManager.Instance.RuntimeData;

    /// <summary>Plays a talk that is written out.</summary>
    public static void Run(string transcript) => ZyrelRuntimeTranscript.RunActionListWithTranscript(transcript);

    public static void RunCutscene(string? cutsceneKey)
    {
        if (string.IsNullOrEmpty(cutsceneKey)) return;
        Log.Info($"Run cutscene: {cutsceneKey}");
        Run($">>_x\n[cutscene:{cutsceneKey}]");
    }

    /// <summary>Shows or hides the developers' console, where this build has one.</summary>
    public static void ToggleDevConsole()
    {
        if (!ZyrelGlobalVarAccess.IsRuntimeDevEnabled || ZyrelGlobalVarAccess.Misc.devConsoleUI is not { } template) return;
        if (devConsoleInstance.Alive() is not { } console)
        {
            devConsoleInstance = console = template.Make<ZyrelDevConsoleUI>();
            Scenes.Keep(console.Object);
            return;
        }
        console.Object.Active = !console.Object.Active;
    }
}
