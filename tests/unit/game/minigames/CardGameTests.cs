namespace Zyrel.Tests;

using static ZyrelCardComparisonResult;

/// <summary>'A' beats 'B', 'B' beats 'C', 'C' beats 'A'; 'X' beats only 'A'. A blank card is an empty word.</summary>
public class CardGameTests
{
    private static readonly ZyrelCardGameRule rule = new() { matches = [Row('B', 'A'), Row('C', 'B'), Row('A', 'C'), Row('A', 'X')] };

    private static ZyrelCardKeyMatchPair Row(char question, char answer) => new() { questionKey = $"{question}", answerKey = $"{answer}" };

    [Theory]
    [InlineData("A", "A", Draw)]
    [InlineData("", "", Draw)]
    [InlineData("", "A", Lose)]
    [InlineData("A", "", Win)]
    [InlineData("A", "B", Win)]
    [InlineData("B", "A", Lose)]
    [InlineData("X", "A", Win)]
    [InlineData("X", "B", Undefined)]
    public void CardsAreCompared(string attack, string defence, ZyrelCardComparisonResult result) =>
        Assert.Equal(result, rule.CompareCard(attack, defence));

    [Fact]
    public void AWildcardOnlyTellsWhatToShow()
    {
        var any = new ZyrelCardGameRule { matches = [Row('A', '*')] };
        Assert.NotNull(any.GetMatchResult("A", "Z", wildcard: true));
        Assert.False(any.Match("A", "Z"));
    }

    /// <summary>Letters are the other side's deck and what the player lays down; '.' is a blank card.</summary>
    [Theory]
    [InlineData("BBB", 2, 2, "AA", true)]
    [InlineData("BBB", 1, 3, "C", false)]
    [InlineData("BB", 3, 3, "AA", true)]
    [InlineData("BB", 3, 3, "AC", false)]
    [InlineData("BB", 3, 3, "BB", false)]
    [InlineData("BB", 3, 3, "XA", true)]
    [InlineData("BB", 3, 3, ".A", false)]
    [InlineData("", 3, 3, "A", true)]
    public void ADuelEndsWithHealthOrCards(string deck, int mine, int theirs, string played, bool isWon)
    {
        var game = StartDuel(deck, mine, theirs);
        foreach (var card in played)
        {
            Assert.True(game.NextTurn());
            game.Input(card == '.' ? "" : $"{card}");
        }
        Assert.False(game.NextTurn());
        Assert.Equal(isWon, game.IsWin);
    }

    /// <summary>A card is exchanged for one that is still in the deck, and comes back later.</summary>
    [Theory]
    [InlineData(1f, "BC", "A", "Win")]
    [InlineData(1f, "CC", "A", "Lose")]
    [InlineData(-1f, "BC", "A", "Lose")]
    [InlineData(-1f, "BA", "A", "Draw")]
    [InlineData(-1f, "BB", "A", "Win")]
    [InlineData(0f, "BC", "A", "Win Lose")]
    public void TheOtherSideExchangesItsCard(float rate, string deck, string played, string results)
    {
        var seen = new HashSet<string>();
        for (var seed = 0; seed < 20; seed++)
        {
            var game = StartDuel(deck, 9, 9, seed);
            (game.EnableCompromise, game.compromiseRate) = (true, rate);
            game.NextTurn();
            game.Input(played);
            seen.Add($"{game.CurrentResult}");
            var first = game.CurrentEnemyCard;
            game.NextTurn();
            Assert.Equal(deck.Order(), $"{first}{game.CurrentEnemyCard}".Order());
        }
        Assert.Equal(results.Split(' ').Order(), seen.Order());
    }

    [Fact]
    public void OnlyTheFirstAnswerInTimeCounts()
    {
        var game = StartTimed();
        game.NextTurn();
        game.Advance(9.9f);
        Assert.True(game.Input("A"));
        Assert.False(game.Input("A"));
        Assert.True(game.IsTurnWon);
        game.NextTurn();
        game.Advance(5);
        game.Advance(5);
        Assert.False(game.Input("A"));
        game.Advance(20);
        Assert.Equal((false, 1, 3), (game.IsTurnWon, game.HpPlayer, game.HpEnemy));
    }

    [Fact]
    public void TimeRunsShortAsTheOtherSideWeakens()
    {
        var game = StartTimed();
        List<float> limits = [];
        while (game.NextTurn())
        {
            limits.Add(game.MaxTurnTime);
            game.Input("A");
        }
        Assert.Equal([10, 8.75f, 7.5f, 6.25f], limits);
    }

    /// <summary>What a hit takes is the master's business.</summary>
    [Fact]
    public void TwoFightsShareOnePairOfBars()
    {
        var master = StartTimed();
        var second = StartTimed(master);
        master.NextTurn();
        for (var turn = 0; turn < 4; turn++)
        {
            Assert.True(second.NextTurn());
            Assert.True(second.Input("A"));
        }
        Assert.True(master.IsWin);
        // It is over for the other one, too: its match takes nothing any more.
        master.Advance(20);
        Assert.False(master.Input("A"));
        Assert.Equal(2, master.HpPlayer);
    }

    private static ZyrelCardDeckPreset Deck(string cards) => new() { cards = [.. cards.Select(static card => new ZyrelCardInfo { key = $"{card}" })] };

    private static ZyrelCardGame_Duel StartDuel(string deck, int mine, int theirs, int seed = 1)
    {
        var game = new ZyrelCardGame_Duel(new() { hpPlayer = mine, hpEnemy = theirs, enemyDeck = Deck(deck), rule = rule }, new(seed));
        game.Reset();
        return game;
    }

    private static ZyrelCardGame_QTE StartTimed(ZyrelCardGame_QTE? master = null)
    {
        var config = new ZyrelMinigameCardGameConfig
        {
            turnTimeLimit = 10, timeLimitDescendingFactor = 0.5f, hpPlayer = 2, hpEnemy = 4, atkPlayer = master is null ? 1 : 3,
            enemyDeck = Deck("B"), rule = rule,
        };
        var game = new ZyrelCardGame_QTE(config, new(1), master);
        game.Reset();
        return game;
    }
}
