namespace Zyrel;

/// <summary>A game of cards. At its end a sheet tells who won; from there one goes on, plays again or leaves.</summary>
/// <remarks>It keeps no state. The story hears of it by the scene variable of its config and by a cutscene.</remarks>
public abstract class MinigameUI_Cards : MinigameUI_Base
{
    private readonly RoutineStub resultRoutine = new();
    private string tipsPlaying;

    /// <summary>The sheet, and what only one of its two faces shows.</summary>
    public Rectangle result;
    public List<SceneObject> onlyWon = [];
    public List<SceneObject> onlyLost = [];

    /// <summary>Run once the game is closed, by how it ended last.</summary>
    public string cutsceneWin = "";
    public string cutsceneLose = "";
    public string cutsceneLeave = "";

    /// <summary>What a win leaves behind as soon as the sheet tells of it, even if the game is closed then: an event of the stage, or a flag that its scene asks for.</summary>
    public int eventIdOnWin;
    public string flagOnWin = "";

    /// <summary>How it ended, so far.</summary>
    protected bool? outcome { get; set; }

    /// <summary>The same of the game on the table, from its last card on.</summary>
    protected abstract bool? Ending { get; }

    protected override bool IsSolved => outcome is true && result.Object.Active;

    /// <summary>All luck of this game, made of one number: whatever else happens in the world, the same seed deals the same cards.</summary>
    protected Random luck { get; private set; }

    /// <summary>Whoever wants to go while the last cards still meet is told at once: nobody leaves without a win.</summary>
    public override bool StepBack() => Tell();

    [Callable]
    public void Again()
    {
        ShowResult(null);
        StartNewGame();
    }

    protected sealed override void InitWithData(string data)
    {
        tipsPlaying = navi.inputTips;
        luck = new(Chance.Below(int.MaxValue));
        foreach (var button in result.Object.GetAllBelow<Button>(withInactive: true)) navi.AddCandidate(button);
        Prepare();
        Begin();
    }

    /// <summary>Whoever has won may leave by any button: what follows must not depend on it.</summary>
    protected override void Leave() =>
        Close(() => ZData.RunCutscene(outcome switch { true => cutsceneWin, false => cutsceneLose, null => cutsceneLeave }));

    /// <summary>Whoever only touches the mouse wants to play on.</summary>
    protected override void OnInputMethodChange() { }

    /// <summary>Time is short: nobody shall leave by a button that was pressed by mistake. Once it is over, that button leads out again.</summary>
    protected virtual bool IsHurried => false;

    /// <summary>Once, before the first game.</summary>
    protected abstract void Prepare();
    protected virtual void Begin() => Again();
    protected abstract void StartNewGame();

    /// <summary>Brings the sheet, once for each game.</summary>
    protected bool Tell()
    {
        if (result.Object.Active || Ending is not { } isWon) return false;
        NotifyGameResult(isWon);
        return true;
    }

    protected virtual void NotifyGameResult(bool isWon)
    {
        outcome = isWon;
        ZyrelSceneVariable.SetSceneVarBool(config.sceneVarKey, isWon);
        if (isWon) KeepWin();
        ShowResult(isWon);
    }

    private void KeepWin()
    {
        if (eventIdOnWin > 0) ZData.Runtime.CurrentStage.StageSave?.eventSave.DecideStoryEvent(eventIdOnWin);
        if (flagOnWin != "") ZData.Save.globalVarSave.SetVarBoolValue(flagOnWin, true);
        if (eventIdOnWin > 0 || flagOnWin != "") ZyrelDataManager.Instance.SaveCurrentPlayerData();
    }

    /// <summary>Says what keys do with the cards; nothing as long as there are none.</summary>
    protected void ExplainCards(bool areThere) => navi.SetInputTips(areThere ? tipsPlaying : "");

    /// <param name="isWon">Null to put the sheet away.</param>
    protected void ShowResult(bool? isWon)
    {
        layer.IsBackLocked = isWon is null && IsHurried;
        result.Object.Active = isWon is not null;
        ShowWayOn();
        navi.SetInputTips(isWon is null ? tipsPlaying : "Confirm:$<Btip-Confirm>/Move:$<Btip-Select>");
        navi.Select(null);
        // Nobody goes on from a card that rests now, nor from the last sheet's "Enough".
        navi.designatedFirstSelectable = null;
        if (isWon is not { } won) return;
        foreach (var face in onlyWon) face.Active = won;
        foreach (var face in onlyLost) face.Active = !won;
        resultRoutine.Start(ZyrelCommonPopupTweener.TweenPopupRoutine(result, isPopup: true, null), this);
    }
}
