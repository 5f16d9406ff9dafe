namespace Zyrel;

/// <summary>Ends all lists of one kind.</summary>
public sealed class ActionStopTaggedActionLists : OneFrameAction
{
    public ZActionListTag.ZALTag actionListTag;

    public override string Title => "StopTaggedActionLists";
    public override string Description => "Stop all tagged action lists.";

    protected override void Act()
    {
        ZActionListTag.StopActionListsByTag(actionListTag, asker: ParentList);
        if (actionListTag == ZActionListTag.ZALTag.AutoDialogue) DialogueUIZyrel.Current?.ResetAllAutoBubbles();
    }
}
