namespace Zyrel;

/// <summary>The pictures that stand in bubbles in place of words, and the papers that bubbles are cut from.</summary>
[Config("bubbles")]
public sealed class DialogueTextEmoticonConfig
{
    public DialogueEmoticonInfo[] emoticons = [];
    public DialogueBubbleBoxInfo[] bubbleStyles = [];

    public DialogueEmoticonInfo? GetEmoticonInfo(string name) => Array.Find(emoticons, info => info.name == name);
    public DialogueBubbleBoxInfo? GetBubbleStyleInfo(string name) => Array.Find(bubbleStyles, info => info.name == name);
}

public sealed class DialogueEmoticonInfo
{
    [Id] public string name = "";
    public Sprite? sprite;
    public string soundEvent = "";
}

public sealed class DialogueBubbleBoxInfo
{
    [Id] public string name = "";
    public Sprite? bubbleSprite;
    public Sprite? handleSprite;
}
