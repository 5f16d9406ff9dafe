namespace Zyrel.Engine;

/// <summary>Fades and locks everything below it together.</summary>
[Look]
public sealed class CanvasGroup : Component
{
    /// <summary>Multiplied with that of the groups above. Even at 0 the group still meets the pointer.</summary>
    public float Alpha { get; set; } = 1;

    /// <summary>How much light falls on it; 0 is black. Multiplied with that of the groups above.</summary>
    public float Light { get; set; } = 1;

    /// <summary>Whether the controls of this group can be used; the groups above must agree.</summary>
    public bool Interactable { get; set; } = true;

    /// <summary>Whether the controls look locked then. Most groups are only locked while a screen comes, goes or tells something, and stay as they were.</summary>
    public bool ShowsLock { get; set; }

    /// <summary>Whether the pointer finds anything in this group; if not, it reaches what lies behind.</summary>
    public bool BlocksPointer { get; set; } = true;

    /// <summary>Starts afresh, whatever the groups above say.</summary>
    public bool IgnoresParents { get; set; }

    /// <summary>Whether all groups that hold an object let it be used.</summary>
    public static bool LetUse(SceneObject thing) => FindLock(thing) is null;

    /// <summary>The innermost group that does not.</summary>
    internal static CanvasGroup? FindLock(SceneObject thing)
    {
        for (var place = thing; place is not null; place = place.Parent)
        {
            if (place.Get<CanvasGroup>() is not { IsActive: true } group) continue;
            if (!group.Interactable) return group;
            if (group.IgnoresParents) return null;
        }
        return null;
    }
}
