namespace Zyrel;

/// <summary>Ends the game. In the midst of a stage it asks first, since nothing of this visit is saved.</summary>
public static class Farewell
{
    private static ConfirmMaskLayer? question;

    private static bool LosesSomething => ZData.Runtime is { CurrentStage.IsNull: false, stageSession.IsOver: false };

    public static void Say()
    {
        if (question.Alive() is not null) return;
        if (LosesSomething) question = UINavigator.ShowTopConfirm(Words, GameLoop.End, static () => { }, xl: false, textCenter: false);
        if (question.Alive() is null) GameLoop.End();
    }

    /// <summary>For the window's close button: whoever presses it again does not want to be asked.</summary>
    public static void Insist()
    {
        if (question.Alive() is null) Say();
        else GameLoop.End();
    }

    private static string Words =>
        string.Format(L10N.Localize("$<UI-Leave-Question>", inScene: false), L10N.Localize(ZData.Runtime.CurrentStageInfo?.stageName ?? "", inScene: false));
}
