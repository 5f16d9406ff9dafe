namespace Zyrel;

/// <summary>How one small thing led to another, told in cards.</summary>
public sealed class StageEffectChain
{
    [Id] public int id;
    public string name = "";
    public StageEffectChainEvent[] events = [];
    public IDChain eventChain;

    public StageEffectChainEvent? GetEvent(int id) => Array.Find(events, ev => ev.id == id);
    public StageEffectChainEvent? GetEndOfChain() => Array.Find(events, static ev => ev.isEndOfChain);
}

public sealed class StageEffectChainEvent
{
    public StampInfo info = new();
    public bool isEndOfChain;
    public EventStampIconStyle iconStyle;
    public GridXY grid;

    [Id] public int id => info.id;
}

/// <summary>The same, told in slides.</summary>
public sealed class StageEffectSlideChain
{
    [Id] public int id;
    public string name = "";
    public StageEffectSlide[] sequence = [];
}

public sealed class StageEffectSlide
{
    public int signedNumber;
    public string dialogue = "";
    public Sprite? screenshot;
}
