namespace Zyrel;

/// <summary>One card of a mind map.</summary>
public sealed partial class ZyrelMindNode
{
    public int id;
    public string name = "";
    public string info = "";
    public ZyrelMindNodeType type;
    public ZyrelMindNodeExtra extra = new();

    /// <summary>What must have happened before the player has this card.</summary>
    public string conditionCode = "";

    /// <summary>Where it leads: "S7/D4" is the letter of a direction with the number of a node.</summary>
    public string linkCode = "";

    /// <summary>Words joined by '/'.</summary>
    public string tags = "";

    /// <summary>What must have happened before the card lies there at all, face down.</summary>
    public string hideUntilConditionCode = "";
}

public enum ZyrelMindNodeType { Event, Start, Tip, Key, Lock, Infer, QED }

/// <summary>The picture of a card, and where a conclusion leads.</summary>
public sealed partial class ZyrelMindNodeExtra
{
    public Sprite? icon;
    public StageIDPair qedJumpToStage;
    public int qedTargetButterflyEventId;
    public string[] qedExtraInfos = [];
}
