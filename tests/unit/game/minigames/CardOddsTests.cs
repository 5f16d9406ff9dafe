namespace Zyrel.Tests;

/// <summary>Plays each card game a thousand times: none may stand between a player and the story for long, and none may win itself.</summary>
public class CardOddsTests
{
    private const int Games = 1000;

    /// <summary>Whoever counts plays what is best against the cards still to come, and any of several that are as good; all others play whatever they touch.</summary>
    /// <param name="odds">As one would tell somebody: "six in ten".</param>
    [Theory]
    [InlineData("duel", 1, true, 0.6)]
    [InlineData("duel", 1, false, 0.16)]
    [InlineData("duel", 2, true, 0.6)]
    [InlineData("duel", 2, false, 0.16)]
    [InlineData("duel", 3, true, 1)]
    [InlineData("duel", 3, false, 0.75)]
    [InlineData("arcade", 0, true, 0.16)]
    [InlineData("arcade", 1, true, 0.4)]
    [InlineData("arcade", 2, true, 0.25)]
    [InlineData("arcade", 3, true, 1)]
    public void DuelsAreWon(string name, int extraCards, bool counts, double odds)
    {
        var config = Config.Get<ZyrelMinigameCardGameConfig>(name)!;
        Assert.Equal(odds, Share(luck => WinsDuel(config, extraCards, counts, luck)), 0.07);
    }

    /// <summary>The slow think long about each card, and slip now and then. Pressing anything is no way to win, be it in a hurry or slowly.</summary>
    [Theory]
    [InlineData("cooking", 5.5, true, 0.95, 1)]
    [InlineData("cooking", 0.1, false, 0, 0.01)]
    [InlineData("cooking", 3, false, 0, 0.01)]
    [InlineData("helm bucket", 5.5, true, 0.95, 1)]
    [InlineData("helm bucket", 0.1, false, 0, 0.02)]
    [InlineData("helm bucket", 3, false, 0, 0.02)]
    public void TheClockIsBeaten(string fights, double thinkingTime, bool looks, double least, double most)
    {
        var configs = fights.Split(' ').Select(static name => Config.Get<ZyrelMinigameCardGameConfig>(name)!).ToArray();
        Assert.InRange(Share(luck => BeatsClock(configs, thinkingTime, looks, luck)), least, most);
    }

    private static double Share(Func<Random, bool> isWon) => Enumerable.Range(0, Games).Count(seed => isWon(new(seed))) / (double)Games;

    private static bool WinsDuel(ZyrelMinigameCardGameConfig config, int extraCards, bool counts, Random luck)
    {
        var game = new ZyrelCardGame_Duel(config, luck);
        game.SetCompromise(extraCards, isAllThere: extraCards == 3);
        game.Reset();
        List<string> hand = ["lamp", "wind", "wave", .. new[] { "kite", "anchor", "lobster" }.Take(extraCards)];
        while (hand.Count < 6) hand.Add("");
        var toCome = config.enemyDeck.cards.Select(static card => card.key).ToList();
        while (game.NextTurn())
        {
            var card = hand.OrderBy(_ => luck.Next()).MaxBy(mine => counts ? toCome.Sum(theirs => Worth(config.rule.CompareCard(mine, theirs))) : 0)!;
            hand.Remove(card);
            game.Input(card);
            toCome.Remove(game.CurrentEnemyCard);
        }
        return game.IsWin;
    }

    private static int Worth(ZyrelCardComparisonResult result) => result switch
    {
        ZyrelCardComparisonResult.Win => 1,
        ZyrelCardComparisonResult.Lose => -1,
        _ => 0,
    };

    /// <summary>One pair of hands: while one question is thought about, the other match burns on.</summary>
    private static bool BeatsClock(ZyrelMinigameCardGameConfig[] configs, double thinkingTime, bool looks, Random luck)
    {
        const float step = 0.1f;
        const float timeBetweenTurns = 2.5f;
        const double slips = 0.05;
        var games = new List<ZyrelCardGame_QTE>();
        foreach (var config in configs) games.Add(new(config, luck, games.FirstOrDefault()));
        foreach (var game in games) game.Reset();
        var pauses = games.Select(static _ => step).ToArray();
        var (thinksOf, thought) = (0, 0f);
        while (!games[0].IsOver)
        {
            for (var i = 0; i < games.Count; i++)
            {
                if (pauses[i] > 0 && (pauses[i] -= step) <= 0) games[i].NextTurn();
                if (pauses[i] > 0) continue;
                games[i].Advance(step);
                if (games[i].IsTimeout) pauses[i] = timeBetweenTurns;
            }
            if (pauses[thinksOf] > 0) (thinksOf, thought) = ((thinksOf + 1) % games.Count, 0);
            else if ((thought += step) >= thinkingTime)
            {
                var (config, question) = (configs[thinksOf], games[thinksOf].CurrentQuestionKey);
                games[thinksOf].Input(looks && luck.NextDouble() > slips ? config.rule.GetToughnessForKey(question)! : config.playerDeck.GetRandom(luck)!.key);
                pauses[thinksOf] = timeBetweenTurns;
            }
        }
        return games[0].IsWin;
    }
}
