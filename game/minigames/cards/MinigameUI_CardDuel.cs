namespace Zyrel;

/// <summary>A duel with somebody who waits, too. What has happened in other hours brings further cards.</summary>
public sealed class MinigameUI_CardDuel : MinigameUI_Cards
{
    public ArcadeUIDuel duel;
    public ZyrelCardImportInfo[] importables = [];

    /// <summary>Noted down from the second win on.</summary>
    public string sceneVarSecondWin = "";

    /// <summary>Noted down from the first loss on.</summary>
    public string sceneVarLoss = "";

    /// <summary>What is written down in chalk. It rains too much for it to last.</summary>
    public SceneObject marksWon;
    public SceneObject marksLost;

    protected override bool? Ending => duel.Ending;
    protected override void Prepare() => duel.Init(luck, () => Tell());

    protected override void StartNewGame()
    {
        string[] brought = [.. importables.Where(static card => card.refStoryEvent.CheckEventActive()).Select(static card => card.key)];
        duel.ResetGame(brought, isAllThere: brought.Length == importables.Length);
    }

    /// <summary>A win stays written down, whatever comes after it.</summary>
    protected override void NotifyGameResult(bool isWon)
    {
        Array.Find([.. (isWon ? marksWon : marksLost).Children], static (SceneObject mark) => !mark.Active)?.Active = true;
        var hasWonBefore = ZyrelSceneVariable.GetSceneVarBool(config.sceneVarKey);
        if (!isWon) ZyrelSceneVariable.SetSceneVarBool(sceneVarLoss, true);
        else if (hasWonBefore) ZyrelSceneVariable.SetSceneVarBool(sceneVarSecondWin, true);
        base.NotifyGameResult(isWon);
        if (hasWonBefore) ZyrelSceneVariable.SetSceneVarBool(config.sceneVarKey, true);
    }
}

/// <summary>A card for something that has happened.</summary>
[ShortForm("{key} for {refStoryEvent}")]
public sealed class ZyrelCardImportInfo
{
    public string key = "";
    public DraftRefEventInfo refStoryEvent;
}
