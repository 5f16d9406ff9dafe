using System.Collections;

namespace Zyrel;

/// <summary>A table for two, who play their cards face down: my hand, the other side's backs, and the two cards that meet.</summary>
public sealed partial class ArcadeUIDuel : Component
{
    /// <summary>Shows a card that has no key.</summary>
    private const string Blank = "blank";

    /// <summary>Whoever presses twice to begin a game has not played a card yet. But a mouse that has gone to one means it.</summary>
    private const float DealTime = 0.4f;

    private readonly RoutineStub playing = new();
    private readonly List<string> playerDeck = [];
    private CardHand playerHand;
    private List<SceneObject> enemyCards;
    private ZyrelCardGame_Duel game;
    private ZyrelVoidDelegate onEnd;
    private int currentEnemyCardCount;

    public ZyrelMinigameCardGameConfig cardConfig;

    /// <summary>What the player always has; blank cards fill the hand.</summary>
    public List<string> initDeck = [];

    /// <summary>How often the other side helps whoever has brought all there is.</summary>
    public float compromiseRate = 0.5f;
    public CanvasGroup hand;
    public SceneObject backs;
    public UIProgressBar hpBarPlayer = new();
    public UIProgressBar hpBarEnemy = new();

    /// <summary>Whether the game is won, from its last card on; null before.</summary>
    public bool? Ending => game.IsOver ? game.IsWin : null;

    public void Init(Random luck, ZyrelVoidDelegate onEnd)
    {
        (game, this.onEnd) = (new(cardConfig, luck), onEnd);
        playerHand = new(hand);
        enemyCards = [.. backs.Children];
        playerHand.OnPlay = OnClickCard;
        hpBarPlayer.Init(this);
        hpBarEnemy.Init(this);
    }

    /// <summary>Deals anew. The cards that the player has brought decide how kind the other side is.</summary>
    public void ResetGame(IReadOnlyList<string> extraCards, bool isAllThere)
    {
        playing.Stop(this);
        playerDeck.Clear();
        playerDeck.AddRange(initDeck.Concat(extraCards).Concat(playerHand.Cards.Select(static _ => "")).Take(playerHand.Cards.Count));
        currentEnemyCardCount = cardConfig.enemyDeck.cards.Length;
        game.SetCompromise(extraCards.Count, isAllThere, compromiseRate);
        game.Reset();
        RefreshHP();
        NextTurn();
        if (ZyrelUI.IsPC) return;
        playerHand.IsOpen = false;
        playing.Start(ZyrelTweenHelper.WaitBeforeRoutine(DealTime, () => playerHand.IsOpen = true), this);
    }

    private void NextTurn()
    {
        game.NextTurn();
        ResetActingCards();
        RefreshCards();
        playerHand.IsOpen = true;
        LeaveBlankCards();
    }

    /// <summary>Where a card has gone, keys find the next one. That should not be an empty one while there are others.</summary>
    private void LeaveBlankCards()
    {
        var navi = Object.GetAbove<ZyrelUINaviGroup>()!;
        if (navi.LocalSelected is MinigameUIElement { key: "" } && playerHand.Cards.FindLast(static card => card.Object.Active && card.key != "") is { } card)
            navi.Select(card);
    }

    private void OnClickCard(MinigameUIElement card)
    {
        ZyrelSoundManager.TriggerSound(cardClickSoundEvent);
        playing.Start(Turn(card.key), this);
    }

    private IEnumerator Turn(string key)
    {
        playerHand.IsOpen = false;
        playerDeck.Remove(key);
        currentEnemyCardCount--;
        RefreshCards();
        // It may be another card than the one that was laid down.
        game.Input(key);
        yield return AniCardAttack(key);
        if (game.IsOver) onEnd();
        else NextTurn();
    }

    /// <summary>Both hands close up where a card has gone.</summary>
    private void RefreshCards()
    {
        for (var i = 0; i < playerHand.Cards.Count; i++)
        {
            var card = playerHand.Cards[i];
            card.Object.Active = i < playerDeck.Count;
            if (!card.Object.Active) continue;
            card.key = playerDeck[i];
            card.Object.Name = PictureOf(card.key);
            var info = cardConfig.playerDeck.Get(card.Object.Name);
            if (info is null) Log.Warning($"There is no card \"{card.key}\" to hold", this);
            (card.optionalImage!.Enabled, card.optionalImage.Sprite) = (info is not null, info?.GetSprite());
        }
        for (var i = 0; i < enemyCards.Count; i++) enemyCards[i].Active = i < currentEnemyCardCount;
    }

    private void RefreshHP()
    {
        hpBarPlayer.SetProgress(Math.Max(0, game.HpPlayer / cardConfig.hpPlayer));
        hpBarEnemy.SetProgress(Math.Max(0, game.HpEnemy / cardConfig.hpEnemy));
    }

    private static string PictureOf(string key) => key == "" ? Blank : key;
}
