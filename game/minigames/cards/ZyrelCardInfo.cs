namespace Zyrel;

/// <summary>A card that can be played, asked or won.</summary>
[ShortForm("{key} shows {image}"), ShortForm("{key} breaks into {image} and {counterpart}")]
public sealed class ZyrelCardInfo
{
    public string key = "";

    /// <summary>Any of the alternatives when there is none.</summary>
    public Sprite? image;

    /// <summary>The other half of a result that needs both places on the table.</summary>
    public Sprite? counterpart;
    public SpriteAlternatives alternatives = new();

    public Sprite? GetSprite() => image ?? alternatives.GetRandom();
}

public sealed class ZyrelCardDeckPreset
{
    public ZyrelCardInfo[] cards = [];

    public ZyrelCardInfo? Get(string? key) => Array.Find(cards, card => card.key == key);

    /// <summary>Any of them, each as likely as the others.</summary>
    public ZyrelCardInfo? GetRandom(Random luck) => cards.Length == 0 ? null : cards[luck.Next(cards.Length)];
}
