namespace Zyrel;

/// <summary>How one small thing led to another, told in cards.</summary>
public sealed partial class StageEffectChain
{
    public int id;
    public string name = "";
    public StageEffectChainEvent[] events = [];
    public IDChain eventChain;
}

public sealed partial class StageEffectChainEvent
{
    public StampInfo info = new();
    public bool isEndOfChain;
    public EventStampIconStyle iconStyle;
    public GridXY grid;
}

/// <summary>The same, told in slides.</summary>
public sealed class StageEffectSlideChain
{
    public int id;
    public string name = "";
    public StageEffectSlide[] sequence = [];
}

public sealed class StageEffectSlide
{
    public int signedNumber;
    public string dialogue = "";
    public Sprite? screenshot;
}
