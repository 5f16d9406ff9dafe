namespace Zyrel;

/// <summary>A card game against the clock: each turn asks something, and one card answers it.</summary>
/// <remarks>Several can be fought at once. They share the health of the first, the master, which also decides how much a hit takes.</remarks>
public sealed class ZyrelCardGame_QTE(ZyrelMinigameCardGameConfig config, Random luck, ZyrelCardGame_QTE? master = null)
{
    private float hpPlayer;
    private float hpEnemy;
    private bool isTimerRunning;

    public float HpPlayer => Master.hpPlayer;
    public float HpEnemy => Master.hpEnemy;
    public float HpMaxPlayer => Master.Config.hpPlayer;
    public float HpMaxEnemy => Master.Config.hpEnemy;
    public bool IsWin => HpEnemy <= 0;
    public bool IsLose => HpPlayer <= 0;

    /// <summary>Whichever of the fights decided it: afterwards nothing counts in any of them.</summary>
    public bool IsOver => IsWin || IsLose;

    public float MaxTurnTime { get; private set; }
    public float CurrentTurnTime { get; private set; }
    public bool IsTimeout => CurrentTurnTime >= MaxTurnTime;

    public string CurrentQuestionKey { get; private set; } = "";

    /// <summary>Null before there is an answer, and when it came too late.</summary>
    public string? CurrentTurnInputKey { get; private set; }

    /// <summary>What came of the answer, for those who show it.</summary>
    public ZyrelCardKeyMatchPair? CurrentMatchResult { get; private set; }
    public bool IsTurnWon => CurrentTurnInputKey is { } answer && CheckAnswerKey(answer);

    public bool IsTurnOver => CurrentTurnInputKey is not null || IsTimeout;

    /// <summary>The question waits, and the time runs.</summary>
    public bool IsAsking => isTimerRunning && !IsOver;

    private ZyrelMinigameCardGameConfig Config => config;
    private ZyrelCardGame_QTE Master => master ?? this;

    public void Reset()
    {
        (hpPlayer, hpEnemy) = (config.hpPlayer, config.hpEnemy);
        MaxTurnTime = config.turnTimeLimit;
        ClearTurn();
        isTimerRunning = false;
    }

    /// <summary>Asks the next question, and the time runs: the nearer the player is to winning, the less there is. Not when one side has lost.</summary>
    public bool NextTurn()
    {
        if (IsOver) return false;
        CurrentQuestionKey = config.enemyDeck.GetRandom(luck)?.key ?? "";
        ClearTurn();
        RefreshDescendedTimeLimit();
        isTimerRunning = true;
        return true;
    }

    /// <summary>Takes the first answer of a turn that comes in time.</summary>
    public bool Input(string key)
    {
        if (!IsAsking) return false;
        CurrentTurnInputKey = key;
        CurrentMatchResult = config.rule.GetMatchResult(CurrentQuestionKey, key, wildcard: true);
        EndTurn();
        return true;
    }

    /// <summary>Has to be called in every frame while it asks.</summary>
    public void Advance(float seconds)
    {
        if (!IsAsking) return;
        CurrentTurnTime = Math.Min(CurrentTurnTime + seconds, MaxTurnTime);
        if (IsTimeout) EndTurn();
    }

    private bool CheckAnswerKey(string key) => config.rule.Match(CurrentQuestionKey, key);

    private void RefreshDescendedTimeLimit()
    {
        if (config.timeLimitDescendingFactor <= 0) return;
        MaxTurnTime = config.turnTimeLimit * (1 - config.timeLimitDescendingFactor * Math.Clamp(1 - HpEnemy / HpMaxEnemy, 0, 1));
        Log.Info($"Descended TimeLimit: {MaxTurnTime}");
    }

    private void ClearTurn()
    {
        CurrentTurnTime = 0;
        (CurrentTurnInputKey, CurrentMatchResult) = (null, null);
    }

    private void EndTurn()
    {
        isTimerRunning = false;
        if (IsTurnWon) Master.hpEnemy -= Master.Config.atkPlayer;
        else Master.hpPlayer -= Master.Config.atkEnemy;
    }
}
