namespace Zyrel;

/// <summary>A duel with cards played face down. It ends when one side has no health left, or the other side no cards.</summary>
public sealed class ZyrelCardGame_Duel(ZyrelMinigameCardGameConfig config, Random luck)
{
    private readonly List<string> enemyDeck = [];
    private bool isLastCardPlayed;

    public float HpPlayer { get; private set; }
    public float HpEnemy { get; private set; }

    public string CurrentEnemyCard { get; private set; } = "";
    public ZyrelCardComparisonResult CurrentResult { get; private set; }

    /// <summary>Lets the other side exchange its card after having seen the player's.</summary>
    public bool EnableCompromise { get; set; }

    /// <summary>How often it does so for the player's good; below zero, how often for its own.</summary>
    public float compromiseRate { get; set; } = 0.5f;

    /// <summary>After the last card, as many left as the other side is not enough.</summary>
    public bool IsWin => IsOver && HpPlayer > 0 && HpPlayer > HpEnemy;
    public bool IsOver => HpPlayer <= 0 || HpEnemy <= 0 || isLastCardPlayed;

    /// <summary>Whoever brings all there is to bring is helped along. Exactly two extra cards make the other side fierce, even if there are no more.</summary>
    public void SetCompromise(int extraCards, bool isAllThere, float helpfulRate = 0.5f)
    {
        var isFierce = extraCards == 2;
        if (isFierce) Log.Info("Inverted compromise mode");
        if (isAllThere) Log.Info("Compromise mode");
        (EnableCompromise, compromiseRate) = (isFierce || isAllThere, isFierce ? -1 : helpfulRate);
    }

    public void Reset()
    {
        (HpPlayer, HpEnemy) = (config.hpPlayer, config.hpEnemy);
        (CurrentEnemyCard, CurrentResult, isLastCardPlayed) = ("", ZyrelCardComparisonResult.Undefined, false);
        enemyDeck.Clear();
        enemyDeck.AddRange(config.enemyDeck.cards.Select(static card => card.key));
    }

    /// <summary>The other side lays down a card, or a blank one if it never had any; not when the game is over.</summary>
    public bool NextTurn()
    {
        if (IsOver) return false;
        (CurrentEnemyCard, CurrentResult) = ("", ZyrelCardComparisonResult.Undefined);
        if (enemyDeck.Count == 0) return true;
        var drawn = luck.Next(enemyDeck.Count);
        CurrentEnemyCard = enemyDeck[drawn];
        enemyDeck.RemoveAt(drawn);
        return true;
    }

    /// <summary>The player's card against the one on the table. A blank one has no key.</summary>
    public void Input(string key)
    {
        if (EnableCompromise) Compromise(key);
        CurrentResult = Compare(key);
        if (CurrentResult == ZyrelCardComparisonResult.Win) HpEnemy -= config.atkPlayer;
        if (CurrentResult == ZyrelCardComparisonResult.Lose) HpPlayer -= config.atkEnemy;
        isLastCardPlayed = enemyDeck.Count == 0;
        Log.Info($"Turn{(CurrentResult == ZyrelCardComparisonResult.Undefined ? ZyrelCardComparisonResult.Draw : CurrentResult)}");
    }

    private ZyrelCardComparisonResult Compare(string key) => config.rule.CompareCard(key, CurrentEnemyCard);

    private void Compromise(string key)
    {
        var helps = compromiseRate >= 0;
        if (helps == (Compare(key) == ZyrelCardComparisonResult.Win) || luck.NextSingle() > Math.Abs(compromiseRate)) return;
        var place = helps ? Find(config.rule.GetWeaknessForKey(key)) : Find(key == "" ? "" : config.rule.GetToughnessForKey(key));
        if (place < 0 && !helps) place = Find(key);
        if (place < 0) return;
        var old = CurrentEnemyCard;
        (CurrentEnemyCard, enemyDeck[place]) = (enemyDeck[place], old);
        Log.Info($"CardGameDuel.{(helps ? "Compromise" : "CompromiseInverted")}: {old} -> {CurrentEnemyCard}");

        int Find(string? wanted) => wanted is null ? -1 : enemyDeck.IndexOf(wanted);
    }
}
