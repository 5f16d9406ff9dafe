using System.Collections;

namespace Zyrel;

/// <summary>A table where questions are answered with cards, while a match burns down. The hand is shuffled for each question.</summary>
public sealed partial class CardTable : Component
{
    private const float MoveTime = 0.1f;
    private const float TimeBetweenTurns = 0.4f;

    private readonly RoutineStub playing = new();
    private MinigameUI_QTE host;
    private Random luck;
    private CardHand playerHand;
    private (Vector2 Place, float Angle)[] places;

    public ZyrelMinigameCardGameConfig cardConfig;

    /// <summary>The keys of the hand, if it is not the deck as it stands.</summary>
    public List<string> initialPlayerDeck = [];

    /// <summary>What has happened in the scene exchanges cards of that hand.</summary>
    public List<KeyModifier> initialPlayerDeckModifier = [];
    public CanvasGroup hand;
    public CanvasGroup match;
    public UIProgressBar timeBar = new();

    public ZyrelCardGame_QTE Game { get; private set; }

    private List<MinigameUIElement> Cards => playerHand.Cards;
    private ZyrelUINaviGroup Navi => host.Get<ZyrelUINaviGroup>()!;

    public void Sit(MinigameUI_QTE host, Random luck, ZyrelCardGame_QTE? master)
    {
        // Its own, so that it asks the same whatever happens at other tables.
        this.luck = new(luck.Next());
        (this.host, Game) = (host, new(cardConfig, this.luck, master));
        playerHand = new(hand);
        places = [.. Cards.Select(static card => (card.Object.Rect!.Anchored, card.Object.Rect!.Angle))];
        Deal(initialPlayerDeck.Count == 0 ? cardConfig.playerDeck.cards
            : [.. initialPlayerDeck.Select(Exchange).Select(cardConfig.playerDeck.Get).OfType<ZyrelCardInfo>()]);
        timeBar.Init(this);
        PrepareMoves();
    }

    public void Reset()
    {
        Stop();
        Game.Reset();
        SetOthers(areThere: true);
    }

    public void Play() => playing.Start(Turns(), this);

    public void Stop()
    {
        playing.Stop(this);
        playerHand.IsOpen = false;
        ClearTable();
    }

    private string Exchange(string key)
    {
        foreach (var change in initialPlayerDeckModifier)
        {
            if (change.cardKeyFrom != key || !ZyrelSceneVariable.GetSceneVarBool(change.checkSceneVarKey)) continue;
            Log.Info($"InitPlayerDeck Card Modified: {key} -> {change.cardKeyTo}");
            key = change.cardKeyTo;
        }
        return key;
    }

    private void Deal(ZyrelCardInfo[] deck)
    {
        if (deck.Length < Cards.Count) Log.Warning("There are not enough cards for this hand", this);
        for (var i = 0; i < Cards.Count; i++)
        {
            var card = Cards[i];
            card.Object.Active = i < deck.Length;
            if (!card.Object.Active) continue;
            card.key = card.Object.Name = deck[i].key;
            card.optionalImage!.Sprite = deck[i].GetSprite();
        }
        playerHand.OnPlay = OnClickCard;
    }

    private IEnumerator Turns()
    {
        while (Game.NextTurn())
        {
            yield return Ask();
            while (Game.IsAsking)
            {
                timeBar.SetProgress(1 - Game.CurrentTurnTime / Game.MaxTurnTime);
                yield return null;
                if (host.Get<Layer>()!.Leads) Game.Advance(Clock.Delta);
            }
            playerHand.IsOpen = false;
            // Somebody else has ended it meanwhile.
            if (!Game.IsTurnOver) yield break;
            var isLast = Game.IsOver;
            yield return Fight();
            if (!isLast)
            {
                yield return RoutineYields.WaitForSeconds(TimeBetweenTurns);
                continue;
            }
            SetOthers(areThere: false);
            host.Decide();
        }
    }

    private void OnClickCard(MinigameUIElement card)
    {
        if (Game.Input(card.key)) ZyrelSoundManager.TriggerSound("typewriter_click");
    }

    /// <summary>The cards change places; what keys and pads have selected is a place.</summary>
    private void Shuffle()
    {
        var selected = Cards.FindIndex(card => card == Navi.LocalSelected);
        var place = selected < 0 ? default : Cards[selected].Object.Rect!.Anchored;
        luck.Shuffle(places);
        for (var i = 0; i < Cards.Count; i++)
            (Cards[i].Object.Rect!.Anchored, Cards[i].Object.Rect!.Angle) = places[i];
        if (selected >= 0) Navi.Select(Cards.Find(card => card.Object.Rect!.Anchored == place));
    }
}

/// <summary>Another card in the hand, once something is noted down.</summary>
[ShortForm("{cardKeyFrom} becomes {cardKeyTo} if {checkSceneVarKey}")]
public sealed class KeyModifier
{
    public string checkSceneVarKey = "";
    public string cardKeyFrom = "";
    public string cardKeyTo = "";
}
