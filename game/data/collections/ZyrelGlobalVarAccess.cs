namespace Zyrel;

/// <summary>The flags that the game itself asks for.</summary>
public static class ZyrelGlobalVarAccess
{
    public const string Key_EnablePauseUI = "EnablePauseUI";
    public const string Key_EnableDraftUI = "EnableDraftUI";
    public const string Key_EnableRewrite = "isEnabledRewriteMode";
    public const string Key_EnableGeoPage = "EnableGeo";
    public const string Key_EnableTimelinePage = "EnableTimeline";
    public const string Key_ShouldShowIntroStage = "BookPage_1";
    public const string Key_FirstGame = "BookPage_2";
    public const string Key_GameClear = "isCompleteTheGame";
    public const string Key_QuarlSleep = "isDrinkedGruskStew";
    public const string Key_TellQuarlTruth = "isTellQuarlTruth";
    public const string Key_PostRead = "isPostRead";

    public static ZyrelMiscellaneous Misc => ZData.Config.globalVarConfig.miscellaneous;
    public static bool IsRuntimeDevEnabled => Misc.enableRuntimeDevConsole;

    public static bool IsPauseEnabled => CheckGVar(Key_EnablePauseUI);
    public static bool IsDraftEnabled => CheckGVar(Key_EnableDraftUI);
    public static bool IsRewriteEnabled => CheckGVar(Key_EnableRewrite);
    public static bool IsTimelineEnabled => CheckGVar(Key_EnableTimelinePage);
    public static bool ShouldShowIntroStage => CheckGVar(Key_ShouldShowIntroStage);
    public static bool IsFirstGame => CheckGVar(Key_FirstGame);
    public static bool IsGameClear => CheckGVar(Key_GameClear);
    public static bool IsQuarlSleep => CheckGVar(Key_QuarlSleep);
    public static bool IsTellQuarlTruth => CheckGVar(Key_TellQuarlTruth);
    public static bool IsPostRead => CheckGVar(Key_PostRead);

    /// <summary>Geography wakes with the first note, whatever its flag says.</summary>
    public static bool IsGeoEnabled => ZData.Save.geographyNoteSave.IsGeoNoteEnabled();

    public static bool CheckGVar(string key) => ZData.Save.globalVarSave.GetVarBoolValue(key);
}
