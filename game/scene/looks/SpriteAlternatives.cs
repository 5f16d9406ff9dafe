namespace Zyrel;

/// <summary>Pictures of which any one may be shown, some more often than others.</summary>
public sealed class SpriteAlternatives
{
    public SpriteAlternativeInfo[] alts = [];

    public int GetWeightSum() => alts.Sum(static one => one.weight);

    public Sprite? GetRandom()
    {
        if (GetWeightSum() is not (> 0 and var sum)) return null;
        var roll = Chance.Below(sum);
        foreach (var one in alts)
            if ((roll -= one.weight) < 0) return one.sprite;
        return null;
    }
}

public sealed class SpriteAlternativeInfo
{
    public Sprite? sprite;
    public int weight = 1;
    public string key = "";
}
