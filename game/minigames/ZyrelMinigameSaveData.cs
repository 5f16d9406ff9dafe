namespace Zyrel;

/// <summary>States of minigames that outlast their stage.</summary>
public sealed partial class ZyrelMinigameSaveData
{
    public List<ZyrelMinigameVar_Save> minigameVars = [];
}

/// <summary>How the player left a minigame.</summary>
public sealed class ZyrelMinigameVar_Save
{
    public string name = "";
    public string data = "";
    public bool isRewriteEnd;
}
