namespace Zyrel;

/// <summary>Ends the game, once the player has agreed. In the midst of a stage, this visit is lost.</summary>
public static class Farewell
{
    private static ConfirmMaskLayer? question;

    private static bool LosesSomething => ZData.Runtime is { CurrentStage.IsNull: false, stageSession.IsOver: false };

    public static void Say()
    {
        if (question.Alive() is not null) return;
        question = UINavigator.ShowTopConfirm(LosesSomething ? "$<UI-Leave-Question>" : "$<UI-Leave-Desk>", GameLoop.End, static () => { }, xl: false, textCenter: false);
        question?.SetAnswers("$<UI-Leave-Yes>", "$<UI-Leave-No>");
        if (question is null) GameLoop.End();
    }

    /// <summary>For the window's close button: whoever loses nothing, or presses it again, does not want to be asked.</summary>
    public static void Insist()
    {
        if (LosesSomething && question.Alive() is null) Say();
        else GameLoop.End();
    }
}
