namespace Zyrel;

/// <summary>A small picture.</summary>
public sealed class ZyrelSpriteInfo
{
    public Sprite? sprite;

    public Sprite? GetSprite() => sprite;
}

/// <summary>A picture that is at hand, or one to be fetched when it is needed.</summary>
public sealed class ZyrelSpriteRef
{
    public Sprite? sprite;
    public Sprite? spriteAdref;

    public Sprite? GetSprite() => sprite;
    public Sprite? GetSpriteAdref() => spriteAdref;
}
