namespace Zyrel;

/// <summary>States of minigames that outlast their stage. Today's minigames keep theirs in the stage's session.</summary>
public sealed class ZyrelMinigameSaveData
{
    public List<ZyrelMinigameVar_Save> minigameVars = [];

    public ZyrelMinigameVar_Save? GetMinigameVarSave(string name, bool createIfNotFound) =>
        minigameVars.Find(name, static (row, name) => row.name == name,
            createIfNotFound, static name => new() { name = name, data = InitialData(name) });

    public string GetMinigameVarValue(string name) => GetMinigameVarSave(name, createIfNotFound: false)?.data ?? InitialData(name);

    public void SetMinigameVarValue(string name, string value)
    {
        if (string.IsNullOrEmpty(name)) Log.Warning("ZyrelMinigameConfig: attempt to set empty str var name.");
        else GetMinigameVarSave(name, createIfNotFound: true)!.data = value;
    }

    /// <summary>Nobody may ask this any more: whether a minigame was solved is told by its scene variable.</summary>
    public static bool CheckMinigameVar(string name)
    {
        if (string.IsNullOrEmpty(name)) Log.Warning("ZyrelMinigameConfig: attempt to check empty key on minigame var");
        else Log.Error("CheckMinigameVar Deprecated.");
        return false;
    }

    private static string InitialData(string name) => ZData.Config.minigameConfig.GetMinigameVar(name)?.initData ?? "";
}

/// <summary>How the player left a minigame.</summary>
public sealed class ZyrelMinigameVar_Save
{
    public string name = "";
    public string data = "";
    public bool isRewriteEnd;
}
