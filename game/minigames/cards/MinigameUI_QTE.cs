using System.Collections;

namespace Zyrel;

/// <summary>Cards against the clock, at one table or at several at once. All tables fight over one pair of bars.</summary>
public sealed class MinigameUI_QTE : MinigameUI_Cards
{
    /// <summary>What a bar shows: how much its side has left, or how much it has taken from the other one.</summary>
    public enum HpBarDisplayType { HpRemain, Progress }

    private const int CountdownFrom = 3;
    private const float PauseBeforeBackingOff = 0.6f;
    private const float TimeToReadResult = 3;

    private readonly RoutineStub telling = new();

    /// <summary>The first one's numbers count for all.</summary>
    public List<CardTable> tables = [];
    public CardScore scorePlayer = new();
    public CardScore scoreEnemy = new();
    public HpBarDisplayType hpBarDisplayType;
    public Text? countdown;

    public string countdownSoundEvent = "";
    public string countdownEndSoundEvent = "";
    public string gameWinSoundEvent = "";
    public string gameLoseSoundEvent = "";

    protected override bool IsHurried => true;
    protected override bool? Ending => Game.IsOver ? Game.IsWin : null;

    private ZyrelCardGame_QTE Game => tables[0].Game;

    /// <summary>How full the bars are to be.</summary>
    public (float Player, float Enemy) Score
    {
        get
        {
            var (player, enemy) = (Math.Max(0, Game.HpPlayer / Game.HpMaxPlayer), Math.Max(0, Game.HpEnemy / Game.HpMaxEnemy));
            return hpBarDisplayType == HpBarDisplayType.Progress ? (1 - enemy, 1 - player) : (player, enemy);
        }
    }

    /// <summary>A turn ends somewhere: whoever lost it is hurt.</summary>
    public void ShowHit(bool isWon, (float Player, float Enemy) score)
    {
        scorePlayer.Set(score.Player);
        scoreEnemy.Set(score.Enemy);
        (isWon ? scoreEnemy : scorePlayer).Shake();
    }

    /// <summary>The last hit has been seen. What still goes on at other tables does not count any more.</summary>
    public void Decide()
    {
        foreach (var table in tables) table.Stop();
        telling.Start(TellEnd(), this);
    }

    protected override void Prepare()
    {
        scorePlayer.Init(this);
        scoreEnemy.Init(this);
        foreach (var table in tables) table.Sit(this, luck, table == tables[0] ? null : Game);
    }

    /// <summary>Where nothing on the sheet leads on, the win itself does.</summary>
    protected override void NotifyGameResult(bool isWon)
    {
        base.NotifyGameResult(isWon);
        if (isWon && result.Object.GetBelow<Button>() is null) telling.Start(ZyrelTweenHelper.WaitBeforeRoutine(TimeToReadResult, Leave), this);
    }

    protected override void StartNewGame()
    {
        foreach (var table in tables) table.Reset();
        scorePlayer.Reset(Score.Player);
        scoreEnemy.Reset(Score.Enemy);
        telling.Start(CountDown(), this);
    }

    private IEnumerator CountDown()
    {
        countdown?.Object.Active = true;
        ExplainCards(areThere: false);
        for (var number = CountdownFrom; number > 0; number--)
        {
            countdown?.Words = $"{number}";
            ZyrelSoundManager.TriggerSound(countdownSoundEvent);
            yield return RoutineYields.WaitForSeconds(1);
        }
        ZyrelSoundManager.TriggerSound(countdownEndSoundEvent);
        countdown?.Object.Active = false;
        ExplainCards(areThere: true);
        foreach (var table in tables) table.Play();
    }

    private IEnumerator TellEnd()
    {
        yield return RoutineYields.WaitForSeconds(PauseBeforeBackingOff);
        yield return (Game.IsWin ? scoreEnemy : scorePlayer).BackOff();
        ZyrelSoundManager.TriggerSound(Game.IsWin ? gameWinSoundEvent : gameLoseSoundEvent);
        Tell();
    }
}
