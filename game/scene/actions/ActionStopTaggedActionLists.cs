namespace Zyrel;

/// <summary>Ends all lists of one kind.</summary>
public sealed class ActionStopTaggedActionLists : ListAction
{
    public ZActionListTag.ZALTag actionListTag;

    public override string Title => "StopTaggedActionLists";
    public override string Description => "Stop all tagged action lists.";

    public override float Run()
    {
        if (IsRunning) return Done;
        IsRunning = true;
        ZActionListTag.StopActionListsByTag(actionListTag);
        if (actionListTag == ZActionListTag.ZALTag.AutoDialogue) FrameworkEventHandler.Instance?.DialogueUIZyrel?.ResetAllAutoBubbles();
        return NextFrame;
    }
}
