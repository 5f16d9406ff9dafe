namespace Zyrel;

/// <summary>One card of a mind map.</summary>
public sealed class ZyrelMindNode
{
    private static readonly char[] tagSeparators = ['/', '\\'];

    [Id] public int id;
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

    public ZyrelMindNodeLink link => field ??= new(linkCode);
    public ZyrelConditionGroup unlockCondition => field ??= ZyrelConditionGroup.FromConditionCode(conditionCode);
    public ZyrelConditionGroup hideUntilCondition => field ??= ZyrelConditionGroup.FromConditionCode(hideUntilConditionCode);

    public bool IsEvent => type == ZyrelMindNodeType.Event;
    public bool IsStartNode => type == ZyrelMindNodeType.Start;
    public bool IsTip => type == ZyrelMindNodeType.Tip;
    public bool IsKey => type == ZyrelMindNodeType.Key;
    public bool IsLock => type == ZyrelMindNodeType.Lock;
    public bool IsKeyOrLock => IsKey || IsLock;
    public bool IsInfer => type == ZyrelMindNodeType.Infer;
    public bool IsQED => type == ZyrelMindNodeType.QED;

    public StageIDPair qedJumpToStage => extra.qedJumpToStage;
    public bool HasQedExtraInfo => extra.QedExtraInfoCount > 0;

    public bool CheckCondition() => unlockCondition.Evaluate(emptyIsTrue: true);
    public bool CheckRevealed() => hideUntilCondition.Evaluate(emptyIsTrue: true);
    public bool HasEmptyUnlockCondition => unlockCondition.IsEmptyCondition();

    /// <summary>The stage in which the card can be had.</summary>
    public StageIDPair InferUnlockerStage() => unlockCondition.GetInferredRefStage();

    /// <summary>Whether the card has all of these tags.</summary>
    public bool MatchTag(string matchTags) =>
        matchTags != "" && Array.TrueForAll(matchTags.Split(tagSeparators), tags.Split(tagSeparators).Contains);

    /// <summary>Some conclusions only answer their question, and ask for nothing to be put into the past.</summary>
    public bool AsksForChange => IsQED && extra.qedTargetButterflyEventId > 0;

    /// <summary>Whether what this conclusion asks for has happened in the meantime.</summary>
    public bool IsQEDButterflyEffectEventTriggered() =>
        IsQED && (qedJumpToStage.StageSave?.IsStoryEventActive(extra.qedTargetButterflyEventId, 0) ?? false);
}

public enum ZyrelMindNodeType { Event, Start, Tip, Key, Lock, Infer, QED }

/// <summary>The picture of a card, and where a conclusion leads.</summary>
public sealed class ZyrelMindNodeExtra
{
    public Sprite? icon;
    public StageIDPair qedJumpToStage;
    public int qedTargetButterflyEventId;
    public string[] qedExtraInfos = [];

    public int QedExtraInfoCount => qedExtraInfos.Length;
    public IEnumerable<string> EnumerateQedExtraInfos() => qedExtraInfos;
}
