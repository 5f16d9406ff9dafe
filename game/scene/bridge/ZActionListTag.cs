namespace Zyrel;

/// <summary>Marks the list beside it, so that all lists of one kind can be stopped together.</summary>
public sealed class ZActionListTag : Component
{
    public enum ZALTag { AutoDialogue }

    public ZALTag actionListTag;

    public static void StopActionListsByTag(ZALTag tag)
    {
        foreach (var mark in Scenes.FindAll<ZActionListTag>())
            if (mark.actionListTag == tag) mark.StopThisActionList();
    }

    public void StopThisActionList() => Get<ActionList>()?.Kill();
}
