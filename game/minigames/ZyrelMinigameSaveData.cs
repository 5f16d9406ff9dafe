namespace Zyrel;

/// <summary>States of minigames that outlast their stage. Today's minigames keep theirs in the stage's session.</summary>
public sealed class ZyrelMinigameSaveData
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
