namespace Zyrel;

/// <summary>Ends the game, once the player has agreed. What has happened in a stage stays; the visit itself begins anew the next time.</summary>
public static class Farewell
{
    private static ConfirmMaskLayer? question;

    private static bool IsInMidstOfStage => ZData.Runtime is { CurrentStage.IsNull: false, stageSession.IsOver: false };

    /// <summary>While the credits pass, the last hour is won already.</summary>
    private static bool BreaksOff => IsInMidstOfStage && ZData.Runtime.stageSession.stageStatus != StageSaveStatus.Success;

    public static void Say()
    {
        if (question.Alive() is not null) return;
        // Whoever reads that nothing could be saved can still stay.
        if (IsInMidstOfStage) ZyrelDataManager.Instance.SaveCurrentPlayerData();
        question = UINavigator.ShowTopConfirm(BreaksOff ? "$<UI-Leave-Question>" : "$<UI-Leave-Desk>", GameLoop.End, static () => { }, xl: false, textCenter: false);
        if (question is null) GameLoop.End();
    }

    /// <summary>For the window's close button: whoever breaks off nothing, or presses it again, does not want to be asked.</summary>
    public static void Insist()
    {
        if (BreaksOff && question.Alive() is null) Say();
        else GameLoop.End();
    }
}
