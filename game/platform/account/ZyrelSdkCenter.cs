namespace Zyrel;

/// <summary>Where all ways in end.</summary>
public static class ZyrelSdkCenter
{
    public const int AppID = 5590;

    /// <summary>Where a new player goes at once: for them the desk would only be a dark moment in between.</summary>
    public static StageInfo? FirstStage => ZyrelGlobalVarAccess.ShouldShowIntroStage ? StageIDPair.Prologue.StageInfo : null;

    public static void EnterGame()
    {
        if (FirstStage is { } first) ZyrelDataManager.Instance.LoadZyrelStage(first, isRestart: false, ZyrelRuntimeData.CheckpointIDNull);
        else ZyrelDataManager.Instance.LoadMainScene(forceReload: true);
    }
}
