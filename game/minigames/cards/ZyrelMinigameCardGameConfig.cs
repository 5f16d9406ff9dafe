namespace Zyrel;

/// <summary>The cards, rules and numbers of a card game.</summary>
[ConfigSet("card-games")]
public sealed class ZyrelMinigameCardGameConfig
{
    /// <summary>In seconds, where there is a hurry.</summary>
    public float turnTimeLimit;

    /// <summary>The part of that time which is gone when the other side is nearly beaten.</summary>
    public float timeLimitDescendingFactor;
    public float hpPlayer;
    public float hpEnemy;

    /// <summary>What a won turn takes from the other side, and a lost one from the player.</summary>
    public float atkPlayer = 1;
    public float atkEnemy = 1;
    public ZyrelCardDeckPreset playerDeck = new();
    public ZyrelCardDeckPreset enemyDeck = new();

    /// <summary>How the player's cards look when they are played, if not as in the hand.</summary>
    public ZyrelCardDeckPreset optionalPlayerAttackCards = new();
    public ZyrelCardDeckPreset resultDeck = new();
    public ZyrelCardGameRule rule = new();
}
