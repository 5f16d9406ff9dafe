namespace Zyrel;

/// <summary>Marks the list beside it, so that all lists of one kind can be stopped together.</summary>
public sealed class ZActionListTag : Component
{
    public enum ZALTag { AutoDialogue }

    public ZALTag actionListTag;

    /// <param name="asker">May have taken over from one of them, and goes on.</param>
    public static void StopActionListsByTag(ZALTag tag, ActionList? asker = null)
    {
        foreach (var mark in CollectTaggedActionListsInScene())
            if (mark.actionListTag == tag) mark.StopThisActionList(asker);
    }

    /// <summary>Also those that are switched off: their lists may still run.</summary>
    public static ZActionListTag[] CollectTaggedActionListsInScene() => [.. Scenes.FindAll<ZActionListTag>(withInactive: true)];

    /// <summary>Also where it goes on in another list; but not in a cutscene that has come of it.</summary>
    public void StopThisActionList(ActionList? asker = null)
    {
        var list = Get<ActionList>();
        do list?.Kill();
        while ((list = list?.Follower) is { InBackground: true } && list != asker);
    }
}
