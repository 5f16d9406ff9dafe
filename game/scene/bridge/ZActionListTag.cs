namespace Zyrel;

/// <summary>Marks the list beside it, so that all lists of one kind can be stopped together.</summary>
public sealed class ZActionListTag : Component
{
    public enum ZALTag { AutoDialogue }

    /// <summary>Also those that are switched off: their lists may still run.</summary>
    private static readonly List<ZActionListTag> tags = [];

    public ZALTag actionListTag;

    public static void StopActionListsByTag(ZALTag tag)
    {
        foreach (var mark in tags.ToArray())
            if (mark.actionListTag == tag) mark.StopThisActionList();
    }

    public void StopThisActionList() => Get<ActionList>()?.Kill();

    protected override void OnCreate() => tags.Add(this);
    protected override void OnDestroy() => tags.Remove(this);
}
